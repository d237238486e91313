/*
 * Asks the questions of homeStep, then leads to the fourth step.
 */
import { navigate } from '#/app/services/navigation';
import { FormStep } from '../FormStep';
import { homeStep } from './steps';

export default function AasaNewLoanFormStep3Screen() {
  return <FormStep provider="aasa" step={homeStep} onNext={() => navigate('AasaNewLoanFormStep4')} />;
}
