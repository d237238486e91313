/*
 * Reads the file's bytes from its address, as a browser's form takes a Blob.
 */
import type { SavedFile } from '../storage/files';

export const filePart = async ({ uri, name, type }: SavedFile): Promise<Blob> =>
  new File([await (await fetch(uri)).blob()], name, { type });
