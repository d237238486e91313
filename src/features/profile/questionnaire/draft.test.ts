/*
 * Tests how drafts are kept, read back and removed, with fake timers and an in-memory key-value
 * store. Every test starts with user 4 logged in and no questionnaire draft. The last one covers
 * the verification wizard's progress.
 */
import { endSession } from '#/app/services/endSession';
import { session } from '#/app/services/session';
import { settingsStorage } from '#/app/services/storage';
import { answerAll } from '#/test/answers';
import { keptProgress, takeProgress } from '../verification/progress';
import { questionnaireDraft as draft } from './draft';

// Jest hoists this call above the imports, so the map is created inside the factory. It outlives
// the single tests, which is why `beforeEach` has to forget the draft.
jest.mock('#/platform/storage/keyValueStore', () => {
  const kept = new Map<string, string>();
  return {
    keyValueStore: {
      getItem: async (key: string) => kept.get(key) ?? null,
      setItem: async (key: string, value: string) => void kept.set(key, value),
      removeItem: async (key: string) => void kept.delete(key),
    },
  };
});

const KEY = 'STORAGED_PERSONAL_DATA';
const ANSWERS = { pesel: '90051412343', city: 'Gdańsk' };

/**
 * Ending the session also cancels a pending write, which the logout case below relies on.
 */
async function logIn(user_id: number) {
  endSession();
  answerAll(200, JSON.stringify({ data: { user_id } }));
  await session.get();
}

beforeEach(async () => {
  jest.useFakeTimers();
  // Must come before `forget`, which removes nothing while no user is known.
  await logIn(4);
  await draft.forget();
});

test('the answers of that moment are written once, after the quiet while', async () => {
  const answers = jest.fn(() => ANSWERS);
  draft.keepSoon(answers);
  jest.advanceTimersByTime(1_500);
  // Restarts the wait: the first call alone would have written at 2,000 ms, but now nothing may
  // happen before 3,500.
  draft.keepSoon(answers);
  jest.advanceTimersByTime(1_999);
  expect(answers).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(answers).toHaveBeenCalledTimes(1);
});

test('they are unreadable on the device, and come back to their owner alone', async () => {
  draft.keepSoon(() => ANSWERS);
  // No timer has run yet: `read` carries out the pending write at once and then waits behind it in
  // the queue.
  expect(await draft.read()).toEqual(ANSWERS);
  const kept = (await settingsStorage.getItem(KEY))!;
  // The decoded form is searched as well, since base64 alone would hide the words without
  // encrypting them.
  expect(kept + atob(kept)).not.toMatch(/90051412343|pesel/);
  // All users share one storage key, so the owner's id inside the sealed text decides. A
  // stranger's read leaves the draft in place for user 4.
  await logIn(5);
  expect(await draft.read()).toBeUndefined();
  await logIn(4);
  expect(await draft.read()).toEqual(ANSWERS);
});

test.each([
  ['a logout', () => logIn(5)],
  ['a save', () => draft.forget()],
  [
    'a save while it is being sealed',
    () => {
      // The wait is over and the write is queued; the removal has to land after it.
      jest.advanceTimersByTime(2_000);
      return draft.forget();
    },
  ],
])('a pending write leaves nothing after %s', async (_, end) => {
  draft.keepSoon(() => ANSWERS);
  await end();
  jest.advanceTimersByTime(2_000);
  // Goes through the same queue, so a late write would have reached the storage before the next
  // line looks.
  await draft.read();
  expect(await settingsStorage.getItem(KEY)).toBeNull();
});

test.each(['{"userId":4,"answers":{"city":"Sopot"}}', btoa('x'.repeat(60))])(
  '%s is no draft',
  async (kept) => {
    await settingsStorage.setItem(KEY, kept);
    expect(await draft.read()).toBeUndefined();
  },
);

test.each([
  [0, false],
  [3, true],
])("the wizard's progress at slide %i is taken once", async (navigateBackToSlide, isResumed) => {
  keptProgress.keepSoon(() => ({ navigateBackToSlide, docType: 'PASSPORT', personalInformation: ANSWERS }));
  jest.advanceTimersByTime(2_500);
  expect(!!(await takeProgress())).toBe(isResumed);
  expect(await settingsStorage.getItem('VERIFICATION_STEPS_DATA4')).toBeNull();
});
