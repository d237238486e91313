/*
 * Finds the sights by searching the source tree when the module loads, and gives each a title from
 * its folder and name.
 */
import { readdirSync } from 'node:fs';
import { basename, dirname, join, sep } from 'node:path';
import type { AnySight } from '.';

const SOURCES = join(__dirname, '..', '..');

/** The sights of every `sights.ts` in the app. */
export const allSights: AnySight[] = (readdirSync(SOURCES, { recursive: true }) as string[])
  .filter((file) => basename(file) === 'sights.ts')
  .sort()
  .flatMap((file) => {
    // `features/transfers/topUp/sights.ts` gives `transfers/topUp`.
    const flow = dirname(file)
      .replaceAll(sep, '/')
      .replace(/^features\//, '');
    const { sights } = require(join(SOURCES, file)) as { sights: Record<string, AnySight> };
    return Object.entries(sights).map(([name, sight]) => ({ ...sight, title: `${flow}: ${name}` }));
  });
