/*
 * Drives a whole operator through its HTTP calls and checks changes of phone, mail address and
 * PIN, then limits, plans and own categories. Each test builds its own operator with setUp, so
 * nothing carries over from one to the next. Requests go through functions bound to one session,
 * and the tests compare the answers' codes. What an answer doesn't show, such as a code that was
 * sent, is read straight from the operator's state. Time stands still until a test moves it with
 * wait.
 */
import { operatorAt } from '../operatorAt';
import { DAY, MINUTE } from '../shared/clock';

async function setUp() {
  const { time, state, anna, piotr, post, logIn } = operatorAt('2026-03-09T12:00:00Z');
  // Binds a session's signature first, so that the tests name just the path and the body. Anna
  // logs in twice, which gives her two separate sessions.
  const as =
    (signature: string) =>
    async (path: string, body?: object, service = 'laravel-wallet') =>
      (await post(`/${service}/api/wallet${path}`, body, signature)).body;
  return {
    state,
    anna,
    piotr,
    ask: as(await logIn(anna.mobilePhone)),
    askElsewhere: as(await logIn(anna.mobilePhone)),
    askAsPiotr: as(await logIn(piotr.mobilePhone)),
    // The void drops the sum, so that nothing comes back to a caller.
    wait: (ms: number) => void (time.now += ms),
  };
}

const OK = { status: 'ok' };

// In each row: the word in the path, the field of the body, the account's property, the list in
// the state that receives the message, a new value, and one that was never asked for. As const
// keeps them literal, so that they can index the account and the state.
describe.each([
  ['phone', 'mobile_phone', 'mobilePhone', 'sms', '48600700800', '48600700900'],
  ['email', 'email', 'email', 'mails', 'ania@example.com', 'obca@example.com'],
] as const)('a change of the %s', (kind, name, own, box, wanted, other) => {
  async function begin() {
    const given = await setUp();
    const path = `/users/${kind}-change`;
    // Piotr's own value is taken, so it is refused before the free one is asked for.
    expect(await given.ask(path, { [name]: given.piotr[own] })).toMatchObject({ code: 1062 });
    await given.ask(path, { [name]: wanted });
    const [{ to, text }] = given.state[box];
    expect(to).toBe(wanted);
    const verify = (code: string, value: string = wanted) =>
      given.ask(`${path}/verify-code`, { [name]: value, code });
    return { ...given, code: text.slice(0, 4), verify };
  }

  test('needs the code that was sent there, and may be confirmed again', async () => {
    const { anna, code, verify } = await begin();
    // Neither a wrong code nor the right code with another address uses the code up: the same one
    // still succeeds below.
    expect(await verify('none')).toMatchObject({ code: 1000 });
    expect(await verify(code, other)).toMatchObject({ code: 1000 });
    expect([wanted, other]).not.toContain(anna[own]);
    // The elements are awaited from left to right, so the second confirmation reaches a change
    // that is already made.
    expect([await verify(code), await verify(code)]).toEqual([OK, OK]);
    expect(anna[own]).toBe(wanted);
  });

  test('is over after ten guesses, however many codes were asked for, or a quarter of an hour', async () => {
    // Two operators with separate states, so the guesses at one don't count against the other.
    const [guessed, late] = [await begin(), await begin()];
    for (let guess = 0; guess < 10; guess++) {
      // A new code is asked for after five wrong guesses. If that restarted the count, only five
      // would stand at the end and the last attempt would pass.
      if (guess === 5) await guessed.ask(`/users/${kind}-change`, { [name]: wanted });
      expect(await guessed.verify('none')).toMatchObject({ code: 1000 });
    }
    // The eleventh attempt brings a code that was really sent, and is still refused.
    expect(await guessed.verify(guessed.state[box][0].text.slice(0, 4))).toMatchObject({ code: 1029 });
    // Exactly fifteen minutes, so the end of the period is already too late.
    late.wait(15 * MINUTE);
    expect(await late.verify(late.code)).toMatchObject({ code: 1000 });
  });
});

test('a new PIN ends the other sessions, and guessing the old one locks the account', async () => {
  const { ask, askElsewhere } = await setUp();
  const change = (old_pin: string, new_pin: string) => ask('/users/pin/update', { old_pin, new_pin });
  // The old PIN is right here, as the next call shows, so it is the new one that is refused.
  expect(await change('1234', '4321')).toMatchObject({ code: 1008 });
  expect(await change('1234', '0852')).toEqual(OK);
  expect(await askElsewhere('/users/show')).toMatchObject({ code: 401 });
  // The change above has made 1234 the wrong old PIN. Four guesses get 1039 and the fifth gets
  // 1025. An answer other than 401 also shows that the session which made the change lives on.
  for (let guess = 0; guess < 4; guess++) expect(await change('1234', '7310')).toMatchObject({ code: 1039 });
  expect(await change('1234', '7310')).toMatchObject({ code: 1025 });
});

test("a limit refuses its owner's transfers only, to the hundredth, until the next day", async () => {
  const { anna, piotr, ask, askAsPiotr, wait } = await setUp();
  const send = (by: typeof ask, { mobilePhone }: typeof anna, amountOperation: number) =>
    by('/user-operations/send-transfer-to-user-with-app', { mobilePhone, title: 'Lody', amountOperation });
  wait(DAY);
  await ask('/user-operations/limits/update', { limitType: 'daily', limitAmount: '50' });
  // The refused 50.01 uses up nothing, since exactly 50 still passes. After that even 1 is too
  // much, as 50 + 1 exceeds 50.
  expect(await send(ask, piotr, 50.01)).toMatchObject({ code: 1094 });
  expect(await send(ask, piotr, 50)).toEqual({ sent: true });
  expect(await send(ask, piotr, 1)).toMatchObject({ code: 1094 });
  // Anna's limit is spent by now, yet she can still receive, and Piotr may send more than her 50.
  expect(await send(askAsPiotr, anna, 60)).toEqual({ sent: true });
  wait(DAY);
  expect(await send(ask, piotr, 50)).toEqual({ sent: true });
});

test('a plan is not sold again while it runs, and ends with its period', async () => {
  const { ask, wait } = await setUp();
  const buy = () => ask('/user-operations/send-transfer-buying-plan', { planId: 3 });
  const current = async () => (await ask('/users/show')).data.current_plan.name;
  expect(await ask('/plans/back-on-free', { planId: 3 })).toMatchObject({ status: 'error' });
  expect(await buy()).toEqual(OK);
  // One day before the end the plan still counts as running. The refused purchase doesn't prolong
  // it: it ends 30 days after the first one.
  wait(29 * DAY);
  expect(await buy()).toMatchObject({ code: 1074 });
  expect(await current()).toBe('Plan premium');
  wait(DAY);
  expect(await current()).toBe('Plan basic');
});

test("an own category is its owner's alone, and what they have put into it follows its name", async () => {
  const { state, anna, ask, askAsPiotr } = await setUp();
  const [sails] = (await ask('/categories/get', { type: 'user' }, 'wallet')).categories.entertainment;
  // Any operation of Anna's that has splits will do. The test relies on the seed holding one.
  const shopping = state.operations.find(({ owner, splits }) => owner === anna.uuid && splits)!;
  const split = { operationUuid: shopping.uuid, groupName: sails.group, categoryName: sails.name, amount: 1 };
  expect(await ask('/operation/category/add', split, 'wallet')).toEqual(OK);

  const renaming = { uuid: sails.uuid, newName: 'Kajaki' };
  expect(await askAsPiotr('/user/category/change', renaming, 'wallet')).toMatchObject({ code: 1001 });
  await ask('/user/category/change', renaming, 'wallet');
  // The split added above is the last one. It was stored under the old name, so this shows that
  // renaming reaches operations already made.
  expect(shopping.splits!.at(-1)!.category).toBe('Kajaki');
  // Asked without a type, the groups hold plain names. With the type "user" they hold objects with
  // a uuid, as used above.
  const offered = async (by: typeof ask) =>
    (await by('/categories/get', {}, 'wallet')).categories.entertainment;
  expect(await offered(ask)).toContain('Kajaki');
  expect(await offered(askAsPiotr)).not.toContain('Kajaki');
});
