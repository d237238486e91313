import type { ComponentType } from 'react';
import { Logo } from './Logo';
import type { DrawingProps } from './PathIcon';

/** A path on the grid of 24 units, or a component that draws. */
export type Table = Record<string, string | ComponentType<DrawingProps>>;

/** On phones all pictures are at hand at once. */
export const tables = {
  /** What the first screen shows. */
  first: { zelvoraLogo: Logo } as Table | undefined,
  get illustrations(): Table | undefined {
    return require('./illustrations').illustrations;
  },
  get drawings(): Table | undefined {
    return require('./drawings').drawings;
  },
};

export async function loadTable(_name: keyof typeof tables): Promise<void> {}
