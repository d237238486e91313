/*
 * Asks about the person and the home, with what the session knows as the fallback, then goes on to
 * step 4.
 */
import { navigate } from '#/app/services/navigation';
import { session } from '#/app/services/session';
import { FormStep } from '../FormStep';
import { personStep } from './steps';

export default function NetCreditNewLoanFormStep3Screen() {
  return (
    <FormStep
      provider="netcredit"
      step={personStep(session.getPersonalData())}
      onNext={() => navigate('NetCreditNewLoanFormStep4')}
    />
  );
}
