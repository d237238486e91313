import type { Dictionary } from './compose';

type File = Promise<{ default: Dictionary }>;

/** Most users read one of these, and need no addresses of the others. */
const frequent: Record<string, () => File[]> = {
  pl: () => [import('./more/pl.json'), import('./dictionaries/pl.json')],
  en: () => [import('./more/en.json'), import('./dictionaries/en.json')],
};

/** The files of a language; what stands in a later one holds. Each is fetched when it is first asked for. */
export async function load(code: string): Promise<Dictionary[]> {
  const files = frequent[code]?.() ?? (await import('./otherLanguages')).fetchFiles(code);
  return (await Promise.all(files)).map((file) => file.default ?? file);
}
