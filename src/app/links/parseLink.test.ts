/*
 * Tests which fields a link sets and what they hold. Fields that come back null count as not set
 * and are left out before comparing, so each row names just what its address should bring.
 */
import { parseLink } from './parseLink';

/** The fields that a link sets. */
const taken = (address: string) =>
  Object.fromEntries(Object.entries(parseLink(address)).filter(([, value]) => value !== null));
const names = (address: string) => Object.keys(taken(address));

test.each([
  ['zelvora://host/link/chatai/3/abc', { chatAIDataID: '3', chatAIDataToken: 'abc' }],
  ['zelvora://host/link/chatai/3/abc?fbclid=x', { chatAIDataID: '3', chatAIDataToken: 'abc' }],
  ['zelvora://host/link/chatai/9/abc', { chatAIDataToken: 'abc' }],
  ['zelvora://host/moneybox/id-42', { moneyBoxId: '42' }],
  ['zelvora://host/moneybox/id-42?fbclid=x#top', { moneyBoxId: '42' }],
  ['zelvora://host/pay/paid-xy', { moneyBoxId: 'xy' }],
  ['zelvora://host/moneybox/id-', {}],
  ['zelvora://host/moneybox/id-..?fbclid=x', {}],
])('ids and tokens of %s', (address, expected) => {
  // The chatAIData field is taken out, as these rows check ids and tokens only.
  const { chatAIData: _data, ...ids } = taken(address);
  expect(ids).toEqual(expected);
});

test.each([
  ['zelvora://host/twirloMain?a=1&b=2', ['twirloData', 'twirloMainData']],
  ['zelvora://host/loan-by-link', ['loanData']],
  ['zelvora://host/Cards', []],
  ['https://cashback.example/bills', ['billsData', 'cashbackData']],
])('features of %s', (address, expected) => {
  // Compares arrays, so the order of the fields counts as well as their names.
  expect(names(address)).toEqual(expected);
});

// The address isn't cut off before the first parameter, so its key is everything up to the first
// equals sign. A plus becomes a space, 100% stays as it is because it can't be decoded, and a name
// without a value gives null.
test('reads the parameters behind the first one, damaged ones as they came', () => {
  const { twirloData } = parseLink('zelvora://host/twirlo?from=x&title=Za+kaw%C4%99&recipent=100%&flag');
  expect(twirloData).toEqual({
    'zelvora://host/twirlo?from': 'x',
    title: 'Za kawę',
    recipent: '100%',
    flag: null,
  });
});
