import { Logo } from './Logo';
import type { tables as all, Table } from './tables';

type Name = keyof typeof all;

export const tables: { [name in Name]?: Table } = { first: { zelvoraLogo: Logo } };

/** Browsers fetch a table when its first picture is shown, so the first screen doesn't wait for all. */
export async function loadTable(name: Name): Promise<void> {
  if (name === 'illustrations') tables.illustrations ??= (await import('./illustrations')).illustrations;
  else tables.drawings ??= (await import('./drawings')).drawings;
}
