/*
 * Visits the login and then every other sight, one test each, on a stage that all of them share. A
 * visit starts the app with a new operator and returns the faults it met, so an empty list is a
 * pass.
 */
import type { AnySight } from '.';
import { allSights } from './all';
import { phoneStage } from './phoneStage';
import { visit } from './visit';

jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'] });
const stage = phoneStage();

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

test.each([login, ...allSights].map((sight) => [sight.title, sight] as const))(
  '%s',
  async (_title, sight) => {
    expect(await visit(stage, sight)).toEqual([]);
  },
);
