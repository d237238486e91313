import { Insurer } from '#/app/services/appConfig';
import { base64 } from '#/app/services/dataSource';
import { dayText, polishTime } from '#/app/services/dates';
import type { InsuranceKind, InsurancePolicy } from '../requests';

const KINDS: Record<string, { type?: InsuranceKind; label: string }> = {
  insuranceTuEuropaTravel: { type: 'travel', label: 'Turystyczne' },
  insuranceTuEuropaPPI: { type: 'life', label: 'Na życie' },
};

export const kindOf = ({ insuranceType }: InsurancePolicy) =>
  KINDS[insuranceType] ?? { label: 'Ubezpieczenie' };

/** The day in Poland of one of the insurer's moments, which are in UTC. */
const validityDay = (moment: string | number) =>
  polishTime(
    typeof moment === 'string' ? moment.replace(' ', 'T').replace(/Z?$/, 'Z') : moment,
    'YYYY-MM-DD',
  );

export const validityText = (policy: InsurancePolicy) =>
  `${validityDay(policy.documentValidFrom)} - ${validityDay(policy.documentValidTo)}`;

/** Also before its first day, but no longer on its last one: that is the time to renew it. */
export const isActive = (policy: InsurancePolicy, now: number) =>
  dayText(new Date(now)) < validityDay(policy.documentValidTo);

export function documentAddress(policy: InsurancePolicy): string {
  const { policy_id, checksum } = policy.details;
  const mode = kindOf(policy).type === 'life' ? 'ppi' : 'travel';
  return `${Insurer.printService}/insurance/tueuropa/policies/print/${base64([policy_id, checksum, mode].join('|'))}`;
}
