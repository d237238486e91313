/*
 * Tests the questionnaire and the identity check on a freshly seeded operator whose clock is moved
 * by hand. After setUp has logged a user in, save and shown use the app's calls, upload sends
 * photos as a form, and decide posts what the staff's buttons post. The account is the live object
 * from the state, so the tests see its status change without asking for it. Kept photos are
 * counted in the state as well, which shows whether they were really dropped.
 */
import { createOperator } from '../createOperator';
import { newState } from '../seed';
import { callerOf } from '../shared/callerOf';
import { HOUR } from '../shared/clock';
import { CONTENTS } from '../shared/files';

const MAIN = '/laravel-wallet/api';
const ANNAS_PESEL = '90051412343';
/**
 * Nobody in the seed has it, and it is valid: the weighted digits add up to 110, which ends in 0,
 * and it gives the birth day 1992-03-08.
 */
const FREE_PESEL = '92030812344';

async function setUp(number = '48600100600') {
  // Months count from 0, so this is 9 March. The function reads the property at each call, so
  // setting clock.time takes effect at once.
  const clock = { time: Date.UTC(2026, 2, 9, 11), now: () => clock.time };
  const state = newState(clock);
  const operator = createOperator({ clock, state });
  const { post, logIn } = callerOf(operator);
  const signature = await logIn(number);
  const account = state.accounts.find(({ mobilePhone }) => mobilePhone === number)!;
  const ask = async (path: string, body = {}) =>
    (await post(path, body, signature, { 'Accept-Language': 'en' })).body;
  return {
    clock,
    account,
    ask,
    save: (answers: object) => ask(`${MAIN}/wallet/users/update`, answers),
    shown: async () => (await ask(`${MAIN}/wallet/users/show`)).data.personal_data,
    decide: (action: string) =>
      operator.request(`/operator/accounts/${account.uuid}/${action}`, { method: 'POST' }),
    // The store may not exist before the first file is kept, which counts as none.
    keptFiles: () => Object.keys(state.parts[CONTENTS] ?? {}).length,
    // The call carries no user's signature. The token vouches for the app, and user_uuid in the
    // form says whose photos they are.
    async upload(type: string, sides: string[], token = 'stand-in-identity') {
      const body = new FormData();
      body.append('user_uuid', account.uuid);
      // Each photo goes into a field named after its side, and those names decide whether the set
      // fits the document.
      for (const side of sides)
        body.append(side, new File([Uint8Array.of(0xff, 0xd8, 0xff, 0xe0)], `${side}.jpg`));
      body.append('document_type', type);
      const headers = { Authorization: `Bearer ${token}` };
      return (await operator.request('/identity/api/identifications', { method: 'POST', headers, body }))
        .status;
    },
  };
}

describe('the questionnaire', () => {
  test('null erases, what is left out stays, and a mail address is not changed this way', async () => {
    const { save, shown } = await setUp('48600100300');
    await save({ city: 'Sopot', identity_card: null, self_employment_data: {}, email: 'thief@example.com' });
    const record = await shown();
    expect(record).toMatchObject({
      city: 'Sopot',
      pesel: '85110256716',
      email: 'piotr.zielinski@example.com',
    });
    // Missing keys need a check of their own, as toMatchObject says nothing about them. An empty
    // object is left out of the record just like an erased answer.
    expect(Object.keys(record)).not.toContain('identityCard');
    expect(Object.keys(record)).not.toContain('selfEmploymentData');
  });

  // Repeating a value or filling a gap keeps the verification. Replacing a known value by another
  // one takes it away, though the answer is "ok" either way.
  test.each([
    ['the same again', { city: 'Gdynia', first_name: 'Piotr' }, 'verified'],
    ['a gap filled', { apartment_number: '2' }, 'verified'],
    ['another town', { city: 'Sopot' }, 'active'],
    ['another name', { last_name: 'Kos' }, 'active'],
  ])('a verified user saves %s', async (_, answers, status) => {
    const { save, account } = await setUp('48600100300');
    expect(await save(answers)).toEqual({ status: 'ok' });
    expect(account.status).toBe(status);
  });

  // The first PESEL differs from Anna's in its last digit, so its sum is 111 and fails. The third
  // has month 21, which means January 2015. The last birth day makes its owner 18 on 10 March
  // 2026, one day after the clock.
  test.each([
    [{ citizenship: 'PL', identity_card: '123456', pesel: '90051412344' }, 1008, ['identity_card', 'pesel']],
    [{ identity_card: 'ABA300000' }, 1035, []],
    [{ pesel: '15210112348' }, 1038, []],
    [{ date_birth: '2008-03-10' }, 1038, []],
  ])('%j is refused with %i, and nothing is kept', async (answers, code, named) => {
    const { save, account } = await setUp();
    // The town is a valid answer, so an empty record afterwards proves that a refusal drops the
    // good answers along with the bad.
    const refusal = await save({ ...answers, city: 'Sopot' });
    expect([refusal.code, Object.keys(refusal.data ?? {})]).toEqual([code, named]);
    expect(account.personalData).toEqual({});
  });

  test("the third try of somebody else's PESEL ends all changes", async () => {
    const { save } = await setUp();
    const tried = [];
    for (const pesel of [ANNAS_PESEL, ANNAS_PESEL, ANNAS_PESEL, FREE_PESEL]) {
      const { code, data } = await save({ pesel });
      tried.push(`${code} ${data.count_enter_incorrect_pesel}/${data.max_count_enter_incorrect_pesel}`);
    }
    // The count stops at 3, and from then on even a free PESEL gets 1036.
    expect(tried).toEqual(['1034 1/3', '1034 2/3', '1036 3/3', '1036 3/3']);
  });
});

describe('the identity check', () => {
  test('takes only the photos that belong to the document, from the app alone', async () => {
    const { upload, account } = await setUp();
    // An identity card lacks its back here, and below a passport has one too many. Both are
    // refused, as the set must match exactly.
    expect(await upload('ID_CARD', ['front', 'selfie'])).toBe(400);
    expect(await upload('PASSPORT', ['front', 'back', 'selfie'])).toBe(400);
    expect(await upload('PASSPORT', ['front', 'selfie'], 'guess')).toBe(401);
    expect(account.status).toBe('active');
  });

  test('a second upload replaces the first, and the decision leaves no photo behind', async () => {
    const { ask, upload, decide, account, keptFiles } = await setUp();
    // Counted first, so that files already in the seed don't matter.
    const before = keptFiles();
    // Must come before the decision: asking about a PESEL stores it with the check, and accepting
    // copies it into the record.
    await ask(`${MAIN}/wallet/users/is-pesel-should-bonus`, { pesel: FREE_PESEL });
    await upload('ID_CARD', ['front', 'back', 'selfie']);
    await upload('PASSPORT', ['front', 'selfie']);
    // Three photos came and went, then two stayed, so the difference is 2 and not 5.
    expect([account.status, keptFiles() - before]).toEqual(['pre_verified', 2]);
    await decide('verify');
    expect([account.status, account.personalData.pesel, keptFiles()]).toEqual([
      'verified',
      FREE_PESEL,
      before,
    ]);
    expect(await upload('PASSPORT', ['front', 'selfie'])).toBe(422);
  });

  test('after three refusals in a day the user waits', async () => {
    const { ask, upload, decide, clock } = await setUp();
    const begin = () => ask('/dotpay/api/idenfy/begin-verification');
    for (let turn = 0; turn < 3; turn++) {
      // Though it arrives as a refusal, 1026 is the answer that lets the user go on.
      expect((await begin()).code).toBe(1026);
      await upload('PASSPORT', ['front', 'selfie']);
      await decide('refuse/unreadable');
      clock.time += HOUR;
    }
    // The refusals fell at hours 0, 1 and 2, and it is now hour 3. The third from the end, at hour
    // 0, blocks until hour 24, which leaves 21.
    expect(await begin()).toMatchObject({ code: 1024, data: { block_on_hours: 21 } });
    clock.time += 21 * HOUR;
    // At exactly 24 hours nothing is left to wait, so the user may begin again.
    expect((await begin()).code).toBe(1026);
  });
});
