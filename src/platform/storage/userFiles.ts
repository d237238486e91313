import { Directory, Paths } from 'expo-file-system';

/** For what is fetched in a user's name. The phone's backups leave the cache out. */
export const fetchedFiles = new Directory(Paths.cache, 'fetched');

/** Where cameras and pickers put their copies of the user's photos and files. */
const COPIES = ['Camera', 'ImagePicker', 'ImageManipulator', 'DocumentPicker'].map(
  (name) => new Directory(Paths.cache, name),
);

/** Android's web view leaves what was photographed for a page, such as an identity card, in the shared storage. */
const [, owner, app] = /^file:\/\/\/data\/user\/(\d+)\/([\w.]+)\//.exec(Paths.document.uri) ?? [];
if (app) COPIES.push(new Directory(`file:///storage/emulated/${owner}/Android/data/${app}/files`));

/** Removes all files of the user who leaves, and at a start those of one whose app was closed by force. */
export function removeUserFiles(): void {
  for (const folder of [fetchedFiles, ...COPIES]) {
    try {
      if (folder.exists) folder.delete();
    } catch {
      // The next end of a session tries again.
    }
  }
}
