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
  const paying = usePayment({
    name: `${offer.value_formated} · ${title}`,
    staysOpen: true,
    sendData: (confirmation) =>
      void sendPayment(confirmation, { ...purchaseOnLimit(sumUpData), isPaid: isOk, onPaid: () => {} }),
  });
  return (
    <ConfirmationPage state={paying} label={t('purchase_by_monthly')} onConfirm={() => paying.confirm({})}>
      <LimitTerms title={title} offer={offer} documents={documents} />
      {paying.isPaid && (
        <VoucherResultModal result="ok" isAtOnce buttonClicked={() => returnToShop(TABS.MyVouchers)} />
      )}
    </ConfirmationPage>
  );
}
