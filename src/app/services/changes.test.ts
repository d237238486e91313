/*
 * Sends forms through `DataSource.save` to a small operator in the same process, over a `fetch`
 * that loses, delays or repeats requests. The handler's list `done` is the truth against which
 * each outcome is held. Two tests generate sequences of presses, one for wishes that may be done
 * once and one for corrections where the last has to win; the tables check single cases. `setUp`
 * replaces the global `fetch` and the signer, so it has to run before anything is sent.
 */
import fc from 'fast-check';
import { Hono } from 'hono';
import { z } from 'zod';
import { Refusal, services } from '../../../operator/shared/http';
import type { State } from '../../../operator/shared/state';
import { newForm, outcomeOf } from './changes';
import { DataSource, signer } from './dataSource';

jest.mock('#/platform/outside/operatorOrigin', () => ({ operatorOrigin: 'https://operator.example' }));

/** What becomes of a request on its way, and of its answer. */
const FATES = ['well', 'refused', 'failed', 'lost', 'answerLost', 'late', 'twice', 'loggedOut'] as const;
type Fate = (typeof FATES)[number];

interface Press {
  press: string;
  /** A new quote has another path. */
  quote: number;
  fate: Fate;
}
type Step = Press | 'comeAnew' | 'lateOnesArrive';

const step: fc.Arbitrary<Step> = fc.oneof(
  {
    weight: 6,
    arbitrary: fc.record({
      press: fc.constantFrom('pizza', 'ice'),
      quote: fc.nat(1),
      fate: fc.constantFrom(...FATES),
    }),
  },
  { weight: 1, arbitrary: fc.constantFrom('comeAnew' as const, 'lateOnesArrive' as const) },
);

/** The operator, and a network between it and the app. */
function setUp() {
  const app = new Hono();
  const done: { wish: number; thing: string }[] = [];
  const network = { fate: 'well' as Fate, late: [] as (() => Promise<Response>)[] };
  const body = z.object({ wish: z.number(), thing: z.string() });
  const state = { accounts: [], operations: [], parts: {}, sessions: {} } as unknown as State;
  services(
    app,
    state,
  )('laravel-wallet').open('/quotes/:id/pay', body, (request) => {
    // The fate is read on arrival, so a late request that is delivered under "well" is no longer
    // refused. Only what passes here gets into `done`.
    if (network.fate === 'refused') throw new Refusal(1021);
    done.push(request.body);
    return { sent: true };
  });

  let login = 1;
  signer.session = () => login;
  signer.credentials = () => ({ uuid: 'anna', token: 'secret' });
  global.fetch = (async (url: string, init: RequestInit) => {
    // The caller's signal is left out, so a request that was held back can still be delivered
    // after the caller has stopped waiting.
    const arrive = async () => app.request(new URL(url).pathname, { ...init, signal: undefined });
    const { fate } = network;
    // The order decides what the operator sees: "failed", "lost" and "late" end before delivery,
    // while "answerLost" is carried out first and fails only on the way back.
    if (fate === 'failed') return new Response('', { status: 502 });
    if (fate === 'late') network.late.push(arrive);
    if (fate === 'lost' || fate === 'late') throw new Error('no network');
    const answer = await arrive();
    if (fate === 'answerLost') throw new Error('no network');
    // The login changes while the answer is on its way, so it comes back to another session than
    // the one that asked.
    if (fate === 'loggedOut') login++;
    return fate === 'twice' ? arrive() : answer;
  }) as typeof fetch;
  return { done, network };
}

const settled = () => new Promise((resolve) => setImmediate(resolve));

test('whatever gets lost, late or changed: what is told as done was done, and nothing else, once', async () => {
  const steps = fc.array(step, { maxLength: 8 });
  const run = async (sequence: Step[]) => {
    const { done, network } = setUp();
    let form = newForm();
    let wish = 0;
    const doneOf = (number: number) => done.filter((one) => one.wish === number).map(({ thing }) => thing);
    /** What the user believes was done. It has to stay true, whatever arrives later. */
    const told = new Map<number, string[]>();
    // The form and the number change together: the number travels in the body and lets the test
    // count what was done for each wish.
    const begin = () => {
      form = newForm();
      wish++;
    };

    for (const next of sequence) {
      if (next === 'comeAnew') begin();
      else if (next === 'lateOnesArrive') {
        network.fate = 'well';
        // `splice(0)` empties the list first, so these requests aren't delivered again at the end
        // of the run.
        for (const arrive of network.late.splice(0)) await arrive();
      } else {
        const { press: thing, quote, fate } = next;
        network.fate = fate;
        // Another press for the same wish may change what became of it, so what was told before no
        // longer has to hold.
        told.delete(wish);
        let outcome: { kind: string; name?: string } | undefined;
        void DataSource.use('laravelWalletApi')
          .save(form, `/quotes/${quote}/pay`, {
            name: thing,
            choice: { thing },
            body: { wish, thing, quote },
          })
          .then((end) => (outcome = end));
        // The outcome is polled for at most 20 turns and not awaited, because after a logout it
        // never comes.
        for (let turns = 0; turns < 20 && !outcome; turns++) await settled();

        if (fate === 'loggedOut') {
          expect(outcome).toBeUndefined();
          begin();
          continue;
        }
        const isDone = doneOf(wish).length > 0;
        // If pizza was done but its answer got lost, a press for ice has to end as "earlier", even
        // where the fate is "refused". Pizza pressed again is "done", also with another quote.
        const expected = isDone ? (doneOf(wish)[0] === thing ? 'done' : 'earlier') : 'refused';
        // Nobody is left in the dark but by the network.
        if (['well', 'twice', 'refused'].includes(fate)) expect(outcome?.kind).toBe(expected);
        else expect(outcome?.kind).toBe('unknown');
        if (outcome?.kind === 'earlier') expect(outcome.name).toBe(doneOf(wish)[0]);
        if (outcome?.kind !== 'unknown') told.set(wish, doneOf(wish));
        // The next press means the next thing, in the form that is still open.
        if (outcome?.kind === 'done' || outcome?.kind === 'earlier') wish++;
      }
    }
    network.fate = 'well';
    for (const arrive of network.late) await arrive();
    // With the last late requests delivered, no wish may have been done twice. A wish told as
    // refused is kept as an empty list, so a request that arrives after the refusal mustn't be
    // carried out.
    for (let number = 0; number <= wish; number++) expect(doneOf(number).length).toBeLessThanOrEqual(1);
    for (const [number, things] of told) expect(doneOf(number)).toEqual(things);
  };
  await fc.assert(fc.asyncProperty(steps, run), { numRuns: 2_000 });
});

test.each([
  ['under another name', { name: 'Two' }, true],
  ['under the same name', {}, false],
  ['though there can be only one', { name: 'Two', once: true }, false],
])('who sends it changed after a lost answer, %s, is asked for more: %j', async (_, change, mayBeBoth) => {
  // The first request is carried out unheard, and the second press belongs to the same wish, so
  // the answer points back to "One". `mayBeBoth` needs a different name and no `once`, which only
  // the first row has.
  const { network } = setUp();
  const form = newForm();
  const send = (thing: string, options: object) =>
    DataSource.use('laravelWalletApi').save(form, '/quotes/1/pay', {
      name: 'One',
      body: { wish: 0, thing },
      ...options,
    });
  network.fate = 'answerLost';
  expect((await send('pizza', {})).kind).toBe('unknown');
  network.fate = 'well';
  expect(await send('ice', change)).toMatchObject({ kind: 'earlier', name: 'One', mayBeBoth });
});

test('of what corrects something the last one holds, in whatever order all arrives', async () => {
  const press = fc.record({
    thing: fc.constantFrom('on', 'off'),
    /** How much of what is under way moves on before it. */
    moves: fc.nat(3),
    turn: fc.nat(5),
  });
  const run = async (sequence: { thing: string; moves: number; turn: number }[]) => {
    const { done } = setUp();
    const arrive = global.fetch;
    const underWay: (() => void)[] = [];
    const travel = () => new Promise<void>((resolve) => underWay.push(resolve));
    // Each request halts twice, before it arrives and before its answer returns, so requests and
    // answers can overtake each other separately.
    global.fetch = async (...request) => {
      await travel();
      const answer = await arrive(...request);
      await travel();
      return answer;
    };
    const moveOn = async (turn: number) => {
      // Lets one halted step go on: turn 5 with three under way picks index 2. With none under way
      // nothing happens.
      underWay.splice(turn % underWay.length, 1)[0]?.();
      for (let turns = 0; turns < 10; turns++) await settled();
    };
    const form = newForm();
    for (const { thing, moves, turn } of sequence) {
      for (let move = 0; move < moves; move++) await moveOn(turn);
      void DataSource.use('laravelWalletApi').save(form, '/quotes/1/pay', {
        corrects: true,
        name: thing,
        body: { wish: 0, thing },
      });
    }
    // Runs until nothing is under way, since an answer may make `sendForm` send the latest
    // correction again, which adds new halts.
    for (let next = 0; underWay.length; next++) await moveOn(sequence[next % sequence.length].turn);
    expect(done.at(-1)?.thing).toBe(sequence.at(-1)!.thing);
  };
  const presses = fc.array(press, { minLength: 1, maxLength: 5 });
  await fc.assert(fc.asyncProperty(presses, run), { numRuns: 500 });
});

// A 200 is a refusal only if its body says no, and a missing body doesn't. Without a 200, the
// range from 400 to 499 means refused and 502 leaves the result open.
test.each([
  [200, { sent: 1, lackOfFunds: false }, 'done'],
  [200, { lackOfFunds: true }, 'refused'],
  [200, { sent: 0, lackOfFunds: 1 }, 'refused'],
  [200, { seted: '0' }, 'refused'],
  [200, null, 'done'],
  // Some refuse without a word.
  [400, undefined, 'refused'],
  [502, undefined, 'unknown'],
])('a change answered with %i %j is %s', (status, data, kind) => {
  expect(outcomeOf({ status, data }).kind).toBe(kind);
});
