/*
 * Pins down the edge cases of the offer, address and loan rules: unreadable JSON, codes of the
 * wrong type, empty address lines, and ids or pictures that don't match the shop's lists.
 */
import type { RedeemAddress } from './requests';
import { addressText, draftOf, getLoanStatus, monthsWord, offerBody, readAddress } from './rules';

const place: RedeemAddress = {
  id: 7,
  type: 'firm',
  name: 'Sklep',
  address: 'Lipowa',
  house_number: '3',
  zip_code: '81-350',
  city: 'Gdynia',
  mobile_phone: '500',
  email: '',
};

// The counts sit on both sides of each border: 4 and 5, 21 and 22, 24 and 25.
test.each([
  ['one_month', [1]],
  ['more_months', [2, 4, 22, 24]],
  ['many_months', [5, 12, 21, 25, 32]],
])('%s is the word for %j months', (word, counts) => {
  expect(counts.map(monthsWord)).toEqual(counts.map(() => word));
});

// The first three make `JSON.parse` throw. The last two parse well, but to null and to a text, so
// the check for an object has to turn them away.
test.each([undefined, '', '{"city":', 'null', '"Gdynia"'])("an order's address %j counts as none", (json) => {
  expect(readAddress(json)).toBeUndefined();
});

test("a loan's code is known only as a text", () => {
  // `String` stands in for the translator and hands the key back, so the keys themselves are
  // compared.
  expect(['-1', -1, '5'].map((code) => getLoanStatus(String, code))).toEqual([
    'loan_by_link__loan_status__rejected',
    '',
    '',
  ]);
});

test('an address leaves out its empty lines', () => {
  expect(addressText(place)).toBe('Sklep\n500\nLipowa 3\n81-350 Gdynia');
  expect(addressText({ ...place, apartment_number: '2' })).toContain('Lipowa 3 / 2\n');
});

test('an edited offer keeps its categories, whose ids come as numbers or as texts', () => {
  const sport = { id: 4, name: 'Sport' };
  // The cast lets a text id past the type, as the backend may send one.
  const offer = { talvek_categories: [{ ...sport, id: '4' as never }] };
  const draft = draftOf(offer, { categories: [sport], addresses: [], images: [] });
  expect(draft.categories).toEqual([4]);
});

test('an edited offer keeps its pictures, the cover first, and gets no old price of 0', () => {
  // The index serves as id, so "a" has id 0, which a filter by truth would lose.
  const images = ['a', 'b', 'c'].map((url, id) => ({ id, url }));
  const offer = {
    price: '12.50',
    old_price: '0.00',
    image: 'c',
    images: [{ url: 'a' }, { url: 'gone' }, { url: 'c' }],
  };
  // The cover "c" gives 2, then "a" gives 0, "gone" matches nothing and the second "c" is a
  // repeat, which leaves [2, 0]. The offer has no address, so the shop's first one, 7, is taken.
  const body = offerBody(draftOf(offer, { categories: [], addresses: [place], images }));
  expect(body).toMatchObject({ price: '12.50', old_price: undefined, image_ids: [2, 0], address_id: 7 });
});
