/*
 * Lays out one purchase of the limit as label and value pairs, followed by its documents. It loads
 * nothing itself, so it shows the purchase as the caller handed it in.
 */
import { useText } from '#/i18n';
import { InfoSumUp } from '#/ui/cards/InfoSumUp';
import { FormPage } from '#/ui/forms/FormPage';
import { DocumentsToDownload, loanDocuments } from '../loans/DocumentsToDownload';
import type { LimitPurchase } from './requests';

/** One purchase on the limit, with its documents. */
export default function LimitsLoanDetailsScreen({ item }: { item: LimitPurchase }) {
  const t = useText();
  // Five labels get their colon here, the two loan ones are used as their texts stand. A missing
  // payment date ends up as an empty description through `value || ''` below.
  const rows = [
    [`${t('date')}:`, item.date_next_payment],
    [`${t('contract_number')}:`, item.id],
    [`${t('shop')}:`, item.shop_name],
    [`${t('amount')}:`, item.value_formated],
    [t('loan_monthly_installment'), item.installment_formated],
    [`${t('period')}:`, item.month_count],
    [t('loan__amount_to_pay'), item.saldo_formated],
  ] as const;
  return (
    <FormPage>
      <InfoSumUp
        label={t('informations')}
        infoData={rows.map(([label, value]) => ({ label, description: String(value || '') }))}
      />
      <DocumentsToDownload customData={loanDocuments(item.agreement_url, item.form_info_url)} />
    </FormPage>
  );
}
