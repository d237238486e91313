/*
 * Shows the instalment terms as the first step of the monthly purchase and passes its data on
 * unchanged to the agreements.
 */
import { navigate } from '#/app/services/navigation';
import { LimitTerms } from './LimitTerms';
import type { LimitParams } from './requests';
import { Step } from './Step';

export default function VoucherLimitScreen({ shopData, limitsData }: LimitParams) {
  // The parameter is optional here, but the agreements screen requires it.
  if (!limitsData) return null;
  return (
    <Step onNext={() => navigate('VoucherLimitAgreements', { shopData, limitsData })}>
      <LimitTerms title={shopData.title} {...limitsData} />
    </Step>
  );
}
