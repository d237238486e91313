import { languageTag } from '#/i18n';
import { formDataOf } from '#/platform/outside/upload';
import { bytesOf } from '#/platform/storage/bytes';
import {
  downloadFile,
  openPlace,
  type SavedFile,
  type ShareOutcome,
  saveFile,
  shareFile,
  shareText,
} from '#/platform/storage/files';
import { fetchWithin } from './dataSource';
import { toastText } from './notices';
import { webAddress } from './openAddress';
import { signatureAt, signer } from './signing';

export type { SavedFile };

/** For a file to arrive. */
const LONGEST_DOWNLOAD = 120_000;

/** Keeps a file that came as Base64 text. */
export const saveBase64 = (name: string, type: string, text: string): SavedFile =>
  saveFile(name, type, bytesOf(text));

const beginsAsPdf = (bytes: Uint8Array) => String.fromCharCode(...bytes.subarray(0, 5)) === '%PDF-';

function pdfIn(sent: Uint8Array): Uint8Array | undefined {
  const bytes = beginsAsPdf(sent) ? sent : bytesOf(new TextDecoder().decode(sent));
  return beginsAsPdf(bytes) ? bytes : undefined;
}

interface Request {
  name: string;
  /** Of the file; the answer says it otherwise. */
  type?: string;
  headers?: Record<string, string>;
  method?: 'GET' | 'POST';
  /** The answer is the file as Base64 text. */
  isBase64?: boolean;
  /** Only a PDF will do, whether it comes as bytes or as Base64 text. */
  isPdf?: boolean;
  /** Posted as a form, in this order. A list repeats its name. */
  form?: Record<string, string | number | (string | number)[]>;
}

/**
 * Fetches a file in the user's name. Nothing comes back when that failed, or when it belongs to an earlier
 * login. It is signed as the service at that address is: nobody else learns who the user is.
 */
export async function fetchFile(
  address: string,
  { name, type, headers, method, isBase64, isPdf, form }: Request,
): Promise<SavedFile | undefined> {
  const session = signer.session();
  const signature = signatureAt(webAddress(address) ?? '');
  try {
    const init = {
      method,
      ...(form && { method: 'POST', body: await formDataOf(form) }),
      headers: {
        'Accept-Language': languageTag(),
        ...(signature && { Authorization: signature }),
        ...headers,
      },
    };
    return await fetchWithin(LONGEST_DOWNLOAD, address, init, async (answer) => {
      const received = new Uint8Array(await answer.arrayBuffer());
      // Android hands over what has come before the connection broke, as if it were all. Browsers tell a packed length.
      const { headers } = answer;
      if (!headers.has('Content-Encoding') && received.length < Number(headers.get('Content-Length')))
        return undefined;
      const sent = isBase64 ? bytesOf(new TextDecoder().decode(received)) : received;
      const content = isPdf ? pdfIn(sent) : sent;
      if (!answer.ok || !content?.byteLength || session !== signer.session()) return undefined;
      const found = answer.headers.get('Content-Type')?.split(';')[0] ?? '';
      return saveFile(name, type ?? found, content);
    });
  } catch {
    return undefined;
  }
}

/**
 * Shows outside of the app what a request brings: the address of a page, or a file. Call it at the press
 * itself: later a browser opens no window. Tells whether there was something to show.
 */
export async function openResult(
  load: () => Promise<string | SavedFile | null | undefined>,
): Promise<boolean> {
  const place = openPlace();
  try {
    const result = await load();
    const page = typeof result === 'string' ? webAddress(result) : undefined;
    if (page) await place.showPage(page);
    else if (result && typeof result !== 'string') await place.showFile(result);
    else {
      place.close();
      return false;
    }
    return true;
  } catch {
    place.close();
    return false;
  }
}

/** Tells what the user did with the sheet; nothing when it didn't open. */
async function tell(sharing: Promise<ShareOutcome>): Promise<ShareOutcome | undefined> {
  try {
    const outcome = await sharing;
    if (outcome === 'copied') toastText('copied');
    return outcome;
  } catch {
    return undefined;
  }
}

/** The share sheet with a text, such as a link; a browser without one copies it. */
export async function share(message: string, title?: string): Promise<void> {
  if (!(await tell(shareText(message, title)))) toastText('something_was_wrong');
}

/** The share sheet with a file; a browser without one downloads it. */
export const sendFile = (file: SavedFile) => tell(shareFile(file));
/** Gives a file to the user to keep. */
export const keepFile = (file: SavedFile) => tell(downloadFile(file));
