import type { Table } from './tables';

const loaders = {
  drawings: () => import('./drawings'),
};

export const tables: Partial<Record<keyof typeof loaders, Table>> = {};

/** Browsers fetch a table when its first picture is shown, so the first screen doesn't wait for all. */
export async function loadTable(name: keyof typeof loaders): Promise<void> {
  tables[name] ??= (await loaders[name]())[name];
}
