/*
 * Checks how the insurer's UTC moments become Polish days, when a policy stops being active, how
 * kinds are named and printed, and how a payment's answer is read. The policy cases start from one
 * life policy and change single fields of it.
 */
import { type InsurancePolicy, policyPayment } from '../requests';
import { documentAddress, isActive, kindOf, validityText } from './policy';

/**
 * Poland is two hours ahead of UTC on these dates, so the defaults run from 2024-04-01 00:00 to
 * 2024-04-07 23:59 there.
 */
const policy = (change: Partial<InsurancePolicy>) =>
  ({
    insuranceType: 'insuranceTuEuropaPPI',
    documentValidFrom: '2024-03-31 22:00:00',
    documentValidTo: '2024-04-07 21:59:00',
    details: { policy_number: 'PPI-1', policy_id: '17', checksum: 'abc' },
    ...change,
  }) as InsurancePolicy;

test.each(['2024-03-31 22:30:00', '2024-03-31T22:30:00.000Z', Date.parse('2024-03-31T22:30Z')])(
  "the insurer's %s is the next day in Poland",
  (documentValidFrom) => expect(validityText(policy({ documentValidFrom }))).toBe('2024-04-01 - 2024-04-07'),
);

// These times name no zone, so `new Date` reads them as the phone's local time.
test.each([
  ['2024-03-20T12:00', true],
  ['2024-04-06T23:59', true],
  ['2024-04-07T00:00', false],
])('on the phone it is %s: active is %s', (now, active) =>
  expect(isActive(policy({}), new Date(now).getTime())).toBe(active),
);

test.each([
  ['insuranceTuEuropaPPI', 'Na życie', '17|abc|ppi'],
  ['insuranceTuEuropaTravel', 'Turystyczne', '17|abc|travel'],
  ['insuranceOfCats', 'Ubezpieczenie', '17|abc|travel'],
])('%s is called %s and printed by %s', (insuranceType, label, token) => {
  expect(kindOf(policy({ insuranceType })).label).toBe(label);
  expect(atob(documentAddress(policy({ insuranceType })).split('/policies/print/')[1])).toBe(token);
});

test.each([
  [1, 'paid'],
  ['1', 'paid'],
  [0, 'refused'],
  ['0', 'refused'],
  [undefined, 'neither'],
])('a payment answered with %j is %s', (seted, expected) => {
  const order = { insuranceToken: 'x', amount: 42, currency: 'PLN' };
  const { isPaid, isRefused } = policyPayment('travel', order);
  // Both flags are checked together, since an answer without `seted` must set neither.
  expect([isPaid({ seted }), isRefused({ seted })]).toEqual([expected === 'paid', expected === 'refused']);
});
