/*
 * Holds the finance rules to tables of cases: a row gives the input and the expected result, and
 * fills in the test's name. The rules for cards and loans are called directly with small made-up
 * objects. The two loaders run against a prepared status and body instead. Rules about dates get
 * their "today" or "now" as an argument, so the results don't depend on the day of the run.
 */
import { answerAll } from '#/test/answers';
import { type CardStatus, canOrder, groupedNumber, type PaymentCard, placeOf } from './cards/card';
import { loadCards } from './cards/requests';
import { loadCompanies } from './loan-by-link/requests';
import type { LoanInfo, LoanRecord } from './loans/requests';
import { canRepay, howManyDaysLeftHandler, paidFraction, scheduleDueDate, situationOf } from './loans/rules';

describe('cards', () => {
  // The position in the list becomes the id, so three statuses give cards 0, 1 and 2. The cast
  // leaves out the other fields, so a rule under test may read id and status alone.
  const cards = (...statuses: CardStatus[]) => statuses.map((status, id) => ({ id, status }) as PaymentCard);

  // One card that still counts is enough to refuse: DESTROYED alone doesn't hold an order back,
  // but LOST beside it does.
  test.each<[CardStatus[], boolean]>([
    [[], true],
    [['DO_NOT_HONOR', 'STOLEN', 'DESTROYED'], true],
    [['DESTROYED', 'LOST'], false],
    [['INACTIVE'], false],
    [['ACTIVE'], false],
  ])('beside %j another can be ordered: %j', (statuses, can) =>
    expect(canOrder(cards(...statuses))).toBe(can),
  );

  // A masked last group gets four stars however few digits it has: nine digits make groups of 4, 4
  // and 1, and read "9999 **** ****".
  test.each([
    ['9999104277310058', false, '9999 **** **** ****'],
    ['9999104277310058', true, '9999 1042 7731 0058'],
    ['999910427', false, '9999 **** ****'],
    ['', true, ''],
  ])('%j, shown: %j, reads %j', (pan, isShown, text) => expect(groupedNumber(pan, isShown)).toBe(text));

  // The id is looked for first, and the old index serves only when the id is gone. Index 3 in a
  // list of three comes down to 2.
  test.each([
    ['follows its card', { id: 0, index: 2 }, 0],
    ['stays when the card is gone', { id: 9, index: 1 }, 1],
    ['keeps within the list', { id: 9, index: 3 }, 2],
  ])('after a reload the place %s', (_, chosen, place) =>
    expect(placeOf(cards('ACTIVE', 'LOST', 'ACTIVE'), chosen)).toBe(place),
  );

  // An empty list says that there is nothing to hold, undefined that the answer is of no use. Null
  // data counts as empty only with a 200 and no error status, and an error status spoils even a
  // proper empty list.
  test.each([
    [200, '{"data":null}', []],
    [200, '<html>', undefined],
    [500, '{"data":null}', undefined],
    [200, '{"status":"error","data":null}', undefined],
    [200, '{"status":"error","data":[]}', undefined],
  ])('the answer %d %s holds the cards or companies %j', async (status, body, held) => {
    answerAll(status, body);
    for (const load of [loadCards, loadCompanies]) expect(await load()).toEqual(held);
  });
});

describe('the loan', () => {
  // Without a loan argument the list of loans is empty, which is a case of its own below. The
  // limit is absent unless asked for.
  const info = (status: string, loan?: string, limit_exists = false): LoanInfo => ({
    data: {
      status,
      customer_id: 1,
      loans: loan ? [{ status_id: loan } as LoanRecord] : [],
      limit_deatils: { limit_exists },
    },
  });

  test.each([
    [info('1', '2'), 'active'],
    [info('1', '2', true), 'noLoanOffer'],
    [info('1'), 'veryfing'],
    [info('1', '-1'), 'rejected'],
    [info('1', '3'), undefined],
    [info('2', '2'), 'nextRequest'],
    [info('0', '2'), 'waiting'],
    [{ ...info('1', '2'), status: 'error' }, 'noOffer'],
  ])('%j shows %j', (answer, situation) => expect(situationOf(answer)).toBe(situation));

  // The share is paid / (paid + left): 200 + 200 paid with 600 left is 400 / 1000 = 0.4. Payments
  // come as negative texts, and an empty one counts as nothing. 0.70 / 0.80 = 0.875 is cut down to
  // 0.87. With nothing paid and nothing left there is no share to tell.
  test.each([
    [600, ['-200', '-200.00'], 0.4],
    ['0.10', ['-0.70'], 0.87],
    [600, ['-400', ''], 0.4],
    ['600', [], 0],
    ['0', ['-5'], 1],
    ['0', [], undefined],
    [600, null, undefined],
    [null, ['-5'], undefined],
  ])('with %j left after %j, %j is paid', (saldo, payments, fraction) => {
    const payment_history = payments?.map((kwota) => ({ kwota, data_transakcji: '' })) ?? null;
    expect(paidFraction({ saldo, payment_history })).toBe(fraction);
  });

  // A day that the target month lacks moves to the first of the month after: 31 January plus one
  // month gives 1 March. Noon without a zone is local time, which keeps the date the same wherever
  // the test runs.
  test.each([
    ['2026-05-15', 1, '2026-06-15'],
    ['2026-01-31', 1, '2026-03-01'],
    ['2026-05-30', 1, '2026-06-30'],
    ['2026-03-31', 2, '2026-05-31'],
    ['2026-11-02', 2, '2027-01-02'],
    ['2026-05-15', 0, '--'],
  ])('from %s instalment %d is due on %s', (today, number, due) =>
    expect(scheduleDueDate(number, new Date(`${today}T12:00:00`))).toBe(due),
  );

  // From noon on 9 March to midnight on 11 March is a day and a half, which counts as 2.
  test.each([
    ['2026-03-11T00:00:00Z', 2],
    ['2026-03-10T12:00:00Z', 1],
    ['2026-03-07T12:00:00Z', -2],
    ['', undefined],
  ])('%j is %j days away', (date, days) =>
    expect(howManyDaysLeftHandler(date, Date.parse('2026-03-09T12:00:00Z'))).toBe(days),
  );

  // Each row changes one field of a form that is otherwise complete. The whole balance may be
  // sent, but not 0.01 more, and an unknown balance allows nothing.
  test.each([
    [{ amount: '100' }, '100.00', true],
    [{ amount: '100.01' }, '100.00', false],
    [{ amount: '0' }, '100.00', false],
    [{ title: ' ' }, '100.00', false],
    [{}, undefined, false],
  ])('%j can be sent from %j: %j', (form, balance, can) =>
    expect(canRepay({ amount: '5', recipient: 'Brellum', title: 'Rata', ...form }, balance)).toBe(can),
  );
});
