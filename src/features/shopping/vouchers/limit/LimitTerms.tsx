/*
 * Shows the terms of an instalment purchase: the voucher's title, the amounts, the rate and the
 * period, followed by the documents to download. The figures arrive as formatted texts and are
 * shown unchanged, so nothing is calculated here. `documents` may be missing; `loanDocuments` then
 * gets undefined for both the agreement and the form.
 */
import { DocumentsToDownload, loanDocuments } from '#/features/finance';
import { useText } from '#/i18n';
import { InfoSumUp } from '#/ui/cards/InfoSumUp';
import type { VoucherLimitOffer } from './requests';

/** What the instalments cost, and their documents. */
export function LimitTerms({
  title,
  offer,
  documents,
}: { title: string } & Pick<VoucherLimitOffer, 'offer' | 'documents'>) {
  const t = useText();
  return (
    <>
      <InfoSumUp
        label={t('limits__buy_voucher')}
        infoData={[{ label: `${t('loan_by_link__voucher_title_placeholder')}:`, description: title }]}
        sumUpData={[
          { label: `${t('order_amount')}:`, description: offer.value_formated },
          { label: t('loan_monthly_installment'), description: offer.installment_formated },
          { label: t('loan__amount_to_pay'), description: offer.pay_formated },
          { label: `${t('loan__RRSO')}:`, description: offer.rrso_formated },
          { label: t('loan__period_01'), description: offer.period_formated },
        ]}
        wrapperStyle={{ padding: 0 }}
      />
      <DocumentsToDownload customData={loanDocuments(documents?.agreement, documents?.form_info)} />
    </>
  );
}
