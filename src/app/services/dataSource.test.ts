/*
 * Drives the service clients against a fake `fetch` and checks how they sign, renew a token, read
 * an answer and report a failure. Each call of `fetch` is added to `requests`, and the test
 * answers or loses it by its index, so the indexes follow the order in which requests leave.
 * Session, clients and notices are shared by all tests here: the setup clears only the recorded
 * requests and the last failure, and a test that depends on a login makes its own. Timers are
 * fake, so waiting has to be advanced by hand.
 */
import { t } from '#/i18n';
import { onChange } from './changes';
import { APINames, DataSource, pathOfPage, serviceHeaders, signer } from './dataSource';
import { useNotices } from './notices';
import { session } from './session';

// Gives the addresses a fixed start, on which the test of the whole URL relies.
jest.mock('#/platform/outside/operatorOrigin', () => ({ operatorOrigin: 'https://operator.example' }));

type Answer = { status: number; body: string; headers?: Record<string, string> };

/** Answers each request by hand, so that a test decides when. */
const requests: { url: string; init: RequestInit; answer: (answer: Answer) => void; lose: () => void }[] = [];

beforeEach(() => {
  requests.length = 0;
  jest.useFakeTimers();
  // Several tests expect no failure to be shown, so one left by an earlier test must not remain.
  useNotices.setState({ failure: null });
  global.fetch = jest.fn(
    (url: string, init: RequestInit) =>
      new Promise((resolve, reject) => {
        // The client's time limit only aborts the signal. The fake has to reject by itself, as the
        // real `fetch` does, or the request would hang.
        init.signal?.addEventListener('abort', () => reject(new Error('aborted')));
        requests.push({
          url,
          init,
          answer: ({ status, body, headers }) =>
            resolve({
              status,
              ok: status < 300,
              // The client takes the body as text and parses it itself, which is why a test can
              // send HTML or nothing.
              text: async () => body,
              headers: new Headers(headers),
            } as unknown as globalThis.Response),
          lose: () => reject(new Error('no network')),
        });
      }),
  ) as unknown as typeof fetch;
});

afterEach(() => jest.useRealTimers());

/**
 * With "anna" the wallet's requests are then signed as Basic "anna:secret".
 */
function logIn(uuid: string) {
  session.setUuid(uuid);
  session.setToken('secret');
  session.login();
}

const client = DataSource.use(APINames.LARAVEL_WALLET);

test('one client a service, signed for whoever is logged in when the request leaves', async () => {
  expect(DataSource.use('laravelWalletApi')).toBe(client);
  logIn('anna');
  // Not awaited, as nobody has answered yet. The request is recorded before the call returns, so
  // the logout on the next line can't change its signature.
  void client.post('/a');
  session.logout();
  logIn('piotr');
  void client.post('/b');
  void client.post('/c', { headers: serviceHeaders() });
  const signed = requests.map(({ init }) => atob((init.headers as any).Authorization.slice('Basic '.length)));
  // The second request is the logout of the first user.
  expect(signed).toEqual(['anna:secret', 'anna:secret', 'piotr:secret', 'stand-in:stand-in-secret']);
  expect(requests[0].url).toBe('https://operator.example/laravel-wallet/api/a');
});

test.each([
  [APINames.MOBILET_PROD, {}, `Basic ${btoa('anna:secret')}`, true],
  [APINames.IDENTITY, {}, 'Bearer stand-in-identity', false],
  [APINames.SERVICE, {}, `Basic ${btoa('stand-in:stand-in-secret')}`, false],
  // The user has no token of the tips service yet.
  [APINames.DOVRIN, {}, undefined, false],
  [APINames.ETOLL_PROD, { unsigned: true }, undefined, false],
  [APINames.WALLET, { unsigned: true }, undefined, false],
  ['somebodyElse', {}, undefined, false],
])('%s with %j is signed with %s; its 401 ends the session: %s', async (name, options, signature, ends) => {
  logIn('anna');
  // With a toll token at hand, the unsigned toll request shows that `unsigned` outweighs it.
  session.setEtollToken('toll');
  // Counts how often a client reports a refused login, in place of the real handler.
  signer.onRefused = jest.fn();
  const done = DataSource.use(name).post('/a', options);
  requests[0].answer({ status: 401, body: '{}' });
  await done;
  expect((requests[0].init.headers as any).Authorization).toBe(signature);
  expect(signer.onRefused).toHaveBeenCalledTimes(ends ? 1 : 0);
});

test('the toll token is fetched once for all who need it, and anew when it is refused', async () => {
  // Starts without the toll token that an earlier test has set. The logout may send a request of
  // its own, so the list is emptied after it to let the indexes begin at 0.
  session.logout();
  requests.length = 0;
  logIn('anna');
  signer.onRefused = jest.fn();
  const toll = DataSource.use(APINames.ETOLL_PROD);
  const answer = async (at: number, status: number, token?: string) => {
    requests[at].answer({ status, body: JSON.stringify({ data: { token } }) });
    // Lets the waiting promises run, so that a request that follows from this answer is recorded
    // before the next index is used.
    await jest.advanceTimersByTimeAsync(0);
  };
  // Both calls leave together. With no token yet they share request 0, and then go out as 1 and 2.
  const askTwice = () => Promise.all([toll.get('/a'), toll.get('/b')]);
  void askTwice();
  await answer(0, 200, 'old');
  const both = askTwice();
  // The refusal of "/a" makes it fetch a token as request 5; "/b" (4) is still on its way with the
  // old one.
  await answer(3, 401);
  await answer(5, 200, 'new');
  // "/b" is refused after the new token has come. It sees that the signature has changed and asks
  // again as 7 without fetching another token.
  await answer(4, 401);
  await answer(6, 200);
  // Refused with a fresh token too: it ends there, and the wallet's session goes on.
  await answer(7, 401);
  expect((await both).map((response) => response?.status)).toEqual([200, 401]);
  expect(
    requests.map(({ url, init }) => [url.split('/').pop(), (init.headers as any).Authorization]),
  ).toEqual([
    ['token', `Basic ${btoa('anna:secret')}`],
    ['a', 'Bearer old'],
    ['b', 'Bearer old'],
    ['a', 'Bearer old'],
    ['b', 'Bearer old'],
    ['token', `Basic ${btoa('anna:secret')}`],
    ['a', 'Bearer new'],
    ['b', 'Bearer new'],
  ]);
  expect(signer.onRefused).not.toHaveBeenCalled();
});

test.each([
  [201, '{"data":1}', { data: 1 }],
  [202, '', undefined],
  [204, '', undefined],
])('a %i is a success like a 200', async (status, body, data) => {
  const onStatus200 = jest.fn();
  const done = client.post('/save', { fromPress: true }, { onStatus200 });
  requests[0].answer({ status, body });
  // The caller sees 200 whatever the success was. An empty body is accepted here because only a
  // plain 200 promises one.
  await expect(done).resolves.toEqual({ status: 200, data });
  expect(onStatus200).toHaveBeenCalledTimes(1);
  expect(useNotices.getState().failure).toBeNull();
});

test('an answer that belongs to an earlier login reaches nobody, but ends the waiting', async () => {
  logIn('anna');
  const onStatus200 = jest.fn();
  const onEnd = jest.fn();
  const done = client.read('/slow', {}, { onStatus200, onEnd });
  session.logout();
  requests[0].answer({ status: 200, body: '{"data":1}' });
  // `read` changes nothing, so it settles with nothing after a logout; a `post` would stay
  // pending.
  await expect(done).resolves.toBeUndefined();
  expect(onStatus200).not.toHaveBeenCalled();
  expect(onEnd).toHaveBeenCalledTimes(1);
});

test.each([
  ['is lost', () => requests[0].lose()],
  ['is no JSON', () => requests[0].answer({ status: 200, body: '<html>' })],
  ['is empty', () => requests[0].answer({ status: 200, body: '' })],
  ['never comes', () => jest.advanceTimersByTime(30_000)],
])('an answer that %s ends as an error without the body of the request', async (_name, happen) => {
  const onError = jest.fn();
  const onStatus200 = jest.fn();
  // The PIN is in the body to prove that `onError` is told the method and path alone.
  const done = client.post('/login', { body: { pin: '1234' } }, { onError, onStatus200 });
  happen();
  await done;
  expect(onStatus200).not.toHaveBeenCalled();
  expect(onError).toHaveBeenCalledWith(expect.any(Error), { method: 'POST', path: '/login' });
});

test.each([
  ['nothing', '', 'onStatus200'],
  ['a page of HTML', '<html>', 'onError'],
])(
  'where the status says it all, an answer with %s is taken for what it is',
  async (_what, body, expected) => {
    const handlers = { onStatus200: jest.fn(), onError: jest.fn() };
    const done = client.post('/save', { statusOnly: true }, handlers);
    requests[0].answer({ status: 200, body });
    await done;
    // Lists a handler's name once per call, so this fails if both handlers run or one runs twice.
    expect(Object.entries(handlers).flatMap(([name, { mock }]) => mock.calls.map(() => name))).toEqual([
      expected,
    ]);
  },
);

// Numbered keys become a list and nulls drop out of it, at any depth. A row's place is therefore
// not its key: in the second case the row with key 3 comes second.
test.each([
  ['[{"id":1},null,{"id":3}]', [{ id: 1 }, { id: 3 }]],
  ['{"1":{"id":1},"3":{"id":3},"4":null}', [{ id: 1 }, { id: 3 }]],
  ['{"shops":{"0":"a","2":"b"}}', { shops: ['a', 'b'] }],
  // These are no lists.
  ['{}', {}],
  ['{"1":"a","name":null}', { 1: 'a', name: null }],
])('what the operator sends as %s is read as %j', async (body, data) => {
  const done = client.read('/list');
  requests[0].answer({ status: 200, body });
  expect((await done)?.data).toEqual(data);
});

test("an answer that its handler can't read counts as none", async () => {
  // Keeps the expected complaint out of the test's output and lets it be counted.
  const complaint = jest.spyOn(console, 'error').mockImplementation(() => {});
  const onEnd = jest.fn();
  const done = client.post<any>(
    '/list',
    { fromPress: true },
    { onStatus200: ({ data }) => data.data.map(String), onEnd },
  );
  requests[0].answer({ status: 200, body: '{"data":null}' });
  await expect(done).resolves.toBeUndefined();
  expect(useNotices.getState().failure).not.toBeNull();
  expect(onEnd).toHaveBeenCalledTimes(1);
  expect(complaint).toHaveBeenCalledTimes(1);
  complaint.mockRestore();
});

test('a failure that nobody handles is told after a press only', async () => {
  const quiet = client.post('/poll');
  requests[0].answer({ status: 500, body: '' });
  await quiet;
  expect(useNotices.getState().failure).toBeNull();
  // A handler for 400 doesn't take a 500, so the failure counts as unhandled.
  const pressed = client.post('/pay', { fromPress: true }, { onStatus400: jest.fn() });
  requests[1].answer({ status: 500, body: '' });
  await pressed;
  expect(useNotices.getState().failure).not.toBeNull();
});

test.each([
  ['is lost', () => requests[0].lose(), true],
  ['fails at the operator', () => requests[0].answer({ status: 500, body: '' }), false],
  ['is refused', () => requests[0].answer({ status: 422, body: '{"errors":{}}' }), false],
])(
  'when a request %s, the connection is blamed only if it may be at fault',
  async (_what, happen, isBlamed) => {
    // A `read`, since a lost change shows a different notice that doesn't use this text.
    const pressed = client.read('/save', { fromPress: true });
    happen();
    await pressed;
    // Without any notice this would be undefined, so the cases with false also prove that one was
    // shown.
    expect(useNotices.getState().failure?.includes(t('check_connection_to_the_internet'))).toBe(isBlamed);
  },
);

test('after a logout nobody hears of a change', async () => {
  logIn('anna');
  const heard = jest.fn();
  const end = onChange(heard);
  // One mock stands for the listener, both handlers and the promise, so a single call from any of
  // them fails the test.
  void client.post('/pay', { fromPress: true }, { onStatus200: heard, onError: heard }).then(heard);
  session.logout();
  requests[0].answer({ status: 200, body: '{}' });
  // The promise of a change never settles after a logout, so it can't be awaited; pending work is
  // run instead.
  await jest.advanceTimersByTimeAsync(0);
  expect(heard).not.toHaveBeenCalled();
  end();
});

// What is left can go straight back to a client, whose own address already ends in "/api". On the
// last page there is no address and so no path.
test.each([
  ['https://x.example/laravel-wallet/api/wallet/search?page=2', '/wallet/search?page=2'],
  [null, undefined],
])('the next page of %p is asked for at %p', (address, path) => expect(pathOfPage(address)).toBe(path));
