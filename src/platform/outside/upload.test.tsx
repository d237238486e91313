/*
 * Runs `upload` against a fake request that hands the form's parts to the test and never answers,
 * so an upload here can only end by being given up.
 */
import { upload } from './upload';

/** The phone's own form, which tells the parts that the system is to send. */
const PhoneForm = jest.requireActual('react-native/Libraries/Network/FormData').default;

type Part = { fieldName: string; string?: string; uri?: string; headers: Record<string, string> };

/** Starts an upload that is never answered. */
function start(fields: object) {
  // `upload` looks up both globals when it runs, so they are replaced before the call.
  global.FormData = PhoneForm;
  const sent = new Promise<Part[]>((resolve) => {
    global.XMLHttpRequest = class {
      upload = {};
      onabort = () => {};
      open() {}
      send = (form: typeof PhoneForm) => resolve(form.getParts());
      /**
       * `upload` puts its own rejection in `onabort`; calling it here is what ends `done`.
       */
      abort = () => this.onabort();
    } as never;
  });
  const abort = new AbortController();
  const done = upload('/a', { method: 'POST', headers: {}, fields, signal: abort.signal, onProgress() {} });
  return { sent, done, giveUp: () => abort.abort() };
}

test('a phone sends a form in its order, each file from where it lies', async () => {
  const front = { uri: 'file:///cache/1.jpg', name: 'front.jpg', type: 'image/jpeg', size: 9 };
  // Four fields make four parts: `back` is left out, and the list gives two under one name.
  const parts = await start({ user_uuid: 'u', front, back: undefined, 'ids[]': [1, 2] }).sent;
  expect(parts.map(({ fieldName, string, uri }) => `${fieldName}=${string ?? uri}`)).toEqual([
    'user_uuid=u',
    'front=file:///cache/1.jpg',
    'ids[]=1',
    'ids[]=2',
  ]);
  expect(parts[1].headers['content-type']).toBe('image/jpeg');
});

test.each([
  ['while its files are read', false],
  ['on its way', true],
])('an upload that is given up %s ends', async (_when, hasLeft) => {
  const { sent, done, giveUp } = start({ name: 'Ola' });
  // Without this wait the signal is aborted while the form is still being built, and `upload`
  // throws before it makes a request.
  if (hasLeft) await sent;
  giveUp();
  await expect(done).rejects.toThrow(/upload/);
});
