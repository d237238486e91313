/*
 * Checks how an operation is put into words, colours and pictures, and that the type tables agree
 * with the types that the operator's side declares. Most cases are rows of a table: a few facts
 * are laid over one plain outgoing payment, and the result is compared with what a list would
 * show. The expected names are English, so the language is set before any test runs.
 */
import { setLanguage } from '#/i18n';
import { themes } from '#/ui/palettes';
import { OPERATION_TYPES } from '../../../../operator/shared/operationTypes';
import { amountColor, avatarLetter, counterpart, letterColor, operationAmount } from './operationText';
import { handleOperationImages, inOutRequestTypes, inTypes, outTypes } from './operationTypes';
import type { UserOperation } from './userOperation';

const palette = themes.default;
/**
 * "in" and "void" are reserved words and can't be variable names, so the colours are renamed while
 * they are unpacked.
 */
const { in: green, out: pink, request: yellow, void: gray } = palette.amount;

/**
 * An accepted outgoing payment of 10.00 without fee, currency, title or names. The facts are
 * spread last and win, so a case names just what differs from this; with no facts at all the
 * counterpart is unknown.
 */
const operation = (facts: Partial<UserOperation>): UserOperation => ({
  operationId: 1,
  operationUuid: 'one',
  operationType: 'outgoingTransferAny',
  operationStatus: 'accepted',
  operationAmountOperation: '10.00',
  operationCreatedAt: '2026-03-01 10:00:00',
  ...facts,
});

beforeAll(() => setLanguage('en'));

test('every type that the operator writes stands in one table, but for released money', () => {
  // Sorting makes the order of the tables irrelevant, but not repetition: a type that stood in two
  // tables would appear twice here and once among the keys, and the test would fail.
  const known = [...inTypes, ...outTypes, ...inOutRequestTypes];
  expect([...known, 'moneyRelease'].sort()).toEqual(Object.keys(OPERATION_TYPES).sort());
});

// The third column is the sign, a space and the text. An amount without a sign therefore begins
// with a space, and one that can't be summed is a single space. Amounts come as numbers or
// strings, with a point or a comma: 4.35 and '0,10' give 4.45. The last column may be left out and
// then means that the amount is not void.
test.each<[string, Partial<UserOperation>, string, string, boolean?]>([
  ['a fee is added', { operationAmountFee: '1' }, '- 11.00 PLN', pink],
  ['an empty fee is none', { operationAmountFee: '' }, '- 10.00 PLN', pink],
  ["a fee that can't be read leaves no sum", { operationAmountFee: '?' }, ' ', pink],
  [
    'nothing is lost in fractions',
    { operationAmountOperation: 4.35, operationAmountFee: '0,10' },
    '- 4.45 PLN',
    pink,
  ],
  [
    'a tip by card comes without its fee',
    { operationType: 'incomingTransferFromTwirloDotPay', operationAmountFee: 1 },
    '+ 10.00 PLN',
    green,
  ],
  ['nothing has no sign', { operationAmountOperation: '0.00', operationType: 'loadUp' }, ' 0.00 PLN', green],
  ['no amount is none', { operationAmountOperation: null }, ' ', pink],
  [
    'another currency',
    { operationCurrency: 'EUR', operationType: 'incomingTransferAny' },
    '+ 10.00 EUR',
    green,
  ],
  ['an unknown type is outgoing', { operationType: 'aKindOfTomorrow' }, '- 10.00 PLN', pink],
  ['released money is outgoing', { operationType: 'moneyRelease' }, '- 10.00 PLN', pink],
  [
    'an open request',
    { operationType: 'incomingTransferRequestWithApp', operationStatus: 'forAcceptance' },
    ' 10.00 PLN',
    yellow,
  ],
  [
    'a rejected request',
    { operationType: 'outgoingTransferRequestWithApp', operationStatus: 'rejected' },
    ' 10.00 PLN',
    gray,
    true,
  ],
  ['a failed payment', { operationStatus: 'error' }, '- 10.00 PLN', pink, true],
])('amount: %s', (_case, facts, shown, color, isVoid = false) => {
  const item = operation(facts);
  const { sign, text, isVoid: isStruck } = operationAmount(item);
  // Sign with text, colour and void mark are compared as one array, so a failing case shows the
  // three together.
  expect([`${sign} ${text}`, amountColor(item, palette), isStruck]).toEqual([shown, color, isVoid]);
});

// The long title is cut after 35 characters, which falls right behind "banku" and drops the comma
// and the rest. In the phone case the sender's name is ignored, because an outgoing type looks at
// the receiver's fields.
test.each<[string, Partial<UserOperation>, string]>([
  [
    'a receiver by name',
    { operationReceiverName: 'Jan', userCommercialReceiver: 'Sklep', operationReceiverMobilePhone: '600' },
    'Jan',
  ],
  ['else by phone', { operationReceiverMobilePhone: '600100200', operationSenderName: 'Anna' }, '600100200'],
  [
    'a sender by business',
    { operationType: 'incomingTransferAny', userCommercialSender: 'Sklep', userPrivateSender: 'Jan' },
    'Sklep',
  ],
  ['nobody', {}, 'Unknown'],
  [
    'a service by its title, cut',
    {
      operationType: 'loadUp',
      operationTitle: 'Doładowanie konta przelewem z banku, pilne',
      operationSenderName: 'Dpay',
    },
    'Doładowanie konta przelewem z banku',
  ],
  [
    'a service without a title by its kind',
    { operationType: 'loadUp', translations: { operationType: 'Account top-up' } },
    'Account top-up',
  ],
  ['cashback', { operationType: 'rejectTransferFromAvailableDiscount', operationTitle: 'Zwrot' }, 'Cashback'],
])('counterpart: %s', (_case, facts, name) => {
  expect(counterpart(operation(facts))).toBe(name);
});

test('avatars have the colour of their letter, and a picture for services', () => {
  expect(['Ł', 'a', 'I', 'ź', '7', 'q', '!', ''].map(letterColor)).toEqual([
    '#004703',
    '#ec3030',
    '#ec3030',
    '#004703',
    '#2a28ad',
    '#2a28ad',
    '#ec3030',
    '#2a28ad',
  ]);
  // The type is looked at before the counterpart, so the receiver's name gives no H here.
  expect(avatarLetter(operation({ operationType: 'moneyRelease', operationReceiverName: 'Hotel' }))).toBe(
    '!',
  );
  expect(handleOperationImages('loadUp', palette)).toEqual({ operationImage: 'topUp', imageSize: '60%' });
  // Plain objects inherit a property called "constructor", so a lookup in one would find a
  // function. The map knows just its own entries.
  expect(handleOperationImages('constructor', palette)).toEqual({ imageSize: '60%' });
});
