/*
 * Checks what an operation offers, how it is begun anew and which texts its header shows. A single
 * factory builds the operations, and each table row overrides just the fields that its case is
 * about. Navigation is a mock, so the tests on beginning anew compare the recorded calls with the
 * screens and parameters they expect. Labels come out as their text keys, which is why the
 * expected rows contain keys.
 */
import { navigate } from '#/app/services/navigation';
import type { UserOperationDetails } from '../operations/userOperation';
import { renew, sendAgain } from './again';
import { amountTexts, informationRows, statusOf } from './headerTexts';
import { leftToSplit, offersOf } from './offers';
import { renewDataPrepare } from './renewData';

// Jest hoists these mocks above the imports, so again.ts already receives the fake navigate. The
// names module stays real, because sendAgain needs a working `prefixed` to build its route names.
jest.mock('#/app/services/navigation', () => ({
  ...jest.requireActual('#/app/services/navigation/names'),
  navigate: jest.fn(),
}));
// Stands in for the whole transfers feature with one of its modules, which is enough for the
// TRANSFER_TYPES that sendAgain reads, and keeps the screens out of the test.
jest.mock('#/features/transfers', () => jest.requireActual('#/features/transfers/errorCodes'));

type More = Partial<UserOperationDetails>;

/**
 * By default a sent operation of 43.00 PLN with a fee of 1.10 and a phone number on both sides.
 * `more` is spread last, so it can replace any of these or set one to null.
 */
const operation = (
  operationType: string,
  operationStatus = 'sent',
  more: More = {},
): UserOperationDetails => ({
  operationId: 1,
  operationUuid: 'a',
  operationType,
  operationStatus,
  operationAmountOperation: '43.00',
  operationAmountFee: '1.10',
  operationCurrency: 'PLN',
  operationCreatedAt: '2025-03-01 12:00',
  operationSenderMobilePhone: '1',
  operationReceiverMobilePhone: '2',
  ...more,
});

/**
 * Makes the user 'me', as passed to offersOf below, the sender of a request. Without it a request
 * can't be sent again.
 */
const MINE = { userSenderUuid: 'me' };
const toUser = (label: string) => ({ sendAgain: { form: 'PersonWithAppTransfer', label } });
const toAccount = (label: string) => ({ sendAgain: { form: 'AnyTransfer', label } });

// Each row gives type, status, overrides and the exact offers. A payment that is inProcessing
// offers nothing: it is in NOT_SPLIT, isn't waiting to be sent and isn't final.
// outgoingTransferAny in waitingForSend can be cancelled and sent again, yet not split. A missing
// phone number takes away sendAgain but not split. The moneyRelease row shows that a linked
// foundation alone earns no renewal.
test.each<[string, string, More, object]>([
  ['incomingTransferRequestWithApp', 'forAcceptance', {}, { answer: 'acceptOrReject' }],
  ['outgoingTransferRequestWithApp', 'forAcceptance', MINE, { answer: 'takeBack' }],
  ['incomingTransferRequestWithApp', 'accepted', { userSenderUuid: 'other' }, {}],
  ['incomingTransferRequestWithApp', 'rejected', MINE, toUser('send')],
  ['outgoingTransferRequestWithApp', 'rejected', MINE, toUser('renew')],
  ['outgoingTransferRequestWithOutApp', 'expired', MINE, toUser('send_again')],
  ['incomingTransferWithApp', 'sent', {}, toUser('send')],
  ['outgoingTransferWithApp', 'sent', {}, { split: true, ...toUser('send_again') }],
  ['outgoingTransferWithApp', 'inProcessing', {}, {}],
  ['outgoingTransferWithPayPlugin', 'sent', {}, { split: true, ...toUser('send_again') }],
  ['outgoingTransferWithPayPlugin', 'sent', { operationReceiverMobilePhone: null }, { split: true }],
  ['incomingTransferWithPayPlugin', 'sent', { operationSenderMobilePhone: null }, {}],
  ['outgoingTransferAny', 'waitingForSend', {}, { cancel: true, ...toAccount('send_again') }],
  ['outgoingTransferAny', 'rejected', {}, toAccount('renew')],
  ['incomingTransferAny', 'inProcessing', {}, toAccount('send')],
  ['incomingTransferWithOutApp', 'sent', {}, {}],
  ['outgoingTransferMobilet', 'waitingForSend', {}, {}],
  ['outgoingTransferToFoundation', 'sent', { foundation: { id: 1 } }, { split: true, renew: true }],
  ['moneyRelease', 'sent', { foundation: { id: 1 } }, {}],
])('what %s in the status %s offers', (type, status, more, offers) => {
  // toEqual compares the whole object, so an offer too many fails the test just like a missing
  // one.
  expect(offersOf(operation(type, status, more), { uuid: 'me', isVerified: true })).toEqual(offers);
});

// outgoingTransferAny would get a form in any status, so its absence here is due to isVerified
// alone.
test('who is not verified sends nothing again, but renews', () => {
  const links = { foundation: { id: 1 }, recommendationCashback: { uuid: 's' } };
  expect(
    offersOf(operation('outgoingTransferAny', 'sent', links), { uuid: 'me', isVerified: false }),
  ).toEqual({
    split: true,
    renew: true,
    cashback: true,
  });
});

// 0.15 less 0.1 has to give exactly 5, which whole hundredths ensure; subtracted as floats it
// comes out slightly below 0.05. An empty sum counts as zero and leaves all 15, while one that
// can't be read leaves 0.
test.each([
  [0.1, 5],
  ['', 15],
  ['?', 0],
])('of 0.15 with %j in categories, %d hundredths are left to split', (sumAmountFromCategories, left) => {
  const small = { operationAmountOperation: 0.15, sumAmountFromCategories };
  expect(leftToSplit(operation('outgoingTransferAny', 'sent', small))).toBe(left);
});

describe('beginning anew', () => {
  // splice(0) returns the recorded calls and empties the list in one go, so the next case starts
  // without those of the previous one.
  const opened = () => jest.mocked(navigate).mock.calls.splice(0);
  // Both sides differ in every detail they share, so a mix-up of sender and receiver shows up. The
  // receiver has no account number, which lets the sendBy cases add one.
  const SIDES = {
    operationSenderName: 'Anna',
    operationSenderMobilePhone: '1',
    operationSenderAccountNumber: '11',
    operationReceiverName: 'Piotr',
    operationReceiverMobilePhone: '2',
  };

  // The last three rows walk through the priority of sendBy: with a phone number alone it is
  // 'mobilePhone', an added email wins over that, and an account number wins over both.
  test.each<[string, More, string, object]>([
    [
      'outgoingTransferWithApp',
      {},
      'PersonWithAppTransfer',
      { recipient: 'Piotr', mobilePhone: '2', type: 'transfer' },
    ],
    [
      'incomingTransferWithApp',
      {},
      'PersonWithAppTransfer',
      { recipient: 'Anna', mobilePhone: '1', type: 'transfer' },
    ],
    [
      'incomingTransferRequestWithPayPlugin',
      MINE,
      'PersonWithAppTransfer',
      { type: 'transferRequest', screenTitle: 'transfer_request' },
    ],
    ['incomingTransferAny', {}, 'AnyTransfer', { recipient: 'Anna', accountNumber: '11' }],
    [
      'outgoingTransferWithOutApp',
      {},
      'PersonWithOutAppTransfer',
      { sendBy: 'mobilePhone', mobilePhone: '2' },
    ],
    [
      'outgoingTransferWithOutApp',
      { operationReceiverEmail: 'p@x.pl' },
      'PersonWithOutAppTransfer',
      { sendBy: 'email' },
    ],
    [
      'outgoingTransferWithOutApp',
      { operationReceiverEmail: 'p@x.pl', operationReceiverAccountNumber: '22' },
      'PersonWithOutAppTransfer',
      { sendBy: 'accountNumber', accountNumber: '22' },
    ],
  ])('%s is sent again to the other side, without its fee, in its own stack', (type, more, form, params) => {
    const item = operation(type, 'sent', { ...SIDES, ...more });
    // The form is taken from offersOf, not written out, so the case also proves that the offer and
    // the opened screen fit together. The `!` makes it throw if nothing is offered.
    sendAgain(item, offersOf(item, { uuid: 'me', isVerified: true }).sendAgain!.form, 'Budget_');
    expect(opened()).toEqual([
      [`Budget_${form}`, expect.objectContaining({ amountOperation: '43.00', ...params })],
    ]);
  });

  // Policies use snake case and wrap each person in `data`; the form expects the flat camel case
  // of `persons`. Two persons also give an insuredAmount of 2.
  const insureds = [
    { data: { birth_date: '1990-05-14', first_name: 'Anna', last_name: 'Nowak' } },
    { data: { birth_date: '2015-01-02', first_name: 'Kuba', last_name: 'Nowak' } },
  ];
  const persons = [
    { birthDate: '1990-05-14', firstName: 'Anna', lastName: 'Nowak' },
    { birthDate: '2015-01-02', firstName: 'Kuba', lastName: 'Nowak' },
  ];
  // Handed on unchanged under `details`, unlike the TW policy, which renewDataPrepare reshapes
  // first.
  const life = { policy_number: 'PPI-1' };

  // The screens are listed in the order they open. The game precedes the foundation, although the
  // input names them the other way round, because renew's own order decides.
  test.each<[More, unknown[]]>([
    [
      { userInsurance: { policy_number: 'TW-1', insureds } },
      [['InsuranceCalculation', { insuredAmount: 2, insuredData: persons }]],
    ],
    [{ userInsurance: life }, [['LifeInsuranceCalculation', { renewData: { details: life } }]]],
    [
      { foundation: { id: 3 }, kinguinOrder: { product_id: 7, name: 'Wyspa' } },
      [
        ['GamesAndSoftwareDetail', { productId: 7, screenTitle: 'Wyspa' }],
        ['FoundationContainer', { id: 3 }],
      ],
    ],
  ])('a renewal opens what was bought: %j', (links, screens) => {
    renew(operation('outgoingTransferInsurance', 'sent', links));
    expect(opened()).toEqual(screens);
  });

  // Neither a policy without details nor one with empty details may throw. The amount falls back
  // to 1 rather than 0, with no persons filled in.
  test.each([{}, { details: {} }])('a policy without persons is renewed for one: %j', (policy) => {
    expect(renewDataPrepare(policy)).toEqual({ insuredAmount: 1, insuredData: [] });
  });
});

describe('the header', () => {
  // A payment of 10.00 EUR with its own fee of 0.50 EUR, on top of the 43.00 PLN and 1.10 PLN that
  // the factory sets.
  const ABROAD = {
    operationAmountOperationOriginal: '10.00',
    operationCurrencyOriginal: 'EUR',
    operationAmountFeeOriginal: '0.50',
    operationExchangeRate: '4.3000',
  };

  // The usual total is 43.00 + 1.10 = 44.10. Paid abroad it stays 43.00 and the fee shows as 0.50
  // EUR, but with PLN as the original currency the payment isn't foreign and 44.10 returns. The
  // request rows change their sign between forAcceptance and sent. An empty fee is read as 0.00,
  // while '?' blanks both texts, and a zero amount has no minus.
  test.each<[string, string, More, string, string]>([
    ['outgoingTransferAny', 'sent', {}, '-44.10 PLN', '1.10 PLN'],
    ['outgoingTransferRozozedo', 'sent', ABROAD, '-43.00 PLN', '0.50 EUR'],
    [
      'outgoingTransferRozozedo',
      'sent',
      { ...ABROAD, operationCurrencyOriginal: 'PLN' },
      '-44.10 PLN',
      '1.10 PLN',
    ],
    ['incomingTransferFromTwirloDotPay', 'sent', {}, '43.00 PLN', '1.10 PLN'],
    ['returnMoneyAfterReject', 'sent', { operationAmountFee: null }, '43.00 PLN', '0.00 PLN'],
    ['outgoingTransferRequestWithApp', 'forAcceptance', {}, '44.10 PLN', '1.10 PLN'],
    ['outgoingTransferRequestWithApp', 'sent', {}, '-44.10 PLN', '1.10 PLN'],
    ['incomingTransferRequestWithApp', 'forAcceptance', {}, '-44.10 PLN', '1.10 PLN'],
    ['incomingTransferRequestWithApp', 'sent', {}, '44.10 PLN', '1.10 PLN'],
    ['incomingTransferRequestWithApp', 'sent', { operationAmountFee: '' }, '43.00 PLN', '0.00 PLN'],
    ['incomingTransferRequestWithApp', 'sent', { operationAmountFee: '?' }, '', ''],
    ['moneyRelease', 'sent', { operationAmountOperation: 0, operationAmountFee: 0 }, '0.00 PLN', '0.00 PLN'],
  ])('writes amount and fee of %s, %s', (type, status, more, amount, fee) => {
    expect(amountTexts(operation(type, status, more))).toEqual({ amount, fee });
  });

  // Covers a balance of 0 that still gets its row, a title that is trimmed, a phone number in
  // place of a missing name, and a receiver's name that gives way to MAKER. The row for ABROAD
  // also fixes the order of the optional rows.
  test.each<[string, More, string[]]>([
    ['loadUp', { operationAmountFinal: 0 }, ['sender: Brellum', 'balance_after: 0.00 PLN']],
    ['loadUp', { userPrivateSender: 'Jan', operationTitle: ' Hi ' }, ['sender: Jan', 'title: Hi']],
    ['outgoingTransferWithApp', { operationReceiverMobilePhone: '600' }, ['recipient: 600']],
    ['outgoingTransferInpost', { operationReceiverName: 'Jan' }, ['recipient: Brellum']],
    [
      'outgoingTransferRozozedo',
      { ...ABROAD, state_msg: 'Held' },
      [
        'recipient: my_card',
        'transaction_information Held',
        'currency_amount 10.00 EUR',
        'exchange_rate 4.3000 PLN',
      ],
    ],
  ])('tells of %s with %j', (type, more, rows) => {
    expect(
      informationRows(operation(type, 'sent', more)).map((row) => `${row.label} ${row.description}`),
    ).toEqual(rows);
  });

  test('calls a status that it does not know restored', () => {
    // 'expired' is in no row of STATUSES, so this reaches the default label.
    expect(statusOf(operation('loadUp', 'expired')).label).toBe('restored');
  });
});
