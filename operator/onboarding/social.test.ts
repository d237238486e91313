/*
 * Walks social sign-in from a provider's token to a logged-in session, against one operator that
 * the three tests share. The token buys a `uuid`, a session token and a `unique_token`; the first
 * two, joined by a colon, sign the later calls, while the third goes into their bodies.
 */
import { createOperator } from '../createOperator';
import { callerOf } from '../shared/callerOf';

const WALLET = '/laravel-wallet/api';
const CHECK = `${WALLET}/auth/socialite/check-by-phone`;
const STORE = `${WALLET}/wallet/users/pin/store`;
const LOGIN = `${WALLET}/wallet/auth/socialite/login`;

const operator = createOperator();
const { post, atProvider } = callerOf(operator);

test("only a provider's token opens an account, and only its own", async () => {
  const lena = await atProvider('google', 'lena.vogel@example.com');
  const { uuid } = (await post(CHECK, lena)).body.data;
  const claim = (access_token: string) =>
    post(CHECK, { socialite_data: { ...lena.socialite_data, access_token } });
  expect((await claim('guessed')).status).toBe(401);
  const stranger = await atProvider('google', 'stranger@example.com');
  // Lena's details travel with the stranger's token, yet the account is the stranger's, because it
  // is looked up by the person kept for the token.
  expect((await claim(stranger.socialite_data.access_token)).body.data.uuid).not.toBe(uuid);
});

test('a social account registers with the empty PIN alone, and logs in signed', async () => {
  const { data } = (await post(CHECK, await atProvider('apple', 'new@example.com'))).body;
  const signed = `${data.uuid}:${data.token}`;
  const body = { user_uuid: data.uuid, unique_token: data.unique_token, pin: '' };
  // The signature is already valid here, but the login fails until the empty PIN has been stored.
  expect((await post(LOGIN, body, signed)).status).toBe(400);
  expect((await post(STORE, { ...body, pin: '2580' }, signed)).status).toBe(400);
  expect((await post(STORE, body, signed)).status).toBe(200);
  expect((await post(LOGIN, body)).status).toBe(401);
  expect((await post(LOGIN, body, signed)).status).toBe(200);
});

test('an account with a number gets no empty PIN, and no login without one', async () => {
  const { data } = (await post(`${WALLET}/users/check-by-phone`, { mobilePhone: '48700100900' })).body;
  const body = { user_uuid: data.uuid, unique_token: data.unique_token, pin: '' };
  // The page shows this number as "+48 700 100 900", so the pattern takes the first four digits
  // with a space behind them that follow it.
  const [, code] = /700\s100\s900[^]*?\b(\d{4}) /.exec(
    await (await operator.request('/operator/?content')).text(),
  )!;
  const signed = `${data.uuid}:${(await post(`${WALLET}/users/check-code`, { ...body, code })).body.data.token}`;
  expect((await post(STORE, body, signed)).body.data).toEqual({ field: 'pin' });
  expect((await post(LOGIN, body, signed)).status).toBe(400);
});
