import type { Context, Hono, HonoRequest } from 'hono';
import { z } from 'zod';
import { newToken } from './secrets';
import { part, type State } from './state';

/** A file with its content. */
export interface Upload {
  name: string;
  type: string;
  bytes: Uint8Array;
}

/** What a record remembers of its file. Nobody can guess the id, so its address needs no login. */
export interface KeptFile {
  id: string;
  name: string;
  type: string;
  size: number;
}

/** The part of the state with the contents, as Base64 by id. `keptState` writes each to a file of its own, once. */
export const CONTENTS = 'fileContents';

const contents = (state: State) => part<Record<string, string>>(state, CONTENTS, () => ({}));
const files = (state: State) => part<Record<string, KeptFile>>(state, 'files', () => ({}));

/** How each kind begins, in hexadecimal digits. What a sender calls the file counts for nothing. */
const BEGINNINGS = {
  'image/jpeg': /^ffd8ff/,
  'image/png': /^89504e470d0a1a0a/,
  'image/gif': /^47494638/,
  'image/webp': /^52494646.{8}57454250/,
  'application/pdf': /^255044462d/,
};

const LARGEST = 10 * 1024 * 1024;

function typeOf(bytes: Uint8Array): string {
  const beginning = Buffer.from(bytes.subarray(0, 12)).toString('hex');
  return Object.entries(BEGINNINGS).find(([, known]) => known.test(beginning))?.[0] ?? '';
}

const upload = z
  .custom<Upload>((value) => ArrayBuffer.isView((value as Upload | undefined)?.bytes), 'No file')
  .refine(({ bytes }) => bytes.length <= LARGEST, 'The file is too large');

/** For the schema of a form. */
export const picture = upload.refine(({ type }) => type.startsWith('image/'), 'No picture');
export const pictureOrPdf = upload.refine(({ type }) => type !== '', 'Neither a picture nor a PDF');

/** Phones send a file's name percent-encoded. */
function plainName(name: string): string {
  try {
    return decodeURIComponent(name);
  } catch {
    return name;
  }
}

/** The texts and files of a form, read to their end. A name with "[]" behind it gives a list. */
export async function readForm(request: HonoRequest): Promise<Record<string, unknown>> {
  const read = async (value: string | File) => {
    if (typeof value === 'string') return value;
    const bytes = new Uint8Array(await value.arrayBuffer());
    return { name: plainName(value.name), type: typeOf(bytes), bytes } satisfies Upload;
  };
  const fields = Object.entries(await request.parseBody({ all: true })).map(async ([name, value]) => [
    name,
    await (Array.isArray(value) ? Promise.all(value.map(read)) : read(value)),
  ]);
  return Object.fromEntries(await Promise.all(fields));
}

/** Keeps an upload, or a file of the operator's own making. */
export function keepFile(state: State, { name, type, bytes }: Upload): KeptFile {
  const file = { id: newToken(), name, type, size: bytes.length };
  files(state)[file.id] = file;
  contents(state)[file.id] = Buffer.from(bytes).toString('base64');
  return file;
}

export function dropFile(state: State, { id }: KeptFile): void {
  delete files(state)[id];
  delete contents(state)[id];
}

/** Where a file is served: as it is, or as Base64 text. */
export const fileAddress = (context: Context, { id }: KeptFile, form?: 'base64'): string =>
  new URL(`/operator/files/${id}${form ? `?as=${form}` : ''}`, context.req.url).href;

/** A kept file as the answer of any route. */
export function fileResponse(state: State, id: string, form?: 'base64'): Response {
  if (!Object.hasOwn(contents(state), id)) return new Response(null, { status: 404 });
  const text = contents(state)[id];
  return new Response(form ? text : Buffer.from(text, 'base64'), {
    headers: {
      'Content-Type': form ? 'text/plain' : files(state)[id].type,
      'X-Content-Type-Options': 'nosniff',
      // Bills and identity cards don't belong into any cache.
      'Cache-Control': 'no-store',
    },
  });
}

export function keptFiles({ app, state }: { app: Hono; state: State }) {
  app.get('/operator/files/:id', ({ req }) =>
    fileResponse(state, req.param('id'), req.query('as') === 'base64' ? 'base64' : undefined),
  );
}
