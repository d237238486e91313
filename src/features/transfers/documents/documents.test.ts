/*
 * Checks how a file's kind is told from two loose texts, and how a document is downloaded: signed
 * for the operator alone, and tried a second time when no file came.
 */
import { session } from '#/app/services/session';
import { documentKind } from './kind';
import { downloadDocument } from './requests';

// The origin that `OWN` below begins with; the other address differs from it in the host alone.
jest.mock('#/platform/outside/operatorOrigin', () => ({ operatorOrigin: 'https://operator.example' }));

// Either text may be missing. For "jpg" the type decides, since of extensions just those with
// "pdf" or "image" in them count.
test.each([
  ['application/pdf', undefined, 'pdf'],
  ['pdf', '', 'pdf'],
  [null, 'pdf', 'pdf'],
  ['png', 'png', 'image'],
  ['jpg', 'jpg', 'image'],
  ['image/webp', null, 'image'],
  [undefined, 'image/jpeg', 'image'],
  ['application/zip', 'zip', undefined],
  [null, null, undefined],
])('type %s with the extension %s is of the kind %s', (type, extension, kind) =>
  expect(documentKind(type, extension)).toBe(kind),
);

describe('a download', () => {
  const OWN = 'https://operator.example/documents/api/file/1';
  const FILE = btoa('%PDF-1.4');
  const download = async (path: string, ...answers: string[]) => {
    session.setUuid('anna');
    session.setToken('secret');
    session.login();
    // Each request takes the next answer, so their order is the order of the attempts.
    global.fetch = jest.fn(async () => new Response(answers.shift()));
    const file = await downloadDocument(path, 'a.pdf', 'application/pdf');
    return { file, requests: jest.mocked(global.fetch).mock.calls.map(([, init]) => init!) };
  };

  test.each([
    [OWN, `Basic ${btoa('anna:secret')}`],
    ['https://elsewhere.example/documents/api/file/1', null],
  ])('from %s is signed with %s', async (path, signature) => {
    const [{ method, headers }] = (await download(path, FILE)).requests;
    expect([method, new Headers(headers).get('Authorization')]).toEqual(['POST', signature]);
  });

  // In the second case the page and the empty answer use up both attempts, and the good file
  // behind them is not reached.
  test('is tried twice, and a page of HTML is no file', async () => {
    expect((await download(OWN, '<html>', FILE)).file).toBeDefined();
    expect((await download(OWN, '<html>', '', FILE)).file).toBeUndefined();
  });
});
