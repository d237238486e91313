import type { TipsCode, TipsCompany } from './requests';

export const isOwner = ({ role }: { role: string }) => role === 'owner';

export const isCompanyCode = ({ type }: TipsCode) => Number(type) === 1;

export const mayOrderKit = (company: TipsCompany, codes: TipsCode[]) =>
  isOwner(company) && Boolean(company.starter_kit_allowed) && codes.length > 0;

export const badgeOf = (code: TipsCode) => (isCompanyCode(code) ? 'F' : ([...code.name][0] ?? ''));

/** What the device keeps after one more play of the swipe hint; nothing once it has played six times. */
export function nextHintCount(kept: string | undefined): string | undefined {
  const count = kept === undefined ? 0 : Number(kept) + 1;
  return count <= 5 ? String(count) : undefined;
}
