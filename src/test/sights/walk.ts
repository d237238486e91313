import type { AnySight } from '.';
import { allSights } from './all';
import { phoneStage } from './phoneStage';
import { visit } from './visit';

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

const SHARES = 3;

/** Jest gives each file to one worker, so the sights are dealt out to the files in `shares/`. */
export function walk(share: number): void {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'] });
  const stage = phoneStage();
  const own = [login, ...allSights].filter((_sight, index) => index % SHARES === share - 1);
  test.each(own.map((sight) => [sight.title, sight] as const))('%s', async (_title, sight) => {
    expect(await visit(stage, sight)).toEqual([]);
  });
}
