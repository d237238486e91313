/*
 * Decides whether a voucher is shown as an offer to buy or as one the user has, loads the matching
 * data and shows the result of a payment on top. `offerUuid` makes the choice: it is set for type
 * 'buy', or after "Buy again" on a bought voucher. A payment made here and a result that came with
 * the route end up in the same modal.
 */
import { useCallback, useState } from 'react';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { fetchInstalments } from '../limit/requests';
import { fetchOffer, fetchVoucher } from '../requests';
import { type PaymentResult, VoucherResultModal } from '../VoucherResultModal';
import { returnToShop } from '../ways';
import { BoughtPage } from './BoughtPage';
import { OfferPage } from './OfferPage';

export interface VoucherParams {
  /** An offer's `uuid`, or a bought voucher's `id`. */
  uuid: string | number;
  /**
   * Only 'buy' makes `uuid` an offer's; 'see' and a missing type both load a bought voucher.
   */
  type?: 'buy' | 'see';
  /** It was received as a gift. */
  gift?: boolean;
  paymentResult?: PaymentResult;
}

async function loadOffer(uuid: string | number) {
  // The instalments are asked for with the loaded offer, so the two requests can't run side by
  // side. Without an offer the second isn't sent.
  const offer = await fetchOffer(uuid);
  return offer && { offer, limitsData: await fetchInstalments(offer) };
}

/** An offer to buy, or a voucher that the user has. "Buy again" turns the one into the other. */
export default function VoucherScreen({ uuid, type, gift = false, paymentResult }: VoucherParams) {
  const [again, setAgain] = useState<string>();
  const [isPaid, setIsPaid] = useState(false);
  // `again` comes first, since after "Buy again" the route's `uuid` still names the old voucher.
  const offerUuid = again ?? (type === 'buy' ? uuid : undefined);
  // A payment made on this page outweighs the result from the route. The result is also the
  // modal's key, so a changed one mounts a new modal.
  const result = isPaid ? 'ok' : paymentResult;

  // The loader keeps its identity until `offerUuid` changes, so setting `isPaid` doesn't hand
  // `Loaded` a new one.
  const offer = useCallback(
    async () => (offerUuid === undefined ? undefined : loadOffer(offerUuid)),
    [offerUuid],
  );
  const voucher = useCallback(() => fetchVoucher(uuid), [uuid]);

  return (
    <>
      {offerUuid === undefined ? (
        <Loaded load={voucher} waiting={<ListIndicator />}>
          {(loaded) => <BoughtPage voucher={loaded} isGift={gift} onBuyAgain={setAgain} />}
        </Loaded>
      ) : (
        <Loaded load={offer} waiting={<ListIndicator />}>
          {(loaded) => <OfferPage {...loaded} onPaid={() => setIsPaid(true)} />}
        </Loaded>
      )}
      {result && (
        <VoucherResultModal
          key={result}
          result={result}
          buttonClicked={result === 'ok' ? () => returnToShop() : undefined}
        />
      )}
    </>
  );
}
