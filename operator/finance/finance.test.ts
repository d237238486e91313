/*
 * Tests cards, the loan, the purchase limit and the standard documents, mostly through the
 * operator's HTTP paths. The setup seeds a new state, logs in one of its two people as the actor
 * and the other as a stranger, and returns callers for both. Time comes from a clock that moves
 * when a test moves it, so the dates and amounts expected here depend on the seed and the starting
 * day.
 */
import { createOperator } from '../createOperator';
import { newState } from '../seed';
import { callerOf } from '../shared/callerOf';
import { DAY } from '../shared/clock';
import { balance, holder, sums, toCents } from '../shared/ledger';
import { planOf, total } from './credit';
import { buyOnLimit } from './purchaseLimit';

async function setUp(name: 'Anna' | 'Piotr') {
  // The clock reads this variable through a closure, so a later change by pass is seen by the
  // operator that was already created.
  let now = Date.parse('2026-03-09T12:00:00Z');
  const clock = { now: () => now };
  const state = newState(clock);
  const [anna, piotr] = state.accounts;
  const [account, stranger] = name === 'Anna' ? [anna, piotr] : [piotr, anna];
  const operator = createOperator({ state, clock });
  const { post, logIn } = callerOf(operator);
  // A path that contains /api/ is used as it is, and any other gets the wallet's prefix:
  // loans/info becomes /laravel-wallet/api/wallet/loans/info.
  const asking = (signature: string) => async (path: string, body?: object) =>
    (await post(path.includes('/api/') ? path : `/laravel-wallet/api/wallet/${path}`, body, signature)).body;
  const start = balance(state, holder(account), 'PLN');
  return {
    books: { state, clock },
    operator,
    account,
    ask: asking(await logIn(account.mobilePhone)),
    askAsOther: asking(await logIn(stranger.mobilePhone)),
    // Positive when money has left the wallet since the setup, and zero when it was not touched.
    spent: () => start - balance(state, holder(account), 'PLN'),
    pass: (days: number) => void (now += days * DAY),
  };
}

/**
 * The minus sign is dropped before adding, so rows that are written as outgoing amounts count by
 * their size.
 */
const sumOf = (rows: { kwota: string }[]) =>
  total(rows.map(({ kwota }) => ({ amount: toCents(kwota.replace('-', ''))! })));

test('a plan begins in the next month, and its last instalment takes the odd hundredths', () => {
  // 23:30 UTC on 31 October is already 1 November in Poland, so the next month is December. The
  // parts make 102.00 + 102.00 + 102.02 = 306.02, with the odd 0.02 in the last one.
  expect(planOf(300_00, 3, Date.parse('2026-10-31T23:30:00Z'))).toEqual([
    { due: '2026-12-10', amount: 102_00 },
    { due: '2027-01-10', amount: 102_00 },
    { due: '2027-02-10', amount: 102_02 },
  ]);
});

test("a loan adds up, is nobody else's, takes no more than is owed, and ends in a pause", async () => {
  const { ask, askAsOther, spent, pass, operator } = await setUp('Anna');
  const loanNow = async () => (await ask('loans/info')).data.loans[0];
  const loan = await loanNow();
  const repay = (amountOperation: string, as = ask) =>
    as('user-operations/send-transfer-to-loan-with-app', {
      loanId: loan.id,
      amountOperation,
      currency: 'PLN',
    });
  // Two views of one debt have to agree: the timetable adds up to the whole sum, and so do the
  // payments made plus what is still owed.
  expect(sumOf(loan.time_table)).toBe(toCents(loan.pay));
  expect(sumOf(loan.payment_history) + toCents(loan.saldo)!).toBe(toCents(loan.pay));
  expect((await operator.request(loan.agreement_url)).headers.get('Content-Type')).toBe('application/pdf');

  // The elements are awaited one after another. 2132.41 is one hundredth more than the debt of
  // 2132.40, and none of the three refusals may change that debt, or the balance checked next
  // would be off.
  expect([await repay('10', askAsOther), await repay('0'), await repay('2132.41')]).toMatchObject([
    { code: 1001 },
    { code: 900 },
    { code: 1093 },
  ]);
  await repay('300');
  expect(await loanNow()).toMatchObject({
    saldo: '1832.40',
    installment: '233.08',
    date_next_payment: '2026-04-10',
  });
  await repay('1832.40');
  // 300.00 + 1832.40 = 2132.40, so the wallet paid exactly the debt and nothing on top.
  expect([spent(), (await ask('loans/info')).data.status]).toEqual([2132_40, '2']);
  pass(31);
  expect(await ask('loans/info')).toMatchObject({ status: 'error' });
});

test('the limit is spent by purchases and freed by repayments, which settle the earliest month first', async () => {
  const { ask, books, account, spent } = await setUp('Piotr');
  const limitNow = async () => (await ask('loans/limit/info')).data;
  const buy = (amount: number) => buyOnLimit(books, account, { shop: 'Talvek', products: ['Bon'], amount });
  const left = toCents((await limitNow()).limit.limit_dostepny)!;
  // One hundredth over the limit is refused, and the purchase of exactly what is left then
  // succeeds, which shows that the refusal used up nothing.
  expect(() => buy(left + 1)).toThrow('1044');
  buy(left);
  const { limit, schedule } = await limitNow();
  // A purchase on the limit leaves the wallet alone, and the books of all holders together still
  // add up to zero.
  expect([limit.limit_dostepny, spent(), sums(books.state).PLN]).toEqual([0, 0, 0]);
  expect(sumOf(schedule)).toBe(toCents(limit.zakupy_kwota_do_splaty));

  await ask('user-operations/send-transfer-to-limit-with-app', {
    amountOperation: limit.zakupy_rata,
    currency: 'PLN',
  });
  const after = await limitNow();
  // Paying exactly one instalment removes the first row of the schedule and leaves the later rows
  // as they were.
  expect(after.schedule).toEqual(schedule.slice(1));
  expect(after.limit.limit_dostepny).toBeGreaterThan(0);
  expect(spent()).toBe(toCents(limit.zakupy_rata));
});

test("a card is its owner's alone, tells no code while frozen, and is removed for good", async () => {
  const { ask, askAsOther } = await setUp('Anna');
  const [{ id: cardId }] = (await ask('rozozedo/card/index')).data;
  // Gives the error code if there is one, then the data, then the status. An expected 'ok' below
  // therefore means an answer with neither code nor data.
  const card = async (name: string, body: object = {}, as = ask) => {
    const answer = await as(`rozozedo/${name}`, { cardId, ...body });
    return answer.code ?? answer.data ?? answer.status;
  };
  // The name stands beside the code in the comparison so that a failure tells which command let
  // the stranger in.
  for (const name of ['card/pin/show', 'card/update-epin', 'card/block', 'card/unblock', 'transaction/index'])
    expect([name, await card(name, { pin: '1111', reason: 'LOST' }, askAsOther)]).toEqual([name, 1001]);
  const [{ id: transactionId }] = (await card('transaction/index')).data;
  expect(await card('transaction/show', { transactionId }, askAsOther)).toBe(1001);

  // The order matters, as each answer depends on the calls before it. The card is frozen as lost,
  // refuses to show its code with 1076, is unfrozen and shows 0042 with its leading zeros. After
  // DESTROYED neither a new block nor an unblock is accepted.
  expect([
    await card('card/update-epin', { pin: '0042' }),
    await card('card/block', { reason: 'LOST' }),
    await card('card/epin/show'),
    await card('card/store-with-plan', { cardType: 'VIRTUAL', currencyCode: 'PLN' }),
    await card('card/unblock'),
    await card('card/epin/show'),
    await card('card/block', { reason: 'DESTROYED' }),
    await card('card/block', { reason: 'LOST' }),
    await card('card/unblock'),
  ]).toEqual(['ok', 'ok', 1076, 1027, 'ok', '0042', 'ok', 1076, 1076]);
});

test('a plastic card is activated once, by its own number', async () => {
  const { ask, askAsOther } = await setUp('Anna');
  // Relies on the seed listing Anna's virtual card before the plastic one.
  const [virtual, plastic] = (await ask('rozozedo/card/index')).data;
  const activate = async (card_number: string, as = ask) => {
    const answer = await as('/m-bank/api/cards/activate', { card_number });
    return answer.error ?? answer.status;
  };
  // An unknown number gets its own message while Anna still has a card to activate. Once the
  // plastic one is active, even its own number gets the answer that the stranger got first.
  expect([
    await activate(plastic.pan, askAsOther),
    await activate('9999000000000000'),
    await activate(virtual.pan),
    await activate(plastic.pan),
    await activate(plastic.pan),
  ]).toEqual([
    'User has only active cards',
    'Card not exist',
    'Card is already activated or locked',
    'ok',
    'User has only active cards',
  ]);
});

test.each(['umowa_pdf.php?type=6', 'forminf_pdf.php?type=6', 'dokumenty/pl/limit_regulamin.pdf'])(
  'the standard document %s is there',
  async (path) => {
    const operator = createOperator();
    // A request made directly to the app does not follow redirects, so the target is read from the
    // header and asked for separately.
    const address = (await operator.request(`/operator/credit/${path}`)).headers.get('Location');
    expect((await operator.request(address!)).status).toBe(200);
  },
);
