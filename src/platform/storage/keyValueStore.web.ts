/**
 * What this page knows better than the browser's store: values that it didn't take, because it is full or
 * forbidden, and all that a login goes by. Another tab may be at another user's, and writes to the same store.
 */
const own = new Map<string, string | null>();

const isOfLogin = (key: string) => key.startsWith('@walletApi_') || key === '@quintaro_firstName';

function read(key: string): string | null {
  const known = own.get(key);
  if (known !== undefined) return known;
  let value: string | null = null;
  try {
    value = localStorage.getItem(key);
  } catch {
    // Forbidden: nothing was kept.
  }
  if (isOfLogin(key)) own.set(key, value);
  return value;
}

function write(key: string, value: string | null): void {
  own.set(key, value);
  try {
    if (value === null) localStorage.removeItem(key);
    else localStorage.setItem(key, value);
    if (!isOfLogin(key)) own.delete(key);
  } catch {
    // It lasts as long as the page.
  }
}

function allKeys(): string[] {
  const keys = new Set(own.keys());
  try {
    for (const key of Object.keys(localStorage)) keys.add(key);
  } catch {
    // Forbidden: there are no others.
  }
  return [...keys].filter((key) => read(key) !== null);
}

type Callback<Value = void> = (error: null, value?: Value) => void;

async function settle<Value>(value: Value, callback?: Callback<Value>): Promise<Value> {
  callback?.(null, value);
  return value;
}

/** Plain text by key that survives a reload where the browser allows it. Never for secrets. */
export const keyValueStore = {
  getItem: (key: string, callback?: Callback<string | null>) => settle(read(key), callback),
  setItem: (key: string, value: string, callback?: Callback) => settle(write(key, value), callback),
  removeItem: (key: string, callback?: Callback) => settle(write(key, null), callback),
  multiRemove: (keys: string[], callback?: Callback) =>
    settle(
      keys.forEach((key) => write(key, null)),
      callback,
    ),
  getAllKeys: (callback?: Callback<string[]>) => settle(allKeys(), callback),
};
