import { keyValueStore } from '#/platform/storage/keyValueStore';

export const storageTypes = { WALLET_API: 'walletApi', QUINTARO: 'quintaro' } as const;

type Failure = Error | null | undefined;

/** Numbers stay text ("0012"), other JSON is decoded, what is no JSON stays as it is. */
function decode(text: string | null): any {
  if (text === null) return undefined;
  if (text.trim() === '' || !Number.isNaN(Number(text))) return text;
  try {
    return JSON.parse(text) ?? undefined;
  } catch {
    return text;
  }
}

const encode = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value));

class Namespace {
  constructor(private readonly name: string) {}

  private stored = (key: string) => `@${this.name}_${key}`;

  /** The callback gets the decoded value, the promise the raw text. */
  getItem(key: string, callback?: (error: Failure, value?: any) => void): Promise<string | null> {
    return keyValueStore.getItem(
      this.stored(key),
      callback && ((error, text) => callback(error, decode(text ?? null))),
    );
  }

  /** The decoded value; nothing when it is missing or can't be read. */
  async read<Value = unknown>(key: string): Promise<Value | undefined> {
    return decode(await keyValueStore.getItem(this.stored(key)).catch(() => null));
  }

  setItem(key: string, value: unknown, callback?: (error: Failure) => void): Promise<void> {
    if (value === undefined) throw new Error(`The Value of "${key}" key is required!`);
    return keyValueStore.setItem(this.stored(key), encode(value), callback);
  }

  /** For what the app can do without: a full store, say, changes nothing. */
  async keep(key: string, value: unknown): Promise<void> {
    await this.setItem(key, value).catch(() => {});
  }

  removeItem(key: string, callback?: (error: Failure) => void): Promise<void> {
    return keyValueStore.removeItem(this.stored(key), callback);
  }

  async hasItem(
    key: string,
    callback?: (has: boolean) => void,
    onError?: (error: unknown) => void,
  ): Promise<boolean> {
    try {
      const has = (await keyValueStore.getAllKeys()).includes(this.stored(key));
      callback?.(has);
      return has;
    } catch (error) {
      onError?.(error);
      throw error;
    }
  }

  multiRemove(
    keys: string[],
    callback?: (errors?: readonly (Failure | null)[] | null) => void,
  ): Promise<void> {
    return keyValueStore.multiRemove(keys.map(this.stored), callback);
  }

  getAllKeys(
    callback?: (error: Failure, keys?: readonly string[] | null) => void,
  ): Promise<readonly string[]> {
    return keyValueStore.getAllKeys(callback);
  }
}

class Container {
  private values = new Map<string, any>();

  getItem(key: string): any {
    const value = this.values.get(key);
    const isRecord = typeof value === 'object' && value !== null && !Array.isArray(value);
    return isRecord ? { ...value } : value;
  }

  getItemWithReference = (key: string): any => this.values.get(key);
  hasItem = (key: string): boolean => this.values.has(key);

  setItem(key: string, value: unknown): void {
    if (value !== undefined) this.values.set(key, value);
  }

  removeItem(key: string): void {
    this.values.delete(key);
  }

  clear(): void {
    this.values.clear();
  }
}

/** One instance a name, made when it is first asked for. A missing name is reported, never raised. */
export function registry<Item>(make: (name: string) => Item, complaint: string) {
  const items = new Map<string, Item>();
  return {
    use(name: string): Item {
      if (!name) {
        console.error(complaint);
        return undefined as Item;
      }
      let item = items.get(name);
      if (!item) {
        item = make(name);
        items.set(name, item);
      }
      return item;
    },
    remove(name: string): void {
      if (name) items.delete(name);
      else console.error(complaint);
    },
    all: () => [...items.values()],
  };
}

/** What the device keeps, in plain text: settings and marks, never secrets. */
export const Storage = {
  ...registry((name) => new Namespace(name), 'The User name is required!'),
  CONST: Object.freeze({ YES: 'yes', NO: 'no' } as const),
};

/** What the process keeps. */
export const ObjectStorage = registry(() => new Container(), 'The Container name is required!');

export const walletStorage = Storage.use(storageTypes.WALLET_API);
export const settingsStorage = Storage.use(storageTypes.QUINTARO);
