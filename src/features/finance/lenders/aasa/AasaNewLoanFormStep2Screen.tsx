/*
 * Asks for the applicant's personal details, with the step built from the personal data that the
 * session holds.
 */
import { navigate } from '#/app/services/navigation';
import { session } from '#/app/services/session';
import { FormStep } from '../FormStep';
import { personStep } from './steps';

export default function AasaNewLoanFormStep2Screen() {
  return (
    <FormStep
      provider="aasa"
      step={personStep(session.getPersonalData())}
      onNext={() => navigate('AasaNewLoanFormStep3')}
    />
  );
}
