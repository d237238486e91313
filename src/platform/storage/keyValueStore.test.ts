/*
 * Plays browser tabs by loading the store's module several times over one fake `localStorage`.
 * What the tabs share goes through that object, and what sets them apart lives in each module's
 * own map. The second test makes the object unreachable, so that only the map is left.
 */
import type { keyValueStore } from './keyValueStore';

/** A tab of its own: the module anew, the same store of the browser. */
function openTab() {
  let tab!: typeof keyValueStore;
  jest.isolateModules(() => {
    tab = require('./keyValueStore').keyValueStore;
  });
  return tab;
}

const AREA = '@walletApi_areaCode';
const NAME = '@quintaro_firstName';
const THEME = '@quintaro_theme';

afterEach(() => {
  delete (globalThis as any).localStorage;
});

test('two tabs share the settings, but each goes on with the number and name of its own login', async () => {
  const kept: Record<string, string> = {};
  // Defined this way the methods aren't enumerable, so `Object.keys(localStorage)` lists stored
  // keys alone, and `getAllKeys` doesn't return `getItem` as one.
  Object.defineProperties(kept, {
    getItem: { value: (key: string) => kept[key] ?? null },
    setItem: { value: (key: string, value: string) => void (kept[key] = value) },
    removeItem: { value: (key: string) => void delete kept[key] },
  });
  (globalThis as any).localStorage = kept;

  const [one, other] = [openTab(), openTab()];
  await one.setItem(AREA, '48');
  await other.setItem(AREA, '49');
  await one.setItem(NAME, 'Anna');
  await other.setItem(NAME, 'Jan');
  await one.setItem(THEME, 'default');
  await other.setItem(THEME, 'dark');
  expect(await Promise.all([AREA, NAME, THEME].map((key) => one.getItem(key)))).toEqual([
    '48',
    'Anna',
    'dark',
  ]);
  await one.removeItem(AREA);
  // The removal is remembered as null, which differs from a key that was never read.
  expect([await one.getItem(AREA), await other.getItem(AREA)]).toEqual([null, '49']);
  expect((await one.getAllKeys()).slice().sort()).toEqual([NAME, THEME]);
});

test('where the browser keeps nothing, a value lasts as long as the page', async () => {
  // Without `configurable`, the `delete` after each test would throw.
  Object.defineProperty(globalThis, 'localStorage', {
    configurable: true,
    get() {
      throw new Error('The operation is insecure');
    },
  });
  const tab = openTab();
  expect(await tab.getItem(THEME)).toBeNull();
  await tab.setItem(THEME, 'dark');
  expect([await tab.getItem(THEME), await tab.getAllKeys()]).toEqual(['dark', [THEME]]);
  await tab.multiRemove([THEME]);
  expect(await tab.getItem(THEME)).toBeNull();
});
