/*
 * Checks which menu labels sectionsFor offers for different login modes and incomplete user
 * records.
 */
import { sectionsFor } from './sections';

const ANNA = { first_name: 'Anna', last_name: 'Nowak', email: 'anna@example.com' };

/**
 * Flattens the sections into their labels in display order, so the expectations check the order
 * too, but not the section titles.
 */
const offered = (...user: Parameters<typeof sectionsFor>) =>
  sectionsFor(...user).flatMap(({ items }) => items.map(({ label }) => label));

test('a social login has no wallet to look after', () => {
  expect(offered('social', ANNA)).toEqual(['agreements', 'regulations', 'settings']);
});

test.each<[string, Parameters<typeof sectionsFor>, string[]]>([
  ['no address', ['sms', { ...ANNA, email: '' }], ['email_change']],
  ['half a name', ['sms', { ...ANNA, last_name: '' }], ['employment_information']],
  ['no record yet', ['sms', null], ['employment_information', 'email_change']],
  [
    'no login mode',
    [undefined, ANNA],
    ['change_phone_number', 'change_pin', 'email_change', 'your_security'],
  ],
])('what is left out for %s', (_, user, missing) => {
  // Starts from the full 'sms' offer and keeps the labels that the other user lacks. Labels that
  // the other user gains wouldn't show up here.
  expect(offered('sms', ANNA).filter((label) => !offered(...user).includes(label))).toEqual(missing);
});
