/*
 * Runs a search for offers and draws the hits as cards under a header of the caller's. The search
 * object decides what is listed, so a category, a company and a filter can share it.
 */
import type { ReactElement } from 'react';
import { useText } from '#/i18n';
import { HELP_ROOM } from '#/ui/insets';
import { RefreshList } from '#/ui/RefreshList';
import { type ListedOffer, type OfferSearch, useOffers } from '../requests';
import { openOffer } from '../ways';
import { VoucherOfferCard } from './VoucherOfferCard';

/**
 * Kept outside the component, so its identity survives renders.
 */
const drawOffer = (offer: ListedOffer) => <VoucherOfferCard data={offer} handlePress={openOffer} />;

/** The offers that a search finds, one below the other. */
export function OfferList({ search, header }: { search: OfferSearch; header: ReactElement }) {
  const t = useText();
  return (
    <RefreshList
      list={useOffers(search)}
      rowKey={({ id }) => id}
      renderRow={drawOffer}
      header={header}
      emptyText={t('no_vouchers')}
      initialNumToRender={3}
      contentContainerStyle={{ paddingBottom: HELP_ROOM }}
    />
  );
}
