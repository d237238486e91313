import { type ReactElement, useRef } from 'react';
import { useFocus } from '#/app/services/navigation';
import type { usePagedList } from '#/app/services/pagedList';
import { useText } from '#/i18n';
import { HELP_ROOM } from '#/ui/insets';
import { RefreshList } from '#/ui/RefreshList';
import { type BoughtVoucher, type OfferOutline, useFavoriteOffers, useMyVouchers } from '../requests';
import { BoughtVoucherCard, VoucherOfferFlatCard } from './cards';

const drawVoucher = (voucher: BoughtVoucher) => <BoughtVoucherCard data={voucher} />;
const drawOffer = (offer: OfferOutline) => <VoucherOfferFlatCard data={offer} />;

/** Bought, given away and received. */
export const MyVouchersScreen = ({ refresh }: { refresh?: number }) => (
  <Cards key={refresh} list={useMyVouchers()} draw={drawVoucher} />
);

export const FavoriteVouchersScreen = () => <Cards list={useFavoriteOffers()} draw={drawOffer} />;

function Cards<Row extends { id: number | string }>({
  list,
  draw,
}: {
  list: ReturnType<typeof usePagedList<Row>>;
  draw: (row: Row) => ReactElement;
}) {
  const t = useText();
  const isAtStart = useRef(true);
  // Who doesn't know whether he has paid looks here, so it is never older than his last visit.
  useFocus(() => {
    if (!list.isLoading) (isAtStart.current ? list.restart : list.reload)();
    isAtStart.current = false;
  });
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
