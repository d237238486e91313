/*
 * Plays organizer, payer and staff on the demo's moneyboxes, with a clock that moves only when a
 * test moves it. Requests go through the routes and staff decisions through press, and the outcome
 * is compared with the balances and bookings in the state. Every test starts from a new state, so
 * figures such as the shelter's 25 payments hold at the start of each.
 */
import { operatorAt } from '../../operatorAt';
import { DAY } from '../../shared/clock';
import { balance, book, holder, roomOf, sums } from '../../shared/ledger';
import { allMoneyboxes } from './records';

async function setUp() {
  const { time, state, operator, post, logIn } = operatorAt('2026-03-09T12:00:00Z');
  const [anna, piotr] = await Promise.all(
    state.accounts.slice(0, 2).map(async (account) => {
      const signature = await logIn(account.mobilePhone);
      // read makes its own GET request instead of going through post, so it has to send the login
      // itself.
      const headers = { Authorization: `Basic ${btoa(signature)}` };
      const ask = async (path: string, body?: object) => (await post(path, body, signature)).body;
      return {
        account,
        ask,
        money: () => balance(state, holder(account), 'PLN'),
        read: async (path: string | number) =>
          (await operator.request(`/moneybox/api/v2/wallet/moneyboxes/${path}`, { headers })).json(),
        act: (id: number, action: string, body?: object) =>
          ask(`/moneybox/api/v2/wallet/moneyboxes/${id}/${action}`, body),
        pay: (moneyboxId: number, amountOperation: string) =>
          ask('/laravel-wallet/api/wallet/user-operations/send-transfer-to-moneybox-with-app', {
            moneyboxId,
            amountOperation,
          }),
      };
    }),
  );
  // Finds a box by a word of its title, since only the bicycle one has a fixed number.
  const idOf = (word: string) => allMoneyboxes(state).find(({ title }) => title.includes(word))!.id;
  return {
    state,
    anna,
    piotr,
    idOf,
    shelter: idOf('budy'),
    press: (id: number, action: string) =>
      operator.request(`/operator/moneyboxes/${id}/${action}`, { method: 'POST' }),
    // The operator reads the same time object, so this moves its clock too.
    wait: (ms: number) => void (time.now += ms),
  };
}

test('a refused payment moves nothing', async () => {
  const { anna, piotr, idOf, shelter, wait } = await setUp();
  const before = [anna.money(), piotr.money()];
  const answers = [
    await anna.pay(shelter, '10'),
    await piotr.pay(idOf('Wigilia'), '10'),
    await piotr.pay(idOf('Książki'), '10'),
    await anna.pay(1, '7999'),
  ];
  // Lack of funds comes back as a plain answer without a code, so it stands apart from the list.
  // The 25 operations show that the attempt wasn't recorded.
  expect(await piotr.pay(shelter, '5000')).toEqual({ lackOfFunds: true });
  expect((await anna.read(shelter)).data.operations).toHaveLength(25);
  // Piotr organizes box 1, so paying into it now fails for want of a usable organizer, 1015.
  piotr.account.status = 'blocked';
  answers.push(await anna.pay(1, '10'));
  // Past the 30 days that box 1 runs. Piotr is still blocked, but the status is checked first, so
  // the code is 1013.
  wait(32 * DAY);
  answers.push(await anna.pay(1, '10'));
  expect(answers.map(({ code }) => code)).toEqual([1014, 1013, 1013, 1083, 1015, 1013]);
  expect([anna.money(), piotr.money()]).toEqual(before);
});

test("a private moneybox takes no more than its organizer's account holds; a public one keeps its own money", async () => {
  const { state, anna, piotr, idOf, shelter } = await setUp();
  // Leaves exactly 10.00 of room: 10.01 is refused and 10.00 fills the account.
  const amount = roomOf(state, anna.account) - 10_00;
  book(state, 0, { from: 'bank', to: holder(anna.account), amount, reason: 'test' });
  expect((await piotr.pay(idOf('Weekend'), '10.01')).code).toBe(1083);
  expect(await piotr.pay(idOf('Weekend'), '10')).toEqual({ sent: true });
  // Anna's account is full by now, yet this succeeds, because the money stays in the shelter's
  // purse.
  expect(await piotr.pay(shelter, '10')).toEqual({ sent: true });
  expect(anna.money()).toBe(8000_00);
});

test("the demo's withdrawal stands in the books and in Anna's history, on its day", async () => {
  const { state, anna, shelter } = await setUp();
  const [{ at, amount }] = allMoneyboxes(state).find(({ id }) => id === shelter)!.withdrawals;
  // Matching a list of one also proves that the purse has paid out only once.
  expect(state.bookings.filter(({ from }) => from === `moneybox:${shelter}`)).toMatchObject([
    { at, amount, to: holder(anna.account) },
  ]);
  const lines = state.operations.filter(({ owner }) => owner === anna.account.uuid);
  // The first line on or after the payout. The balance before it plus the amount must give its
  // own, which holds only if the history is in order of time.
  const place = lines.findIndex((line) => line.at >= at);
  expect(lines[place]).toMatchObject({
    type: 'incomingTransferMoneybox',
    balanceAfter: lines[place - 1].balanceAfter! + amount,
  });
  // The payout and the timber bought with it cancel out, so the 400.00 doesn't show in the
  // balance.
  expect(anna.money()).toBe(2450_84);
});

test('others see no payers and nothing that is not accepted, and can change nothing', async () => {
  const { anna, piotr, idOf, shelter } = await setUp();
  expect((await piotr.read(shelter)).data).toMatchObject({
    owner: false,
    operations: [],
    conversation: [],
    requests: [],
  });
  // Anna reads a real payment, so Piotr's attempt to thank for it can fail only because the box
  // isn't his.
  const [payment] = (await anna.read(shelter)).data.operations;
  // The garden box does wait for an answer, so there too it is ownership that stops Piotr.
  for (const answer of [
    await piotr.read(idOf('Książki')),
    await piotr.read(`${shelter}/operations`),
    await piotr.act(shelter, 'finish'),
    await piotr.act(shelter, 'withdrawal-money-request', { amount: 10 }),
    await piotr.act(idOf('Ogród'), 'answer-on-rejection', { message: '' }),
    await piotr.ask('/moneybox/api/wallet/likes/store', { user_operation_id: payment.id, content: '👍' }),
  ])
    expect(answer).toMatchObject({ status: 'error' });
});

test('a withdrawal blocks a second, waits for room in the account, and is paid once', async () => {
  const { state, anna, shelter, press } = await setUp();
  const ask = async (amount: number | string) =>
    (await anna.act(shelter, 'withdrawal-money-request', { amount })).code;
  const move = (from: string, to: string, amount: number) =>
    book(state, 0, { from, to, amount, reason: 'test' });
  const record = async () => (await anna.read(shelter)).data;
  const left = Number((await record()).amount_to_withdrawal);
  // Fills Anna's account until 100.00 of room is left.
  move('bank', holder(anna.account), roomOf(state, anna.account) - 100_00);

  // In turn: a grosz more than the box has, a grosz more than the account can take, a request that
  // fits and so has no code, and one more while that is pending.
  expect([await ask(left + 0.01), await ask(100.01), await ask(100), await ask(1)]).toEqual([
    1000,
    1001,
    undefined,
    1002,
  ]);
  // One grosz too much in the account leaves room for 99.99, so the request is accepted but not
  // paid. It still blocks another.
  move('bank', holder(anna.account), 1);
  await press(shelter, 'pay-out');
  expect([(await record()).requests[0].status, await ask(1)]).toEqual(['accepted', 1002]);

  // 7900.01 - 500.01 = 7400.00, and the payout makes it 7500.00. A second payout would have made
  // it 7600.00.
  move(holder(anna.account), 'bank', 500_01);
  await press(shelter, 'pay-out');
  await press(shelter, 'pay-out');
  expect(anna.money()).toBe(7500_00);
  // The new request comes first, and the empty object stands for the demo's older one.
  expect(await record()).toMatchObject({
    amount_to_withdrawal: (left - 100).toFixed(2),
    requests: [{ status: 'dispatched', amount: '100.00' }, {}],
  });
  expect(sums(state).PLN).toBe(0);
});
