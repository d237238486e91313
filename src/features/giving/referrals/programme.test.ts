/*
 * Checks the pure rules of the referral programme on small literals: when the consents suffice,
 * how one is changed, and what the report shows.
 */
import type { Agreement } from '#/features/onboarding';
import { areAllGiven, reportLines, withConsent } from './programme';

test('every consent is needed, also one that is not required, and goes back with only its value changed', () => {
  // Not required and not given, the case where a check of required consents alone would let the
  // user through. The other list is empty and counts as given.
  const marketing = { uuid: 'm', required: 0, value: 0, version: 3 } as unknown as Agreement;
  const lists = [
    { name: 'affiliateProgram', agreements: [] },
    { name: 'directMarketing', agreements: [marketing] },
  ];
  expect(areAllGiven(lists)).toBe(false);
  const given = withConsent(lists, marketing, true);
  expect(areAllGiven(given)).toBe(true);
  expect(given[1].agreements).toEqual([{ uuid: 'm', required: 0, value: 1, version: 3 }]);
});

test('the report shows money by its amount, leaves registrations out and bears with what it does not know', () => {
  // The money row has both numbers, to show that the amount wins over the count of 2. A null count
  // becomes the text "0", while 7 stays a number and has no label.
  const lines = reportLines([
    { type: 'registration', count: 4 },
    { type: 'money', count: 2, amount: '20.00' },
    { type: 'click', count: null },
    { type: 'shared', count: 7 },
  ]);
  expect(lines.map(({ label, value }) => [label, value])).toEqual([
    ['affiliate__info__money', '20.00'],
    ['affiliate__info__click', '0'],
    [undefined, 7],
  ]);
});
