/*
 * Asks for the amount and the period, keeps them in the shared loan store as NetCredit's first
 * step, then goes to step 2.
 */
import { navigate } from '#/app/services/navigation';
import { FirstStep } from '../FormStep';
import { Loan } from '../Loan';

export default function NetCreditNewLoanScreen() {
  const loan = Loan.use('loan');
  return (
    <FirstStep
      provider="netcredit"
      read={loan.getNetCreditFormStep1}
      write={loan.setNetCreditFormStep1}
      onNext={() => navigate('NetCreditNewLoanFormStep2')}
    />
  );
}
