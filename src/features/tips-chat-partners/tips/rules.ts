import type { TipsCode, TipsCompany } from './requests';

/** Which company a screen that returns to the panel wants to see there. */
export interface Wish {
  companyId?: number;
  newCompany?: boolean;
}

/** With these parameters the panel loads anew. */
export const refreshed = (wish?: Wish) => ({ refresh: 1 + Math.random(), ...wish });

/** The company to select in a list that has just arrived. */
export function companyToShow(companies: TipsCompany[], { companyId, newCompany }: Wish, shownId?: number) {
  const withId = (wanted?: number) => companies.find(({ id }) => id === wanted);
  if (companyId !== undefined) return withId(companyId) ?? withId(shownId) ?? companies.at(0);
  return companies.at(newCompany ? -1 : 0);
}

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
