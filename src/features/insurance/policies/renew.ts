import { navigate } from '#/app/services/navigation';
import { renewDataPrepare } from '#/features/home';
import type { InsurancePolicy } from '../requests';
import { kindOf } from './policy';

/** Starts the purchase of a policy of the same kind, with the persons of this one. */
export function renew(policy: InsurancePolicy): void {
  const { type } = kindOf(policy);
  if (type === 'travel') navigate('InsuranceCalculation', renewDataPrepare(policy));
  if (type === 'life') navigate('LifeInsuranceCalculation', { renewData: policy });
}
