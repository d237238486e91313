/*
 * Checks the stream from `askAssistant` down to a mocked fetch, and the text of prices. `follow`
 * plays a given text as the server's answer and gathers rows and endings in one list, `heard`, so
 * their order is tested along with their content. The timers are fake, so a silence of 30 seconds
 * passes at once.
 */
import { clock } from '#/app/services/clock';
import { session } from '#/app/services/session';
import { askAssistant } from './chatNode';
import { polishPrice } from './polishPrice';

const mockFetch = jest.fn();
// Jest lifts this call above the imports and lets the factory use outer variables only if their
// names begin with "mock". The inner function puts off reading `mockFetch` until a request is
// made, when it has its value.
jest.mock('expo/fetch', () => ({ fetch: (...request: unknown[]) => mockFetch(...request) }));
jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'], now: new Date(2026, 2, 9, 7, 5) });

const CONFIG = { mode: 'prod', url: '', urlSSE: 'https://chat.example/api', tokenSSE: 'a&b' };

const event = (data: object) => `data: ${JSON.stringify(data)}\n\n`;
/**
 * The text doubles as `message_uuid`, without which the event would not reach `onEvent`.
 */
const row = (text: string, more = {}) => event({ message_uuid: text, text, ...more });

/** Follows a stream that brings its text byte by byte. */
async function follow(text: string, { staysOpen = false, status = 200 } = {}) {
  const body = new ReadableStream({
    start(stream) {
      // "Żółw" has four letters but seven bytes, so three of its letters arrive cut in two and
      // must be joined again.
      for (const byte of new TextEncoder().encode(text)) stream.enqueue(Uint8Array.of(byte));
      if (!staysOpen) stream.close();
    },
  });
  mockFetch.mockReset().mockResolvedValue(new Response(body, { status }));
  const heard: unknown[] = [];
  const cancel = askAssistant(
    CONFIG,
    3,
    { type: 'history_room', roomid: 'r1' },
    {
      onEvent: ({ text: said }) => heard.push(said),
      onEnd: (ending) => heard.push(ending),
    },
  );
  // Moves no time, but lets the waiting promises run, so the stream has been read before the test
  // looks.
  await jest.advanceTimersByTimeAsync(0);
  const [address, { signal }] = mockFetch.mock.calls[0];
  return { heard, cancel, address, signal };
}

test.each([
  ['its last event', row('Żółw') + row('b') + event({ close: 'yes' }) + row('late'), ['Żółw', 'b', 'done']],
  ['a last event with a row', row('a', { close: 'yes' }), ['a', 'done']],
  ['an error as a text', row('a') + event({ is_error: '1' }) + row('late'), ['a', 'broken']],
  ["the plan's limit", event({ is_error: 1, code: 'limit' }), ['limit']],
  ['data that is no JSON', `data: {\n\n${row('late')}`, ['broken']],
  [
    'an error event',
    `event: ping\ndata: x\n\n${row('a')}event: error\ndata: x\n\n${row('late')}`,
    ['a', 'broken'],
  ],
  ['nothing', row('a'), ['a', 'broken']],
])('a stream that ends with %s', async (_name, text, all) => {
  const { heard, signal } = await follow(text);
  expect(heard).toEqual(all);
  // Neither the request nor the timer that waits for silence may outlive the end.
  expect([signal.aborted, clock.running()]).toEqual([true, 0]);
});

test('a refusal and a long silence break a stream, and who has cancelled it hears nothing', async () => {
  // The body holds a row, but with status 401 it is never read, so only the ending is heard.
  expect((await follow(row('a'), { status: 401 })).heard).toEqual(['broken']);

  const silent = await follow(row('a'), { staysOpen: true });
  expect(silent.heard).toEqual(['a']);
  // Exactly the longest silence allowed, counted from the last byte.
  await jest.advanceTimersByTimeAsync(30_000);
  expect(silent.heard).toEqual(['a', 'broken']);

  const left = await follow(row('a'), { staysOpen: true });
  left.cancel();
  expect([left.heard, left.signal.aborted]).toEqual([['a'], true]);
});

test('the request has its twelve fields in their order', async () => {
  // The test before has moved the fake clock on, so it is set again for the "07:05" expected
  // below.
  jest.setSystemTime(new Date(2026, 2, 9, 7, 5));
  jest
    .spyOn(session, 'getData')
    .mockReturnValue({ user_id: 4, uuid: 'u', mobile_phone: '48600', status: 'active' });
  const { address } = await follow('');
  // Matching the raw text, not a parsed object, is what checks the order. The "&" in the token
  // shows that the data is encoded; bare, it would cut the parameter short.
  expect(new URL(address).searchParams.get('data')).toMatch(
    /^{"type":"history_room","roomid":"r1","text":"","user":"48600","uuid_user":"u","time":"07:05","user_id":4,"chat_id":3,"lang":"\w\w","ip":"127.0.0.1","token":"a&b","stream":true}$/,
  );
});

// Four digits stay together, so 9999.5 becomes "9999,50"; five are grouped with a space that does
// not break.
test.each([
  [29.9, '29,90'],
  ['9999.5', '9999,50'],
  ['12345.50', '12\u00a0345,50'],
  ['', '–'],
])('the price %p reads %s', (price, text) => expect(polishPrice(price)).toBe(text));
