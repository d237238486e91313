/*
 * Checks the two addresses built for partners and the reading of orders out of a checkout address.
 * The order cases start from one valid order, change a single thing, and compare what orderAt
 * returns: the order, 'empty', 'invalid' or undefined.
 */
import { base64 } from '#/app/services/signing';
import { bookingAddress, customerOf, NOBODY } from './carService/booking';
import { orderAt, siteAddress } from './exchangeOffice/checkout';

test('the booking page gets every parameter, encoded and in order', () => {
  // The pesel is there to show that customerOf passes on only the fields it names.
  const person = { firstName: 'Ewa', email: 'e+1@x.pl', address: 'Długa 1/2&h=0', pesel: '92030812344' };
  expect(bookingAddress('https://cars.example/book', 740, customerOf(person))).toBe(
    'https://cars.example/book?h=740&vehicle-registration-number=&email=e%2B1%40x.pl&first-name=Ewa&last-name=' +
      '&phone=&address-city=&address-houseno=&address-roomno=&address-zip=&address-street=D%C5%82uga%201%2F2%26h%3D0',
  );
  // Ten names with empty values must follow the height, up to the end of the address, so a dropped
  // parameter fails here.
  expect(bookingAddress('https://cars.example', 740.5, NOBODY)).toMatch(/\?h=740\.5(&[a-z-]+=){10}$/);
});

test('the address of the exchange office loses its first blank only', () =>
  expect(siteAddress('https:// fx.example/a b')).toBe('https://fx.example/a b'));

const SITE = 'https://fx.example/start';
/**
 * The name has letters beyond ASCII, which come out right only if the bytes are read as UTF-8. The
 * additional field shows that the record is returned as it came.
 */
const ORDER = {
  transactionUuid: '7c1-AF',
  amount: '43.51',
  currency: 'PLN',
  operationName: 'Zakup €, żółć ~~~',
  recipientsName: 'Kantor',
  externalId: 17,
  more: [1],
};
/**
 * orderAt decodes twice, first the whole query and then the data, so this is the form that
 * survives intact.
 */
const twice = (text: string) => encodeURIComponent(encodeURIComponent(text));
const at = (data: string, page = 'https://fx.example/checkout') => `${page}?result=waiting&data=${data}`;
/**
 * A change to undefined removes the field, because JSON.stringify leaves it out.
 */
const packed = (changes = {}) => base64(JSON.stringify({ ...ORDER, ...changes }));
const order = (changes = {}, page?: string) => at(twice(packed(changes)), page);

// Without a "+" the case 'not encoded' would prove nothing: there decoding turns it into a blank,
// which has to be turned back before the base64 is read.
test('the data of these cases hold a "+"', () => expect(packed()).toContain('+'));

// Page, state and origin are checked before the data, so a wrong one gives undefined even with a
// valid order. Data that are present but unusable give 'invalid': '%25E0' becomes '%E0' in the
// first decoding and makes the second throw. '==' is neither, as it leaves an empty text once the
// padding is cut, hence 'empty'.
test.each([
  ['encoded twice', `${order()}&x=1#top`, ORDER],
  ['not encoded', at(packed()), ORDER],
  ['behind a name that ends alike', order().replace('?', '?metadata=1&database=2&'), ORDER],
  ['with a number as its amount', order({ amount: 5 }), { ...ORDER, amount: 5 }],

  ['that does not wait', order().replace('waiting', 'paid'), undefined],
  ['of another page', order({}, 'https://fx.example/cart'), undefined],
  ['of another host', order({}, 'https://evil.example/checkout'), undefined],
  ['of a host that begins alike', order({}, 'https://fx.example.evil.io/checkout'), undefined],
  ['with the host as a user name', order({}, 'https://fx.example@evil.io/checkout'), undefined],
  ['without encryption', order({}, 'http://fx.example/checkout'), undefined],
  ['without data', at(''), undefined],
  ['whose data say nothing', at(twice('==')), 'empty'],

  ['of nothing', order({ amount: 0 }), 'invalid'],
  ['of less than nothing', order({ amount: '-5' }), 'invalid'],
  ['of no number', order({ amount: 'much' }), 'invalid'],
  ['without its number', order({ externalId: undefined }), 'invalid'],
  ['with a record as its name', order({ operationName: {} }), 'invalid'],
  ['that would change the path', order({ transactionUuid: '../../users/logout?' }), 'invalid'],
  ['that is null', at(twice(base64('null'))), 'invalid'],
  ['that is no JSON', at(twice(base64('{'))), 'invalid'],
  ['badly encoded', at('%25E0'), 'invalid'],
])('an order %s', (_name, address, expected) => expect(orderAt(SITE, address)).toEqual(expected));
