/*
 * Asks for the contact data, with personal data from the session as the fallback and an extra
 * phone question in test mode, then goes to step 3.
 */
import { navigate } from '#/app/services/navigation';
import { session } from '#/app/services/session';
import { FormStep } from '../FormStep';
import { useIsTestMode } from '../LenderPage';
import { contactStep } from './steps';

export default function NetCreditNewLoanFormStep2Screen() {
  const step = contactStep(session.getPersonalData(), useIsTestMode('netcredit'));
  return <FormStep provider="netcredit" step={step} onNext={() => navigate('NetCreditNewLoanFormStep3')} />;
}
