import { operatorAt } from '../operatorAt';
import { DAY, HOUR, MINUTE } from '../shared/clock';

const MAIN = '/laravel-wallet/api';

function setUp() {
  const given = operatorAt('2026-03-09T12:00:00Z');
  const { state, post } = given;
  const begin = async (mobilePhone: string) => {
    const { body } = await post(`${MAIN}/users/check-by-phone`, { mobilePhone });
    return { ...body, login: { user_uuid: body.data?.uuid, unique_token: body.data?.unique_token } };
  };
  const check = async (login: object, code = state.sms[0].text.slice(0, 4)) =>
    (await post(`${MAIN}/users/check-code`, { ...login, code })).body;
  return { ...given, begin, check };
}

test("no patience guesses the code that was sent to somebody's number", async () => {
  const { time, state, begin, check } = setUp();
  let guesses = 0;
  const attack = async () => {
    const { code, login } = await begin('48700800900');
    for (let guess = 0; guess < 5; guess++) if ((await check(login, 'none')).code === 1203) guesses++;
    return code;
  };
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
  const { time, post, anna } = setUp();
  const enter = async (pin: string, deviceToken?: string) => {
    const { mobilePhone } = anna;
    const { data } = (await post(`${MAIN}/users/check-by-phone`, { mobilePhone, deviceToken })).body;
    const login = { user_uuid: data.uuid, unique_token: data.unique_token };
    return (await post(`${MAIN}/users/login`, { ...login, pin })).body;
  };
  expect(await enter('1234', 'her phone')).toMatchObject({ status: 'ok' });

  let guesses = 0;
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
