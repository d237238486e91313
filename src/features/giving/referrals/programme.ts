import type { Agreement } from '#/features/onboarding';
import type { TextKey } from '#/i18n';
import type { AffiliateReportRow, ConsentList } from './requests';

export const isGiven = ({ value }: Agreement): boolean => Boolean(Number(value));

/** Also those that the operator doesn't mark as required. */
export const areAllGiven = (lists: ConsentList[]): boolean =>
  lists.every(({ agreements }) => agreements.every(isGiven));

export const withConsent = (lists: ConsentList[], changed: Agreement, isOn: boolean): ConsentList[] =>
  lists.map(({ name, agreements }) => ({
    name,
    agreements: agreements.map((one) => (one === changed ? { ...one, value: isOn ? 1 : 0 } : one)),
  }));

const REPORT_TEXTS: Record<string, { label: TextKey; help: TextKey } | undefined> = {
  click: { label: 'affiliate__info__click', help: 'affiliate__modal__click' },
  in_verification: { label: 'affiliate__info__in_verification', help: 'affiliate__modal__in_verification' },
  verified: { label: 'affiliate__info__verifiied', help: 'affiliate__modal__verified' },
  money: { label: 'affiliate__info__money', help: 'affiliate__modal__money' },
};

/** What the user is shown of their report. A kind that we have no words for shows its number alone. */
export const reportLines = (rows: AffiliateReportRow[]) =>
  rows
    .filter(({ type }) => type !== 'registration')
    .map(({ type, count, amount }) => ({
      type,
      ...REPORT_TEXTS[type],
      value: (type === 'money' ? amount : count) ?? '0',
    }));
