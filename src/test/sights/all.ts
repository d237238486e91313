import { readdirSync } from 'node:fs';
import { basename, dirname, join, sep } from 'node:path';
import type { Sight, Sights } from '.';

const SOURCES = join(__dirname, '..', '..');

export interface NamedSight extends Sight {
  /** Its flow's folder and its own name: "transfers/topUp: by card". */
  title: string;
}

/** The sights of every `sights.ts` in the app. */
export const allSights: NamedSight[] = (readdirSync(SOURCES, { recursive: true }) as string[])
  .filter((file) => basename(file) === 'sights.ts')
  .sort()
  .flatMap((file) => {
    const flow = dirname(file)
      .replaceAll(sep, '/')
      .replace(/^features\//, '');
    const { sights } = require(join(SOURCES, file)) as { sights: Sights };
    return Object.entries(sights).map(([name, sight]) => ({ ...sight, title: `${flow}: ${name}` }));
  });
