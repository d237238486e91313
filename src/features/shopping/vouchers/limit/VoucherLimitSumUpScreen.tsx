/*
 * Sends a purchase in instalments as a payment and shows how it ends. Confirming the page passes
 * through paying.confirm to sendData, which takes its path and body from purchaseOnLimit. Once the
 * payment state reports isPaid, the result window appears over the terms, and its button leaves
 * for the tab of the user's vouchers.
 */
import { ConfirmationPage, isOk, sendPayment, usePayment } from '#/features/transfers';
import { useText } from '#/i18n';
import { VoucherResultModal } from '../VoucherResultModal';
import { returnToShop, TABS } from '../ways';
import { LimitTerms } from './LimitTerms';
import { purchaseOnLimit, type SumUpData } from './requests';

/** The confirmation of a purchase on the limit. */
export default function VoucherLimitSumUpScreen({ sumUpData }: { sumUpData: SumUpData }) {
  const t = useText();
  const { title, offer, documents } = sumUpData;
  const showMine = () => returnToShop(TABS.MyVouchers);
  const paying = usePayment({
    name: `${offer.value_formated} · ${title}`,
    staysOpen: true,
    sendData: (confirmation) =>
      void sendPayment(confirmation, {
        ...purchaseOnLimit(sumUpData),
        isPaid: isOk,
        unknown: 'more__change_unknown',
        // Success needs no step here: the page below draws the result window itself from
        // paying.isPaid.
        onPaid: () => {},
      }),
  });
  return (
    <ConfirmationPage
      state={paying}
      label={t('purchase_by_monthly')}
      // No money leaves the account, so the history doesn't show it.
      trace={{ label: t('my_vouchers'), open: showMine }}
      onConfirm={() => paying.confirm({})}
    >
      <LimitTerms title={title} offer={offer} documents={documents} />
      {paying.isPaid && <VoucherResultModal result="ok" isAtOnce buttonClicked={showMine} />}
    </ConfirmationPage>
  );
}
