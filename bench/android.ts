/*
 * Prints the size of the wallet's Android bytecode beside the empty app's, then how much of it
 * disappears when a third build leaves out the languages beyond Polish and English.
 */
import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { built, compare } from './stand';

/** In KB, of Hermes' bytecode. */
function bundleSize(folder: string): number {
  // Searched in depth, as only the file's ending is known here.
  const files = readdirSync(folder, { recursive: true }) as string[];
  return statSync(join(folder, files.find((file) => file.endsWith('.hbc'))!)).size / 1024;
}

export function weighAndroid(): void {
  const whole = bundleSize(built('app-android'));
  compare('Android bundle', whole, bundleSize(built('empty-android')), 'KB');
  const added = whole - bundleSize(built('two-languages-android'));
  console.log(
    `${'Of that, the languages beyond Polish and English'.padEnd(56)}${`${added.toFixed(0)} KB`.padStart(10)}`,
  );
}
