/*
 * Asks about employment, education and monthly sums; the step needs nothing from the session, so
 * it is a constant.
 */
import { navigate } from '#/app/services/navigation';
import { FormStep } from '../FormStep';
import { incomeStep } from './steps';

export default function NetCreditNewLoanFormStep4Screen() {
  return (
    <FormStep provider="netcredit" step={incomeStep} onNext={() => navigate('NetCreditNewLoanFormStep5')} />
  );
}
