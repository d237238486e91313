/*
 * Opens the Aasa form with the shared first step, backed by the 'loan' store, and leads to step
 * two.
 */
import { navigate } from '#/app/services/navigation';
import { FirstStep } from '../FormStep';
import { Loan } from '../Loan';

export default function AasaNewLoanScreen() {
  const loan = Loan.use('loan');
  return (
    <FirstStep
      provider="aasa"
      read={loan.getFormStep1}
      write={loan.setFormStep1}
      onNext={() => navigate('AasaNewLoanFormStep2')}
    />
  );
}
