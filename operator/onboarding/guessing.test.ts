/*
 * Tries out how the limits on codes, messages and PINs hold when somebody keeps trying, and
 * whether the owner still gets in. Each test sets up an operator of its own at a fixed time and
 * moves `time.now` on by itself, so hours of waiting cost nothing. Its helpers go the way of the
 * app: a phone number first begins an attempt, whose uuid and token then have to come along with a
 * code or a PIN.
 */
import { operatorAt } from '../operatorAt';
import { DAY, HOUR, MINUTE } from '../shared/clock';

const MAIN = '/laravel-wallet/api';

function setUp() {
  const given = operatorAt('2026-03-09T12:00:00Z');
  const { state, post, anna } = given;
  const begin = async (mobilePhone: string, deviceToken?: string) => {
    const { body } = await post(`${MAIN}/users/check-by-phone`, { mobilePhone, deviceToken });
    // A refusal has no `data`, so `login` is then without values and a check that follows fails
    // for another reason than a wrong code.
    return { ...body, login: { user_uuid: body.data?.uuid, unique_token: body.data?.unique_token } };
  };
  // The newest message comes first, and its text starts with the code of four characters. The
  // default is read at the time of the call.
  const check = async (login: object, code = state.sms[0].text.slice(0, 4)) =>
    (await post(`${MAIN}/users/check-code`, { ...login, code })).body;
  /** Anna's PIN, as somebody types it on a device. */
  const enter = async (pin: string, deviceToken?: string) =>
    (await post(`${MAIN}/users/login`, { ...(await begin(anna.mobilePhone, deviceToken)).login, pin })).body;
  return { ...given, begin, check, enter };
}

test("no patience guesses the code that was sent to somebody's number", async () => {
  const { time, state, begin, check } = setUp();
  let guesses = 0;
  const attack = async () => {
    const { code, login } = await begin('48700800900');
    // 1203 is the answer to a wrong code, so guesses that were turned away for another reason
    // aren't counted.
    for (let guess = 0; guess < 5; guess++) if ((await check(login, 'none')).code === 1203) guesses++;
    return code;
  };
  // That makes 20 * 10 * 5 = 1000 tries, of which ten are judged as wrong codes, with two messages
  // sent.
  for (let hour = 0; hour < 20; hour++, time.now += HOUR)
    for (let times = 0; times < 10; times++) await attack();
  expect([guesses, state.sms.length]).toEqual([10, 2]);
  expect(await attack()).toBe(1029);

  // The owner has to wait, and can register then.
  time.now += DAY;
  expect(await check((await begin('48700800900')).login)).toMatchObject({ status: 'ok' });
});

test('nobody is flooded with messages', async () => {
  const { state, post, begin, anna } = setUp();
  const { login } = await begin('48700800900');
  // One code went out with `begin`, so with these nine rounds ten are asked for the first number
  // and nine for Anna's. Five each arrive.
  for (let times = 0; times < 9; times++) {
    await post(`${MAIN}/users/send-new-verification-code`, login);
    await post(`${MAIN}/users/recover`, { mobilePhone: anna.mobilePhone, reason: 'pin' });
  }
  expect(state.sms.map(({ to }) => to).sort()).toEqual([
    ...Array(5).fill(anna.mobilePhone),
    ...Array(5).fill('48700800900'),
  ]);
  expect((await post(`${MAIN}/users/send-new-verification-code`, login)).body.smsMessage).toBeTruthy();
});

test('guessing a PIN takes ever longer, and locks nobody out who has logged in before', async () => {
  const { time, enter } = setUp();
  expect(await enter('1234', 'her phone')).toMatchObject({ status: 'ok' });

  let guesses = 0;
  // The clock moves by the lock that the answer tells. Five guesses lead to each lock of 15, 30,
  // 60, 120, 240, 480, 960 and then 1440 minutes. The eighth one passes the end of the two days,
  // which makes 40 guesses.
  for (const end = time.now + 2 * DAY; time.now < end; ) {
    const { code, data } = await enter('0000', `made up ${guesses}`);
    guesses++;
    if (code === 1025) time.now += data.user_account_will_be_unlocked_in_minutes * MINUTE;
    if (guesses % 10 === 0) expect(await enter('1234', 'her phone')).toMatchObject({ status: 'ok' });
  }
  expect(guesses).toBeLessThan(50);

  // Whoever has found the phone is one of those who guess.
  for (let guess = 0; guess < 5; guess++) await enter('0000', 'her phone');
  expect(await enter('1234', 'her phone')).toMatchObject({ code: 1025 });
});

test('whoever knew the old PIN guesses the new one as a stranger, whatever devices they have made up', async () => {
  const { post, enter, anna } = setUp();
  // The clock stands still here, so a lock lasts through the whole round. A count of tries gives
  // four answers of 1022, as the fifth wrong PIN is answered with the lock.
  const guess = async () => {
    let guesses = 0;
    for (let device = 0; device < 12; device++)
      for (let times = 0; times < 5; times++)
        if ((await enter('0000', `made up ${device}`)).code === 1022) guesses++;
    return guesses;
  };
  // These log in with the right PIN, but an account keeps the counts of just its last five
  // devices, so making up more of them wins nothing.
  for (let device = 0; device < 12; device++) await enter('1234', `made up ${device}`);
  const { token } = (await enter('1234', 'her phone')).data;
  expect(await guess()).toBeLessThan(30);

  const pins = { old_pin: '1234', new_pin: '2580' };
  await post(`${MAIN}/wallet/users/pin/update`, pins, `${anna.uuid}:${token}`);
  // Her other phone types the new one.
  expect(await enter('2580', 'her old phone')).toMatchObject({ status: 'ok' });
  // The new PIN has made all these devices strangers, who share one count.
  expect(await guess()).toBeLessThan(5);
  for (const device of ['her phone', 'her old phone'])
    expect(await enter('2580', device)).toMatchObject({ status: 'ok' });
});

test("a stranger's wrong codes and messages don't hold up the owner, whose phone is known", async () => {
  const { begin, check, enter, anna } = setUp();
  await enter('1234', 'her phone');
  // Set directly, in place of a link that was confirmed, so that the account asks for codes.
  anna.isRecovering = true;
  // No device token, so this counts as a stranger.
  const { login } = await begin(anna.mobilePhone);
  for (let times = 0; times < 10; times++) await check(login, 'none');
  for (let times = 0; times < 9; times++) await begin(anna.mobilePhone);
  expect((await begin(anna.mobilePhone)).code).toBe(1029);
  expect(await check((await begin(anna.mobilePhone, 'her phone')).login)).toMatchObject({ status: 'ok' });
});
