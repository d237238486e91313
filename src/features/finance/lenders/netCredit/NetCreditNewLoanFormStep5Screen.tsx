/*
 * Closes the NetCredit form with the agreements. ConsentsStep gets the loader, the earlier steps
 * and a function for their answers, and hands its checklist to the keyed list.
 */
import { ConsentsStep } from '../consents/ConsentsStep';
import { LoanAgreementsKeyedList } from '../consents/LoanAgreementsKeyedList';
import { loadNetCreditConsents } from '../requests';
import { netCreditAnswers, netCreditSteps } from './steps';

export default function NetCreditNewLoanFormStep5Screen() {
  return (
    <ConsentsStep
      provider="netcredit"
      load={loadNetCreditConsents}
      steps={netCreditSteps}
      answers={netCreditAnswers}
    >
      {(checklist) => <LoanAgreementsKeyedList {...checklist} />}
    </ConsentsStep>
  );
}
