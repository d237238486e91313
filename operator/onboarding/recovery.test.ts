/*
 * Follows a lost account from the request for a link to the new PIN or the new number, through the
 * same requests that the app and the link's page make. Links and codes are read out of the
 * messages that the operator has noted in its state, newest first. Answers are checked together
 * with what `check-by-phone` says of the account, because a confirmed recovery shows there as
 * "registration".
 */
import { operatorAt } from '../operatorAt';
import { KEY } from '../shared/callerOf';
import { HOUR } from '../shared/clock';

const MAIN = '/laravel-wallet/api';
const NEW = '48700800900';

function setUp() {
  const given = operatorAt('2026-03-09T12:00:00Z');
  const { state, operator, anna, post } = given;
  // The given fields come last, so a test can put another number in place of Anna's.
  const recover = async (body: object) =>
    (await post(`${MAIN}/users/recover`, { mobilePhone: anna.mobilePhone, ...body })).body;
  const statusOf = async (mobilePhone: string) =>
    (await post(`${MAIN}/users/check-by-phone`, { mobilePhone })).body.data.status;
  // A request that succeeds as it stands. Tests replace one field to see it refused.
  const move = { reason: 'phone', newMobilePhone: NEW, email: anna.email };
  // The link ends at the first white space, so the sentence after it in the message isn't taken
  // along.
  const linkOf = ([{ text }]: { text: string }[]) => /http\S+/.exec(text)![0];
  /** The button on the link's page. */
  const press = (link: string, fields?: Record<string, string>) =>
    operator.request(link, { method: 'POST', body: new URLSearchParams(fields) });
  // `codeSent` is a function because the code has to be read after the message has gone out.
  return { ...given, recover, statusOf, move, linkOf, press, codeSent: () => state.sms[0].text.slice(0, 4) };
}

test('an account is recovered only after its owner has said so on the page', async () => {
  const { state, operator, anna, recover, statusOf, linkOf, press } = setUp();
  await recover({ reason: 'pin' });
  const link = linkOf(state.sms);
  // Opening the page, even twice, leaves the account as it was.
  for (let times = 0; times < 2; times++) expect((await operator.request(link)).status).toBe(200);
  expect(await statusOf(anna.mobilePhone)).toBe('verified');
  for (let times = 0; times < 2; times++) expect((await press(link)).status).toBe(200);
  expect(await statusOf(anna.mobilePhone)).toBe('registration');
  // Once she has her new PIN, the link is used up.
  anna.isRecovering = undefined;
  // Done, but no longer recovering: this is how the page knows that a link has served its purpose.
  expect((await press(link)).status).toBe(404);
  expect(await statusOf(anna.mobilePhone)).toBe('verified');
});

test('a new PIN ends all links of its account, also those that nobody has opened', async () => {
  const { state, anna, piotr, post, recover, linkOf, press, codeSent } = setUp();
  const links: string[] = [];
  // Two links for Anna and one for Piotr, whose link has to outlive her new PIN.
  for (const { mobilePhone } of [anna, anna, piotr]) {
    await recover({ reason: 'pin', mobilePhone });
    links.push(linkOf(state.sms));
  }
  await press(links[0]);
  // The pressed link has put the account into recovery, so this sends a code by SMS rather than
  // waiting for the PIN.
  const { data } = (await post(`${MAIN}/users/check-by-phone`, { mobilePhone: anna.mobilePhone })).body;
  const login = { user_uuid: data.uuid, unique_token: data.unique_token };
  // A right code gives a session, which storing the PIN needs along with the same attempt.
  const { token } = (await post(`${MAIN}/users/check-code`, { ...login, code: codeSent() })).body.data;
  const store = { ...login, pin: '2580' };
  expect(await post(`${MAIN}/wallet/users/pin/store`, store, `${anna.uuid}:${token}`)).toMatchObject({
    status: 200,
  });
  expect(await Promise.all(links.map(async (link) => (await press(link)).status))).toEqual([404, 404, 200]);
});

test('an account moves to the number that its owner has read, by the code that was sent there', async () => {
  const { state, operator, anna, recover, statusOf, move, linkOf, press, codeSent } = setUp();
  // In a hurry: a wallet of its own for the new number.
  expect(await statusOf(NEW)).toBe('registration');
  // Asking for the number creates an account in registration. It must not stand in the way of the
  // move, and is gone at the end.
  expect(await recover(move)).toEqual({ status: 'ok' });
  expect(state.mails[0]).toMatchObject({ to: anna.email, text: expect.stringContaining('+48 700 800 900') });

  const link = linkOf(state.mails);
  expect(await (await operator.request(link)).text()).toContain('+48 700 800 900');
  // Without a code, the press has one sent to the new number.
  await press(link);
  expect(state.sms[0].to).toBe(NEW);
  await press(link, { code: 'none' });
  expect(anna.mobilePhone).not.toBe(NEW);
  const code = codeSent();
  // The second press finds the recovery done and doesn't judge the code again.
  for (let times = 0; times < 2; times++) expect((await press(link, { code })).status).toBe(200);
  expect(anna.mobilePhone).toBe(NEW);
  expect(state.accounts.filter(({ mobilePhone }) => mobilePhone === NEW)).toEqual([anna]);
});

test("a move is refused for somebody else's number, and when no message can be sent", async () => {
  const { time, piotr, recover, move } = setUp();
  expect(await recover({ ...move, newMobilePhone: piotr.mobilePhone })).toMatchObject({ code: 1062 });
  // One of five tries for the day is used, which leaves four.
  expect(await recover({ ...move, email: piotr.email })).toMatchObject({ data: { attempts_left: 4 } });
  // The two refusals before were thrown ahead of the limit on messages, so five requests still go
  // through.
  for (let times = 0; times < 5; times++) expect(await recover(move)).toEqual({ status: 'ok' });
  expect(await recover(move)).toMatchObject({ code: 1029 });
  time.now += HOUR;
  expect(await recover(move)).toEqual({ status: 'ok' });
});

test('what strangers ask and type wrongly holds up the owner only on a phone that nobody knows', async () => {
  const { post, anna, recover, move } = setUp();
  const phone = { mobilePhone: anna.mobilePhone, deviceToken: 'her phone' };
  const { data } = (await post(`${MAIN}/users/check-by-phone`, phone)).body;
  const login = { user_uuid: data.uuid, unique_token: data.unique_token };
  // The right PIN makes this device known to the account, which gives it counts of its own.
  await post(`${MAIN}/users/login`, { ...login, pin: '1234' });
  for (let times = 0; times < 5; times++) await recover({ ...move, email: 'wrong@example.com' });
  for (let times = 0; times < 5; times++) await recover({ reason: 'pin' });
  // The address is right this time, but the five misses have used up the day for all unknown
  // devices together.
  expect(await recover(move)).toMatchObject({ code: 1065 });
  expect(await recover({ ...move, deviceToken: 'her phone' })).toEqual({ status: 'ok' });
});

test('the link leads to the operator, whatever address the request claims', async () => {
  const { state, operator, anna, linkOf } = setUp();
  // Made by hand instead of with `post`, to choose the host name that the request arrives under.
  await operator.request('http://evil.example/laravel-wallet/api/users/recover', {
    method: 'POST',
    headers: { Authorization: `Basic ${btoa(KEY)}` },
    body: JSON.stringify({ mobilePhone: anna.mobilePhone, reason: 'pin' }),
  });
  expect(linkOf(state.sms)).toMatch(/^http:\/\/localhost\/operator\/recover\//);
});
