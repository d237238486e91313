/*
 * Shows the user's vouchers and favourite offers as two lists that differ only in their source and
 * their card. Each screen calls its paged hook and hands the result, with a drawing function, to
 * Cards.
 */
import type { ReactElement } from 'react';
import type { usePagedList } from '#/app/services/pagedList';
import { useText } from '#/i18n';
import { HELP_ROOM } from '#/ui/insets';
import { RefreshList } from '#/ui/RefreshList';
import { type BoughtVoucher, type OfferOutline, useFavoriteOffers, useMyVouchers } from '../requests';
import { BoughtVoucherCard, VoucherOfferFlatCard } from './cards';

/**
 * Defined outside the components, so the list gets the same function at every render.
 */
const drawVoucher = (voucher: BoughtVoucher) => <BoughtVoucherCard data={voucher} />;
const drawOffer = (offer: OfferOutline) => <VoucherOfferFlatCard data={offer} />;

/** Bought, given away and received. */
export const MyVouchersScreen = () => <Cards list={useMyVouchers()} draw={drawVoucher} />;

export const FavoriteVouchersScreen = () => <Cards list={useFavoriteOffers()} draw={drawOffer} />;

/**
 * Rows of any type will do as long as they have an id, which becomes the row's key.
 */
function Cards<Row extends { id: number | string }>({
  list,
  draw,
}: {
  list: ReturnType<typeof usePagedList<Row>>;
  draw: (row: Row) => ReactElement;
}) {
  const t = useText();
  return (
    <RefreshList
      list={list}
      rowKey={({ id }) => id}
      renderRow={draw}
      emptyText={t('no_vouchers')}
      onEndReachedThreshold={0.3}
      contentContainerStyle={{ padding: 15, paddingBottom: HELP_ROOM }}
    />
  );
}
