/*
 * Tests the shared request handling from outside: requests go to a Hono app held in memory, and
 * their statuses and bodies are compared. `setUp` gives each caller a fresh state with two
 * logged-in users, and the tests then register small services of their own on it. They cover
 * signing, refusals, faults, uploads and paging; the last test asks `ownAddress` directly, with a
 * socket made up for it.
 */
import { Hono } from 'hono';
import { z } from 'zod';
import { type Fault, faults } from '../forTests';
import { addAccount } from './accounts';
import { systemClock } from './clock';
import { dropFile, fileAddress, type KeptFile, keepFile, keptFiles, picture } from './files';
import { anything, ownAddress, Refusal, Reply, services, WRONG_BODY } from './http';
import { grantBearer } from './logins';
import { numberedPage, offsetPage, page, paged } from './paging';
import { hashToken } from './secrets';
import { emptyState } from './state';

/**
 * Begins as `BEGINNINGS` wants it for "image/png", which is all that an upload is judged by. It
 * isn't valid UTF-8, so content that was read as text on its way would come back changed.
 */
const PNG = Buffer.from('89504e470d0a1a0a00ff0d0a2d2d80fe', 'hex');

/**
 * Hono runs matching handlers in the order of their registration, so `faults` has to come before
 * the services that a test adds later.
 */
function setUp() {
  const state = emptyState();
  const app = new Hono();
  faults(app, state);
  keptFiles({ app, state });
  const logIn = (firstName: string, mobilePhone: string) => {
    const { uuid } = addAccount(state, systemClock, {
      firstName,
      lastName: '',
      mobilePhone,
      status: 'verified',
    });
    // The first name doubles as the session token, and the state is keyed by its hash. That is why
    // a test can end Ewa's login by deleting `hashToken('Ewa')`.
    state.sessions[hashToken(firstName)] = { uuid, startedAt: 0 };
    const bearer = (service: string) => `Bearer ${grantBearer(state, service, firstName)}`;
    return { uuid, bearer, login: `Basic ${btoa(`${uuid}:${firstName}`)}` };
  };
  // Sets no Content-Type: for a form the runtime adds the multipart type with its boundary, which
  // `readBody` needs, and any other body is tried as JSON whatever its type.
  const post = async (path: string, body: object = {}, Authorization = '') => {
    const sent = body instanceof FormData ? body : JSON.stringify(body);
    const response = await app.request(path, { method: 'POST', headers: { Authorization }, body: sent });
    return { status: response.status, body: await response.json() };
  };
  const [ewa, jan] = [logIn('Ewa', '48500000001'), logIn('Jan', '48500000002')];
  return { state, app, service: services(app, state), post, ewa, jan };
}

function formDataOf(fields: Record<string, string | File>) {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, value);
  return form;
}

test('a Bearer token opens its own service only, and only until its login ends', async () => {
  const { state, service, post, ewa } = setUp();
  // Both names belong to one service, so a token granted for "toll-prod" also opens
  // "/toll-dev/api".
  service(['toll-prod', 'toll-dev']).bearer('/me', anything, ({ account }) => ({ data: account.firstName }));
  service('wallet').user('/me', anything, () => ({}));
  const token = ewa.bearer('toll-prod');
  expect((await post('/toll-dev/api/me', {}, token)).body).toEqual({ data: 'Ewa' });
  // In turn: no signature, an empty token, the session token itself, a Basic login, and a token
  // granted for another service.
  for (const other of ['', 'Bearer ', 'Bearer Ewa', ewa.login, ewa.bearer('tips')])
    expect((await post('/toll-prod/api/me', {}, other)).status).toBe(401);
  expect((await post('/wallet/api/me', {}, token)).status).toBe(401);
  // Only the session goes, not the granted token, which must stop working all the same.
  delete state.sessions[hashToken('Ewa')];
  expect((await post('/toll-prod/api/me', {}, token)).status).toBe(401);
});

test('a service refuses in its own form, whoever has found the reason', async () => {
  const { service, post } = setUp();
  // `refuse` is handed each `Refusal`, whether the schema or the answer raised it. A thrown
  // `Reply` passes by it, which is why "taken" keeps its own 403 and body.
  const refuse = ({ code }: Refusal) => new Reply(code === WRONG_BODY ? 422 : 400, { error: { code } });
  service('tips', { refuse }).open('/codes', z.object({ name: z.string() }), ({ body }) => {
    throw body.name === 'taken' ? new Reply(403, { error: 'Taken' }) : new Refusal(1021);
  });
  // 1 is no string and fails the schema, "taken" throws a `Reply`, and "a" throws a `Refusal` with
  // a code that isn't `WRONG_BODY`, hence 400.
  expect(await Promise.all([1, 'taken', 'a'].map((name) => post('/tips/api/codes', { name })))).toEqual([
    { status: 422, body: { error: { code: WRONG_BODY } } },
    { status: 403, body: { error: 'Taken' } },
    { status: 400, body: { error: { code: 1021 } } },
  ]);
});

test("a fault strikes one user's requests however they are signed, and leaves their bodies whole", async () => {
  const { service, post, ewa, jan } = setUp();
  const named = z.object({ user_uuid: z.string() });
  service('toll').bearer('/ask', anything, () => ({}));
  service('tips').open('/ask', named, () => ({}));
  service('identity', { keyToken: 'key' }).key('/ask', named, () => ({}));
  // Nine times is more than Ewa's three requests, so the fault can't run out before the last of
  // them.
  await post('/operator/faults', {
    path: '/ask',
    user: ewa.uuid,
    kind: 'refuse',
    status: 422,
    times: 9,
  } satisfies Fault);
  // The user shows in three ways: by the Bearer token, by a field of a JSON body, and by a field
  // of a form that is signed with the service's key alone.
  const statuses = async ({ uuid: user_uuid, bearer }: typeof ewa) => [
    (await post('/toll/api/ask', {}, bearer('toll'))).status,
    (await post('/tips/api/ask', { user_uuid })).status,
    (await post('/identity/api/ask', formDataOf({ user_uuid }), 'Bearer key')).status,
  ];
  // Jan's requests pass while Ewa's fault is waiting. A body that was used up by then would lack
  // `user_uuid` and give 400 instead of 200.
  expect(await statuses(jan)).toEqual([200, 200, 200]);
  expect(await statuses(ewa)).toEqual([422, 422, 422]);
});

describe('an upload', () => {
  function withPhotos() {
    const operator = setUp();
    // The schema reads the type found from the bytes, and the answer gives the kept file back so
    // that a test can drop it.
    operator.service('photos').open('/store', z.object({ image: picture }), ({ body, context }) => {
      const file = keepFile(operator.state, body.image);
      return { file, url: fileAddress(context, file), textUrl: fileAddress(context, file, 'base64') };
    });
    const store = (image: string | File) => operator.post('/photos/api/store', formDataOf({ image }));
    return { ...operator, store };
  }

  test('is served as it came and as what it is, until it is dropped', async () => {
    const { app, state, store } = withPhotos();
    // The sender's "text/html" has to be ignored in favour of what the bytes show, and the
    // percent-encoded name has to be decoded.
    const { body } = await store(new File([PNG], 'm%C3%B3j%20kot.png', { type: 'text/html' }));
    expect(body.file.name).toBe('mój kot.png');
    const served = await app.request(body.url);
    expect(served.headers.get('Content-Type')).toBe('image/png');
    expect(Buffer.from(await served.arrayBuffer())).toEqual(PNG);
    expect(await (await app.request(body.textUrl)).text()).toBe(PNG.toString('base64'));
    dropFile(state, body.file as KeptFile);
    // "constructor" is a key that objects inherit, so it gives 404 only because `fileResponse`
    // asks for the contents' own keys.
    for (const gone of [body.url, '/operator/files/constructor'])
      expect((await app.request(gone)).status).toBe(404);
  });

  // The text fails as no file at all. The empty file and the disguised page get the type "", which
  // is no image, and the last file is 16 bytes over the limit.
  test.each([
    ['a text', 'photo.png'],
    ['empty', new File([], 'a.png', { type: 'image/png' })],
    ['a page in disguise', new File(['<svg onload="alert(1)"/>'], 'a.png', { type: 'image/png' })],
    ['a PDF where a picture is wanted', new File(['%PDF-1.4'], 'a.pdf')],
    ['too large', new File([PNG, new Uint8Array(10 * 1024 * 1024)], 'a.png')],
  ])('that is %s is refused', async (_what, image) => {
    expect(await withPhotos().store(image)).toMatchObject({
      status: 400,
      body: { data: { field: 'image' } },
    });
  });
});

/**
 * Stands for a list with its newest row first, so `until=4` leaves out row 5 and the second pair
 * is then 2 and 1 instead of 3 and 2.
 */
const ROWS = [5, 4, 3, 2, 1].map((id) => ({ id }));

test.each([
  ['/address', { per_page: 2 }, { data: [5, 4], next_page_url: expect.stringContaining('page=2') }],
  ['/address?page=2&until=4', { per_page: 2 }, { data: [2, 1], next_page_url: null }],
  ['/number', { limit: 2 }, { data: [5, 4], pagination: { current_page: 1, total_pages: 3 } }],
  ['/number', { limit: 2, page: 2 }, { data: [3, 2], next_page_url: expect.stringContaining('page=3') }],
  ['/number?per_page=2&page=3', {}, { data: [1], next_page_url: null }],
  ['/number?per_page=-2&page=-1', {}, { data: [5, 4, 3, 2, 1] }],
  ['/offset', { per_page: 2 }, { rows: [5, 4] }],
  ['/offset', { per_page: 2, offset: 2 }, { rows: [1] }],
  ['/offset', { per_page: 2, offset: 3 }, { rows: [] }],
])('the page at %s with %j', async (path, body, expected) => {
  // The size may come as `per_page` or `limit`, in the body or the address. `offset` counts pages,
  // not rows: 2 with two per page skips four rows and leaves row 1. Negative values still give the
  // whole list from its start.
  const { service, post } = setUp();
  const { open } = service('lists');
  const show = ({ id }: { id: number }) => id;
  open('/address', z.object(paged), (request) => page(request, ROWS, show));
  open('/number', z.object(paged), (request) => numberedPage(request, ROWS, show));
  open('/offset', z.object(paged), (request) => offsetPage(request, ROWS, show));
  expect((await post(`/lists/api${path}`, body)).body).toMatchObject(expected);
});

test.each([
  ['::1', 'http://localhost:8081'],
  ['::ffff:127.0.0.1', 'http://localhost:8081'],
  ['::ffff:192.168.1.7', 'http://192.168.1.7:8081'],
  ['fd00::7', 'http://[fd00::7]:8081'],
])('links in messages lead to where a request to %s has arrived', async (localAddress, address) => {
  const app = new Hono().get('/', (context) => context.text(ownAddress(context)));
  // The third argument becomes the context's `env`, where `ownAddress` looks for the socket.
  // ZELVORA_ADDRESS must be unset here, as it would win over the socket's address.
  const answer = await app.request('/', {}, { incoming: { socket: { localAddress, localPort: 8081 } } });
  expect(await answer.text()).toBe(address);
});
