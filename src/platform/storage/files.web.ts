import { setStringAsync } from 'expo-clipboard';
import type { OpenedPlace, SavedFile, ShareOutcome } from './files';
import { fetchedFiles } from './userFiles.web';

/**
 * What a browser shows without running scripts. Any other file would run in the app's own name once it is
 * opened: it can only be downloaded.
 */
const SHOWN = /^(application\/pdf|text\/plain|image\/(png|jpe?g|gif|webp))$/;

export function saveFile(name: string, type: string, content: Uint8Array): SavedFile {
  const before = fetchedFiles.get(name);
  if (before) URL.revokeObjectURL(before);
  const safe = SHOWN.test(type) ? type : 'application/octet-stream';
  const uri = URL.createObjectURL(new Blob([content as BlobPart], { type: safe }));
  fetchedFiles.set(name, uri);
  return { uri, name, type: safe };
}

export const discardFile = (uri: string): void => URL.revokeObjectURL(uri);

export async function downloadFile({ uri, name }: SavedFile): Promise<ShareOutcome> {
  const link = document.createElement('a');
  link.href = uri;
  link.download = name;
  link.click();
  return 'shared';
}

/** Shows the system's sheet where there is one. */
async function share(data: ShareData): Promise<ShareOutcome | undefined> {
  if (!navigator.canShare?.(data)) return undefined;
  try {
    await navigator.share(data);
    return 'shared';
  } catch (error) {
    return (error as Error).name === 'AbortError' ? 'dismissed' : undefined;
  }
}

export async function shareFile(file: SavedFile): Promise<ShareOutcome> {
  const content = await (await fetch(file.uri)).blob();
  const files = [new File([content], file.name, { type: file.type })];
  return (await share({ files })) ?? downloadFile(file);
}

export async function shareText(message: string, title?: string): Promise<ShareOutcome> {
  const done = await share({ text: message, title });
  if (done) return done;
  // Long after the press many browsers refuse to copy, which the library doesn't tell.
  const isLate = navigator.userActivation?.isActive === false;
  await (isLate ? navigator.clipboard.writeText(message) : setStringAsync(message));
  return 'copied';
}

/** Browsers open a window only at a press, not when an answer comes: this one waits for it. */
export function openPlace(): OpenedPlace {
  const opened = window.open('', '_blank');
  if (opened) opened.opener = null;
  const close = () => opened?.close();
  const showPage = async (address: string) => {
    if (!opened) throw new Error('The browser opens no window');
    opened.location.replace(address);
  };
  const showFile = async (file: SavedFile) => {
    if (SHOWN.test(file.type)) return showPage(file.uri);
    close();
    await downloadFile(file);
  };
  return { showPage, showFile, close };
}
