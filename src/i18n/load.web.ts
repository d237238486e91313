import type { Dictionary } from './compose';

async function fetchOwn(code: string): Promise<Dictionary[]> {
  const files =
    code === 'en'
      ? [import('./more/en.json'), import('./dictionaries/en.json')]
      : (await import('./otherLanguages')).fetchFiles(code);
  return (await Promise.all<{ default: Dictionary }>(files)).map((file) => file.default ?? file);
}

/** The layers of a language, from the lowest. Each language is fetched when it is first asked for. */
export async function load(code: string): Promise<Dictionary[]> {
  const [{ shared, polish }, own] = await Promise.all([import('./pl'), code !== 'pl' && fetchOwn(code)]);
  return [...shared, ...(own || polish)];
}
