import { session } from '#/app/services/session';
import type { AnySight } from '.';
import { allSights } from './all';
import { type Failure, visitAndFail, visitFailing } from './failing';
import { phoneStage } from './phoneStage';

/** The sights come in by a short cut; this is the way that users take. */
const login: AnySight = {
  title: 'a login with the number and the PIN',
  user: 'nobody',
  route: 'NonMemberRegion',
  steps: [
    { press: 'Poland' },
    { type: '600100200', into: 'Enter your phone number' },
    { press: 'Log in' },
    ...[...'1234'].map((press) => ({ press })),
  ],
  leadsTo: 'MemberHome',
  shows: 'Kino',
};

const sights = [login, ...allSights];

/** Both phones walk all sights, so each takes one way of failing. */
const failure: Failure = process.env.EXPO_OS === 'ios' ? 'data null' : 'a 500';

/** A screen that opens anew still has what the app has learnt before. These have nothing yet. */
const BEGINNINGS: [string, Omit<AnySight, 'title'>, () => boolean][] = [
  ['the start', { user: 'nobody', route: 'NonMemberRegion' }, () => true],
  ['the home without the user', { route: 'MemberHome' }, () => session.credentials() !== null],
  ['the home without the balance', { route: 'MemberHome' }, session.isLoggedIn],
  [
    'the home of a social account',
    { user: 'lena', route: 'MemberHome' },
    () => session.credentials() !== null,
  ],
  ['the menu without the configuration', { route: 'MemberMenu' }, session.isLoggedIn],
];

const SHARES = 3;

/** Jest gives each file to one worker, so the sights are dealt out to the files in `shares/`, flows kept together. */
export function walk(share: number): void {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'] });
  const stage = phoneStage();
  const own = sights.filter((_sight, index) => Math.floor((index * SHARES) / sights.length) === share - 1);
  test.each(own.map((sight) => [sight.title, sight] as const))('%s', async (_title, sight) => {
    expect(await visitAndFail(stage, sight, failure)).toEqual([]);
  });
  if (share === SHARES) {
    test.each(BEGINNINGS)(`%s, with ${failure} from the first answer on`, async (title, way, fails) => {
      expect(await visitFailing(stage, { title, ...way }, failure, fails)).toEqual([]);
    });
  }
}
