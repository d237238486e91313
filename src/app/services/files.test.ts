/*
 * Exercises the fetching of files against a faked `fetch`: which addresses get the user's
 * signature, which answers count as a file, and under which type a file is kept. Every test starts
 * logged in as the same user, since both the signature and the check for a changed session depend
 * on it.
 */
import { fetchFile, saveBase64 } from './files';
import { session } from './session';

jest.mock('#/platform/outside/operatorOrigin', () => ({ operatorOrigin: 'https://operator.example' }));

const PDF = { name: 'codes.pdf', type: 'application/pdf' };

/** Answers every request with a small file. `onTheWay` happens before the first answer. */
const answer = (onTheWay?: () => void) => {
  // Jest records a call before it runs this function, so the count is already 1 during the first
  // request.
  global.fetch = jest.fn(async () => {
    if (jest.mocked(global.fetch).mock.calls.length === 1) onTheWay?.();
    return new Response('%PDF-1.4', { headers: { 'Content-Type': 'text/html; charset=utf-8' } });
  });
  // A function, because no request has been made yet when `answer` returns.
  return () => jest.mocked(global.fetch).mock.calls[0][1]?.headers;
};

beforeEach(() => {
  session.setUuid('anna');
  session.setToken('secret');
  session.login();
});

const LOGIN = `Basic ${btoa('anna:secret')}`;

// The third address resolves to /dovrin/api/v1/report, so the signature must follow the resolved
// path, not the written one. The last two merely contain the operator's host name; their own hosts
// differ.
test.each([
  ['https://operator.example/wallet/api/pdf/1', LOGIN],
  ['https://operator.example/dovrin/api/v1/report', 'Bearer tips'],
  ['https://operator.example/wallet/api/../../dovrin/api/v1/report', 'Bearer tips'],
  ['https://operator.example/operator/files/1', undefined],
  ['https://operator.example.evil.com/wallet/api/pdf/1', undefined],
  ['https://elsewhere.example/operator.example/wallet/api/', undefined],
])('%s is signed with %s', async (address, signature) => {
  session.setDovrinToken('tips');
  const headers = answer();
  expect(await fetchFile(address, PDF)).toMatchObject(PDF);
  expect(new Headers(headers()).get('Authorization') ?? undefined).toBe(signature);
});

test.each([
  ['bytes', '%PDF-1.4', 200, true],
  ['Base64 text', btoa('%PDF-1.4'), 200, true],
  ['an error as JSON', '{"error":"Refused"}', 200, false],
  ['something else as Base64 text', btoa('Refused'), 200, false],
  ['a document with the status of a failure', '%PDF-1.4', 500, false],
])('where only a PDF will do: %s', async (_name, body, status, isTaken) => {
  global.fetch = async () => new Response(body, { status });
  const file = await fetchFile('https://elsewhere.example/a', { ...PDF, isPdf: true });
  expect(file !== undefined).toBe(isTaken);
});

// The body has 8 bytes. Against 20 announced it is incomplete, against 5 it is not; with a
// Content-Encoding the announced length isn't compared at all.
test.each([
  ['that broke off on the way is none', { 'Content-Length': '20' }, false],
  ['that was packed on the way is whole', { 'Content-Length': '5' }, true],
  ['that packing has made longer is whole', { 'Content-Length': '20', 'Content-Encoding': 'gzip' }, true],
])('a file %s', async (_which, headers: Record<string, string>, isTaken) => {
  global.fetch = async () => new Response('%PDF-1.4', { headers });
  expect((await fetchFile('https://elsewhere.example/a.pdf', PDF)) !== undefined).toBe(isTaken);
});

test('a file that arrives after the logout is dropped', async () => {
  // The logout happens inside the request, after `fetchFile` has noted the session it began in.
  answer(() => session.logout());
  expect(await fetchFile('https://elsewhere.example/a.pdf', PDF)).toBeUndefined();
});

test('what could run as a page of the app is never shown as one', async () => {
  answer();
  // No type is given, so the answer's "text/html; charset=utf-8" decides, cut at the semicolon.
  const file = await fetchFile('https://elsewhere.example/a', { name: 'a' });
  expect(file?.type).toBe('application/octet-stream');
  expect(saveBase64('a.svg', 'image/svg+xml', btoa('<svg/>')).type).toBe('application/octet-stream');
});
