import { File, Paths } from 'expo-file-system';
import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { Linking, Platform, Share } from 'react-native';
import { fetchedFiles } from './userFiles';

/** A file that the app has at hand: for pictures, frames and the share sheet. */
export interface SavedFile {
  uri: string;
  name: string;
  /** "application/pdf", "image/png" ... */
  type: string;
}

/** Not every sheet tells that it was put away; then it counts as "shared". */
export type ShareOutcome = 'shared' | 'dismissed' | 'copied';

/** Writes a file in place of an earlier one with its name. It goes with the session. */
export function saveFile(name: string, type: string, content: Uint8Array): SavedFile {
  // A name from outside must not lead to another folder.
  const file = new File(fetchedFiles, name.split(/[\\/]/).pop() || 'file');
  file.create({ intermediates: true, overwrite: true });
  file.write(content);
  return { uri: file.uri, name, type };
}

/** Removes the app's own copy of a photo or a picked file. */
export function discardFile(uri: string): void {
  try {
    // Anything else is the user's original.
    if (uri.startsWith(Paths.cache.uri)) new File(uri).delete();
  } catch {
    // The system has swept it away already.
  }
}

const outcome = ({ action }: { action: string }): ShareOutcome =>
  action === Share.dismissedAction ? 'dismissed' : 'shared';

/** The system's sheet: it sends a file to other apps, and can keep or open it. */
export async function shareFile({ uri, name, type }: SavedFile): Promise<ShareOutcome> {
  if (Platform.OS === 'ios') return outcome(await Share.share({ url: uri }));
  if (!(await isAvailableAsync())) throw new Error('Nothing to share with');
  await shareAsync(uri, { mimeType: type, dialogTitle: name });
  return 'shared';
}

export const downloadFile = shareFile;

export async function shareText(message: string, title?: string): Promise<ShareOutcome> {
  try {
    return outcome(await Share.share({ message, title }));
  } catch {
    // So an iPhone also tells that the user gave up in the chosen app.
    return 'dismissed';
  }
}

/** A place outside of the app for what a request is still to bring. */
export interface OpenedPlace {
  showPage: (address: string) => Promise<void>;
  showFile: (file: SavedFile) => Promise<void>;
  /** Nothing came. */
  close: () => void;
}

export const openPlace = (): OpenedPlace => ({
  showPage: async (address) => void (await Linking.openURL(address)),
  showFile: async (file) => void (await shareFile(file)),
  close: () => {},
});
