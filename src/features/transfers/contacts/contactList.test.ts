/*
 * Checks the pure functions behind the contact list and the SMS address. Small helpers build
 * contacts and turn arranged items into short strings, so that order, headings and app users can
 * be compared at one look.
 */
import type { PhoneContact } from '#/platform/device/contacts';
import { arrangeContacts, countClick, findContacts, normaliseNumber } from './contactList';
import { smsAddress } from './invitation';

/**
 * Area code 48 and nine digits for a local number, given as strings.
 */
const normalise = (number: string) => normaliseNumber(number, '48', '9');

const contact = (givenName: string, ...phoneNumbers: string[]): PhoneContact => ({
  id: givenName,
  givenName,
  middleName: '',
  familyName: '',
  phoneNumbers,
});

// "+376 312 345" has nine digits like a local number, but its "+" keeps 48 from being put in
// front. The leading 00 stays, as thirteen digits aren't a local length.
test.each([
  ['601 234-567', '48601234567'],
  ['+48 601 234 567', '48601234567'],
  ['00 48 601 234 567', '0048601234567'],
  ['+49 30 901820', '4930901820'],
  ['+376 312 345', '376312345'],
  ['no number', ''],
])('the number %p is compared as %p', (typed, compared) => expect(normalise(typed)).toBe(compared));

const arrange = (contacts: PhoneContact[], clicks: { number: string; occurrences: number }[] = []) =>
  arrangeContacts(contacts, {
    normalise,
    appNumbers: ['48600100300', '48600100600'],
    clicks,
    ownNumber: '48600100200',
  });

/**
 * A heading is told in brackets, a user of the app by a star: "[P] Piotr *".
 */
const told = (items: ReturnType<typeof arrange>) =>
  items.map(({ person, contactLabel, isFirstAppearance, hasQuintaroApp }) =>
    [isFirstAppearance && `[${contactLabel}]`, person, hasQuintaroApp && '*'].filter(Boolean).join(' '),
  );

test('favourites come first, then users of the app, then the others, each by the alphabet', () => {
  // Both "Me" entries come down to the user's own number and drop out, as does "Nobody" without
  // any. Marek's second number belongs to an app user, but the first one decides.
  const contacts = [
    contact('Żaneta', '604 000 001'),
    contact('Łukasz', '604 000 002'),
    contact('Zofia', '+48 600-100-600'),
    contact('Piotr', '600 100 300'),
    contact('Me', '600100200'),
    contact('Me again', '+48 600 100 200'),
    contact('Nobody'),
    contact('Ludwik', '604 000 003'),
    contact('Marek', '604 000 004', '600 100 300'),
    contact('', '604 000 005'),
  ];
  expect(told(arrange(contacts))).toEqual([
    '[P] Piotr *',
    '[Z] Zofia *',
    '[#] 604 000 005',
    '[L] Ludwik',
    '[Ł] Łukasz',
    '[M] Marek',
    '[Ż] Żaneta',
  ]);
  // The first entry matches no contact and is passed over without using up a place, so Łukasz gets
  // the "Top" heading.
  const clicks = [
    { number: 'somebody who is gone', occurrences: 7 },
    { number: '604 000 002', occurrences: 5 },
    { number: '600 100 300', occurrences: 3 },
  ];
  // Piotr moved to the top and took the heading P with him; Zofia keeps hers.
  expect(told(arrange(contacts, clicks)).slice(0, 3)).toEqual(['[Top] Łukasz', 'Piotr *', '[Z] Zofia *']);
});

test('a search finds names whatever their case, and numbers however they are written, in the order of the list', () => {
  const contacts = [contact('Anna', '604 000 001'), contact('Hanna', '604 000 002'), contact('Piotr', '1')];
  // Hanna is a favourite here, so she precedes Anna. The search keeps that order but replaces
  // "Top" by her initial.
  const all = arrange(contacts, [{ number: '604 000 002', occurrences: 1 }]);
  expect(told(findContacts(all, 'ANN'))).toEqual(['[H] Hanna', '[A] Anna']);
  expect(told(findContacts(all, '+48 604-000'))).toEqual(['[H] Hanna', '[A] Anna']);
  // "+" has no digits, and an empty string is contained in every number; it must not match them
  // all.
  expect(findContacts(all, '+')).toEqual([]);
});

test('each choice of a contact is counted', () => {
  // Gives a and b one click each; the next click on b lifts it above a.
  const once = countClick(countClick([], 'a'), 'b');
  expect(countClick(once, 'b')).toEqual([
    { number: 'b', occurrences: 2 },
    { number: 'a', occurrences: 1 },
  ]);
});

test('an invitation reaches the phone whole', () => {
  // Unescaped, "&" would end the body and "#" would begin a fragment.
  const text = 'Hi & bye #1 https://example.com/?a=b';
  for (const system of ['android', 'ios']) {
    const address = new URL(smsAddress(['48601', '48602'], text, system));
    expect(address.searchParams.get('body')).toBe(text);
    expect(address.hash).toBe('');
    expect(address.href).toContain('48601,48602');
  }
});
