/*
 * Tests the operator from outside, through its routes, and looks into the state for what the
 * answers don't show. `setUp` gives each test a clock, a state and an operator of its own, so
 * money moved in one can't upset the balances that another expects. Most tests log in for a
 * signature, hand it to `post` and compare the outcome. Balances are whole hundredths of a złoty,
 * while requests name amounts in złoty. Time stands still unless a test changes `clock.time`.
 */
import { createOperator } from './createOperator';
import { newState } from './seed';
import { callerOf, KEY } from './shared/callerOf';
import { balance, holder, sums } from './shared/ledger';
import { OPERATION_TYPES } from './shared/operationTypes';

const MAIN = '/laravel-wallet/api';
const START = Date.UTC(2026, 2, 9, 11);

function setUp() {
  const clock = { time: START, now: () => clock.time };
  const state = newState(clock);
  const operator = createOperator({ clock, state });
  const { post, logIn } = callerOf(operator);
  // Relies on the order of the seed: Anna's account comes first and Piotr's second. `money`
  // without an argument means Anna's.
  const [anna, piotr] = state.accounts;
  const money = (account = anna) => balance(state, holder(account), 'PLN');
  return { clock, state, operator, post, logIn, anna, piotr, money, sums: () => sums(state) };
}

const ANNA = '48600100200';
const PIOTR = '48600100300';

test('the demo accounts begin with their balances and a history that agrees with them', () => {
  const { state, anna, piotr, money, sums } = setUp();
  // These are 2450.84 and 812.30 PLN; the tests below count from the first of them.
  expect([money(anna), money(piotr)]).toEqual([245084, 81230]);
  // What one holder gains another loses, so the balances of all holders add up to zero in each
  // currency.
  expect(sums()).toEqual({ PLN: 0, EUR: 0 });
  for (const account of [anna, piotr]) {
    const lines = state.operations.filter(({ owner }) => owner === account.uuid);
    expect(lines.length).toBeGreaterThan(300);
    expect(Math.min(...lines.map((line) => line.balanceAfter!))).toBeGreaterThanOrEqual(0);
    // Operations are kept oldest first, so the last PLN line must end on the balance that the
    // ledger gives.
    expect(lines.filter(({ currency }) => currency === 'PLN').at(-1)!.balanceAfter).toBe(money(account));
    // The demo history has to show each type of operation. A type added to `OPERATION_TYPES` fails
    // here until the seed contains it for both users.
    expect([...new Set(lines.map(({ type }) => type))].sort()).toEqual(Object.keys(OPERATION_TYPES).sort());
  }
});

test('the books balance over any mixture of transfers, and nobody pays more than they have', async () => {
  const { state, post, logIn, money, anna, piotr, sums } = setUp();
  const [first, second] = [await logIn(ANNA), await logIn(PIOTR)];
  let seed = 7;
  // A fixed seed makes each run repeat the same transfers. The first call gives 7 * 48271 =
  // 337897, which is odd, so Anna pays first. The products stay far below 2^53 and are therefore
  // exact.
  const random = (most: number) => (seed = (seed * 48271) % 2147483647) % most;
  let refused = 0;
  for (let turn = 0; turn < 60; turn++) {
    const [sender, from, to] = random(2) ? [first, anna, piotr] : [second, piotr, anna];
    const amount = 1 + random(90000);
    // About one transfer in three adds a twentieth of the amount: 1000 gives 50. Amounts below 10
    // round to zero, and then the foundation's fields are left out of the request.
    const donation = random(3) ? 0 : Math.round(amount / 20);
    const before = money(from);
    const isToBank = random(3) === 0;
    const { body } = await post(
      `${MAIN}/wallet/user-operations/send-transfer-${isToBank ? 'any-with-sms' : 'to-user-with-app'}`,
      {
        ...(isToBank ? { accountNumber: '61109010140000071219812874' } : { mobilePhone: to.mobilePhone }),
        amountOperation: amount / 100,
        currency: 'PLN',
        title: 'Test',
        ...(donation && { foundationId: 1, foundationAmount: (donation / 100).toFixed(2) }),
      },
      sender,
    );
    // The donation must be covered together with the amount, and a balance of exactly their sum is
    // enough.
    const isCovered = before >= amount + donation;
    // This code ends the run before the checks of the turn. The two expectations after the loop
    // make sure that enough had happened by then.
    if (body.code === 1094) break;
    expect(body).toEqual(isCovered ? { sent: true } : { lackOfFunds: true });
    // A refused transfer takes nothing at all, not even a donation that the balance would have
    // covered by itself.
    expect(money(from)).toBe(isCovered ? before - amount - donation : before);
    expect(sums()).toEqual({ PLN: 0, EUR: 0 });
    refused += Number(!isCovered);
  }
  // Without a refusal the run would have proved nothing about payers who lack the money.
  expect(refused).toBeGreaterThan(0);
  expect(state.operations.filter(({ title }) => title === 'Test').length).toBeGreaterThan(10);
});

test('a token works until its logout, and for its own user only', async () => {
  const { post, logIn, piotr } = setUp();
  const anna = await logIn(ANNA);
  const show = (signature: string) => post(`${MAIN}/wallet/users/show`, {}, signature);
  expect((await show(anna)).body.data.first_name).toBe('Anna');
  // Anna's valid token under Piotr's uuid: both halves of a signature have to belong together.
  expect((await show(`${piotr.uuid}:${anna.split(':')[1]}`)).status).toBe(401);
  expect((await show(KEY)).status).toBe(401);
  await post(`${MAIN}/wallet/users/logout`, {}, anna);
  expect((await show(anna)).status).toBe(401);
});

test('a phone shows the pushes of its latest user alone', async () => {
  const { post, logIn, anna, piotr } = setUp();
  // Both users register the same phone, one after the other. Piotr's turn must take it away from
  // Anna, or her pushes would appear on a phone that he now uses.
  for (const number of [ANNA, PIOTR])
    await post(
      '/wallet/api/wallet/user/fcmtoken/set-if-different',
      { fcmToken: 'phone' },
      await logIn(number),
    );
  expect([anna.pushToken, piotr.pushToken]).toEqual([undefined, 'phone']);
});

test('a wrong body is refused by the name of its field', async () => {
  const { post, logIn, money } = setUp();
  const anna = await logIn(ANNA);
  const right = { amountOperation: 5, currency: 'PLN', title: 'Lody', mobilePhone: PIOTR };
  const path = `${MAIN}/wallet/user-operations/send-transfer-to-user-with-app`;
  // Each pair spoils one field of a request that is otherwise right. 0.1 + 0.2 is
  // 0.30000000000000004, which is no whole number of hundredths, and `undefined` drops the field
  // from the JSON.
  for (const [field, value] of [
    ['amountOperation', 0.1 + 0.2],
    ['amountOperation', -5],
    ['amountOperation', '5 PLN'],
    ['title', ''],
    ['mobilePhone', undefined],
    ['foundationAmount', 'NaN'],
  ] as const) {
    const { status, body } = await post(path, { ...right, [field]: value }, anna);
    expect([status, body.status, body.data.field]).toEqual([400, 'error', field]);
  }
  // None of the refused bodies may have moved money.
  expect(money()).toBe(245084);
});

test('an order with a number is paid once, while two equal transfers are two transfers', async () => {
  const { post, logIn, money } = setUp();
  const anna = await logIn(ANNA);
  const order = { operation_uuid: 'stolik-4', amount_operation: '45.50', title: 'Stolik 4' };
  const payOrder = () => post(`${MAIN}/wallet/users-operations/dovrin/pay-for-order`, order, anna);
  // Both requests are sent before either is answered, so the second must be refused even when it
  // arrives while the first is being handled. 45.50 is taken once, as 4550.
  expect((await Promise.all([payOrder(), payOrder()])).map(({ status }) => status)).toEqual([200, 400]);
  expect(money()).toBe(245084 - 4550);

  const transfer = { amountOperation: 10, title: 'Lody', mobilePhone: PIOTR };
  for (let times = 0; times < 2; times++)
    await post(`${MAIN}/wallet/user-operations/send-transfer-to-user-with-app`, transfer, anna);
  // Transfers carry no number of their own, so two equal ones are both meant: twice 10.00 makes
  // 2000.
  expect(money()).toBe(245084 - 4550 - 2000);
});

test('a top-up counts once, however often its page answers, and a refused one never', async () => {
  const { operator, post, logIn, money } = setUp();
  const anna = await logIn(ANNA);
  // The first answer decides and later ones change nothing. "sent" brings 2000 once, though
  // repeated and then followed by "rejected"; after "rejected" a late "sent" brings nothing.
  for (const [answers, gain, status] of [
    [['sent', 'sent', 'rejected'], 2000, 'sent'],
    [['rejected', 'sent'], 0, 'rejected'],
  ] as const) {
    const before = money();
    const { body } = await post('/dotpay/api/create-payment-link', { amount: '20' }, anna);
    for (const answer of answers)
      await operator.request(body.payment_link, { method: 'POST', body: new URLSearchParams({ answer }) });
    expect(money() - before).toBe(gain);
    const path = `/dotpay/api/operations/get-status/${body.user_operation_uuid}`;
    expect((await post(path, {}, anna)).body.user_operation_status).toBe(status);
  }
});

test('what no longer fits into the wallet is refused when it is paid', async () => {
  const { operator, post, logIn, money } = setUp();
  const anna = await logIn(ANNA);
  const links = [];
  // Both links are made before either is paid, while each amount alone would still fit into the
  // wallet.
  for (const amount of ['5000', '5000'])
    links.push((await post('/dotpay/api/create-payment-link', { amount }, anna)).body.payment_link);
  for (const link of links)
    await operator.request(link, { method: 'POST', body: new URLSearchParams({ answer: 'sent' }) });
  // The first payment makes 7450.84 and the second would make 12450.84, so the limit has to be
  // tested again at the time of payment.
  expect(money()).toBe(245084 + 500000);
});

test("PayPal's service, which knows no login, tells nobody what a wallet holds", async () => {
  const { post, anna, piotr } = setUp();
  const ask = async (user_uuid: string, amount: string) => {
    const path = '/paypal/api/paypal/orders/create-payment-link-load-up';
    const { body } = await post(path, { user_uuid, amount }, 'stand-in-paypal:stand-in-secret');
    return [body.status, body.paypalError];
  };
  // With 9000 more Anna would hold 11450.84 and Piotr 9812.30. If a limit between the two changed
  // the answer, it would give away who has more, so both must get the same.
  for (const amount of ['6000', '9000'])
    expect(await ask(anna.uuid, amount)).toEqual(await ask(piotr.uuid, amount));
});

test.each(['blocked', 'inactive'])('no money goes to the account number of a %s user', async (status) => {
  const { state, post, logIn, money } = setUp();
  // The seed must hold an account of each of these statuses, or the test stops here.
  const { accountNumber } = state.accounts.find((account) => account.status === status)!;
  const path = `${MAIN}/wallet/user-operations/send-transfer-any-with-sms`;
  const { body } = await post(path, { accountNumber, amountOperation: 5, title: 'Lody' }, await logIn(ANNA));
  expect([body.status, money()]).toEqual(['error', 245084]);
});

test('a newcomer registers by the code from the SMS; wrong PINs lock the account for a while', async () => {
  const { clock, state, post } = setUp();
  const begin = async () => {
    const { data } = (await post(`${MAIN}/users/check-by-phone`, { mobilePhone: '48700800900' })).body;
    return { status: data.status, login: { user_uuid: data.uuid, unique_token: data.unique_token } };
  };
  const { status, login } = await begin();
  expect(status).toBe('registration');
  expect((await post(`${MAIN}/users/check-code`, { ...login, code: 'none' })).status).toBe(400);
  // The newest message comes first, and its text begins with the four digits of the code.
  const code = state.sms[0].text.slice(0, 4);
  const checkCode = () => post(`${MAIN}/users/check-code`, { ...login, code });
  // The first answer may have been lost.
  await checkCode();
  const { token } = (await checkCode()).body.data;
  const store = (pin: string) =>
    post(`${MAIN}/wallet/users/pin/store`, { ...login, pin }, `${login.user_uuid}:${token}`);
  // A PIN of one repeated digit is turned away, but the registration stays open: the same
  // signature stores another PIN below.
  expect((await store('1111')).body.code).toBe(1008);
  // Made-up codes may happen to have the same digits.
  const countPin = () => JSON.stringify(state).split('"2580"').length;
  // Splitting at the quoted PIN gives one piece more than it has occurrences. If storing the PIN
  // left it readable in the state, the count would rise.
  const before = countPin();
  expect((await store('2580')).body.status).toBe('ok');
  expect(countPin()).toBe(before);

  // A new attempt for the same number now finds an active account, and its `unique_token` goes
  // with the logins below.
  const next = await begin();
  expect(next.status).toBe('active');
  // Whoever has a PIN needs it, even with the phone in hand.
  expect((await checkCode()).status).toBe(400);
  expect((await post(`${MAIN}/users/send-new-verification-code`, next.login)).status).toBe(400);
  const enter = async (pin: string) => (await post(`${MAIN}/users/login`, { ...next.login, pin })).body;
  for (const count of [1, 2, 3, 4])
    expect(await enter('0000')).toMatchObject({ code: 1022, data: { count_enter_incorrect_pin: count } });
  // The fifth wrong PIN locks the account, and from then on even the right one gets the same code,
  // along with the minutes left.
  expect(await enter('0000')).toMatchObject({ code: 1025 });
  expect(await enter('2580')).toMatchObject({
    code: 1025,
    data: { user_account_will_be_unlocked_in_minutes: 15 },
  });
  // Exactly 15 minutes pass, so the lock must be over at that very moment and not just after it.
  clock.time += 15 * 60_000;
  expect(await enter('2580')).toMatchObject({ status: 'ok', data: { token: expect.any(String) } });
});

test('pages of a list fit together when new lines come in between', async () => {
  const { post, logIn } = setUp();
  const anna = await logIn(ANNA);
  const search = { subject: 'all', phrase: '', dateFrom: '1970-01-01', dateTo: '2030-01-01', time_zone: 60 };
  const seen: number[] = [];
  let next: string | null = `${MAIN}/wallet/user-operations/search?limit=50`;
  // Follows the address of the next page until there is none. The search itself is sent again with
  // each page.
  while (next) {
    const { data }: { data: any } = (await post(next, search, anna)).body;
    seen.push(...data.data.map(({ operationId }: { operationId: number }) => operationId));
    next = data.next_page_url;
    // A new line at the top after each page would push the last line of that page into the next
    // one if pages were counted by offset, and its id would be seen twice.
    const transfer = { amountOperation: 1, title: 'Nowy', mobilePhone: PIOTR };
    await post(`${MAIN}/wallet/user-operations/send-transfer-to-user-with-app`, transfer, anna);
  }
  // With 50 lines to a page this takes at least seven pages, so the new lines get many chances to
  // disturb the order.
  expect(seen.length).toBeGreaterThan(300);
  expect(new Set(seen).size).toBe(seen.length);
});

test('what users write is text on the page of the operator', async () => {
  const { operator, post, logIn } = setUp();
  const anna = await logIn(ANNA);
  // The title of an open request appears on the operator's page, so markup in it has to arrive
  // there escaped.
  const request = { amountOperation: 5, title: '<img src=x onerror=alert(1)>', mobilePhone: PIOTR };
  await post(`${MAIN}/wallet/user-operations/send-transfer-request-to-user-with-app`, request, anna);
  const page = await (await operator.request('/operator/')).text();
  expect(page).toContain('&lt;img src=x');
  expect(page).not.toContain('<img');
});

test.each(['/operator/', '/operator/lockers'])('%s runs no script but its own', async (path) => {
  const answer = await setUp().operator.request(path);
  const policy = answer.headers.get('Content-Security-Policy') ?? '';
  // The nonce in the header and the one in the script tag must agree within the same answer, or
  // the browser won't run the page's script.
  const [, nonce] = /script-src 'nonce-([^']+)'/.exec(policy)!;
  expect(await answer.text()).toContain(`<script nonce="${nonce}">`);
  expect(policy).toContain("frame-ancestors 'self'");
});

test.each([
  ['an app', undefined, 303],
  ['its own page', 'http://192.168.1.5:8080', 303],
  ['its own page behind https', 'https://192.168.1.5:8080', 303],
  ['its own page behind a proxy that asks for another host', 'http://wallet.example', 303],
  ['another port', 'http://192.168.1.5:3000', 403],
  ['another site', 'https://evil.example', 403],
  ['a page that hides its origin', 'null', 403],
])('the buttons of the operator, pressed by %s', async (_who, origin, status) => {
  // Set before `setUp`, so that the operator is created with this public address. Besides it, the
  // host and port of the request itself are accepted, under http or https.
  const env = { ...process.env, ZELVORA_ADDRESS: 'http://wallet.example/' };
  const replaced = jest.replaceProperty(process, 'env', env);
  const { operator, state } = setUp();
  const zofia = state.accounts.find(({ firstName }) => firstName === 'Zofia')!;
  const answer = await operator.request(`http://192.168.1.5:8080/operator/accounts/${zofia.uuid}/verify`, {
    method: 'POST',
    headers: origin ? { Origin: origin } : {},
  });
  // Put back before the expectation, since a failed one would otherwise leave the changed
  // environment to later tests.
  replaced.restore();
  // The status of the answer isn't enough: a refused press must also leave Zofia's account as it
  // was.
  expect([answer.status, zofia.status]).toEqual([status, status === 403 ? 'active' : 'verified']);
});

test('the contact form floods nobody with mails, and takes none of those that the address needs', async () => {
  const { operator, state, post, logIn } = setUp();
  const write = () =>
    operator.request('/operator/formularz-zgloszenia', {
      method: 'POST',
      body: new URLSearchParams({ email: 'ola@example.com', message: 'Hello' }),
    });
  const answers = [];
  for (let times = 0; times < 9; times++) answers.push((await write()).status);
  // Nine tries leave five mails, and the last try is told that it was too many.
  expect([answers.at(0), answers.at(-1), state.mails.length]).toEqual([200, 429, 5]);
  // The form has used up its share for this address, yet the mail that confirms a change of email
  // must still go out to it.
  const change = await post(
    `${MAIN}/wallet/users/email-change`,
    { email: 'ola@example.com' },
    await logIn(ANNA),
  );
  expect(change.body).toEqual({ status: 'ok' });
});

test('each user has consents of their own', async () => {
  const { post, logIn, anna, piotr } = setUp();
  const taken = { agreements: [{ name: 'general', value: 0 }] };
  await post(`${MAIN}/wallet/agreements/set-agreement`, taken, await logIn(ANNA));
  // If the accounts shared one object of consents, Anna's refusal would show up as Piotr's too.
  expect([anna, piotr].map(({ agreements }) => agreements.general)).toEqual([false, true]);
});
