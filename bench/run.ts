// Measures the app, where that makes sense against an empty one in the same navigators:
// npm run bench -- [start | android | sights [pattern] | frames | history]
import type { Browser } from '@playwright/test';
import { weighAndroid } from './android';
import { timeFrames } from './frames';
import { timeLongHistory } from './history';
import { timeSights } from './sights';
import { built, withBrowser, withWallet } from './stand';
import { timeStart } from './start';

const [name, pattern = '.'] = process.argv.slice(2);

/** In the build for tests, which hands out the app's insides. */
const inKit = (measure: (browser: Browser, address: string) => Promise<void>) => () =>
  withWallet(built('kit'), (address) => withBrowser((browser) => measure(browser, address)));

const MEASURES: Record<string, () => unknown> = {
  start: timeStart,
  android: weighAndroid,
  sights: inKit((browser, address) => timeSights(browser, address, new RegExp(pattern, 'i'))),
  frames: inKit(timeFrames),
  history: inKit(timeLongHistory),
};

async function main(): Promise<void> {
  if (name && !MEASURES[name]) throw new Error(`The measures are: ${Object.keys(MEASURES).join(', ')}`);
  console.log('Building and measuring ...');
  for (const measure of name ? [MEASURES[name]] : Object.values(MEASURES)) await measure();
}

void main();
