/*
 * Lays out a running loan: an arc with the balance and the main figures, then past payments, the
 * schedule and the loan's papers. All of it is derived from the loan on each render, with no state
 * of its own. Paying is left to the caller through onPay.
 */
import { polishTime } from '#/app/services/dates';
import { sumText } from '#/app/services/money';
import { capitals, useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { DocumentsToDownload, loanDocuments } from './DocumentsToDownload';
import { LoanProgressArc } from './LoanProgressArc';
import type { LoanRecord } from './requests';
import { paidFraction } from './rules';
import { TitledListCard } from './TitledListCard';

const day = (date: string) => polishTime(date, 'DD.MM.YYYY');

/** A loan that is being repaid: what is left, what was paid and what is due. */
export function ActiveLoan({ loan, onPay }: { loan: LoanRecord; onPay: () => void }) {
  const t = useText();
  // The last entry is falsy without a next payment date or with a null amount, and is filtered out
  // before the lines are joined, so no blank line appears.
  const facts = [
    `${t('loan__id')}: ${loan.id ?? ''}`,
    `${t('amount')}: ${sumText(loan.value)}`,
    `${t('loan__amount_to_pay')} ${sumText(loan.pay)}`,
    `${t('the_closest_installment')}: ${sumText(loan.installment)}`,
    loan.amount !== null && loan.date_next_payment && `${t('paid_to')}: ${loan.date_next_payment}`,
  ];
  // The history is copied before it is reversed, because reverse works in place and would flip the
  // loan's own array on each render. A missing history hides its card, while a missing schedule
  // gives a card without rows. The papers appear when both addresses are there.
  return (
    <FormPage>
      <LoanProgressArc
        label={`${t('balance')}\n${loan.saldo ?? '–'} PLN`}
        subtext={facts.filter(Boolean).join('\n')}
        progress={paidFraction(loan)}
      >
        <ButtonNext inverted label={capitals(t('pay_the_installment'))} onPress={onPay} />
      </LoanProgressArc>
      {loan.payment_history && (
        <TitledListCard
          scrollView
          label="history"
          rows={[...loan.payment_history]
            .reverse()
            .map(({ kwota, data_transakcji }) => [sumText(kwota), day(data_transakcji)])}
        />
      )}
      <TitledListCard
        scrollView
        label="repayment_schedule"
        rows={(loan.time_table ?? []).map(({ kwota, waluta, termin }) => [
          sumText(kwota, waluta),
          day(termin),
        ])}
      />
      {loan.agreement_url && loan.form_info_url ? (
        <DocumentsToDownload customData={loanDocuments(loan.agreement_url, loan.form_info_url)} />
      ) : null}
    </FormPage>
  );
}
