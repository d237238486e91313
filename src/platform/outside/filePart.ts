import type { SavedFile } from '../storage/files';

/** A file as a form takes it. Phones read it from its address while they send. */
export const filePart = async ({ uri, name, type }: SavedFile) => ({ uri, name, type }) as unknown as Blob;
