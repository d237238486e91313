import { keyValueStore } from '../storage/keyValueStore';

const KEY = '@device_id';

const random = () => Array.from({ length: 32 }, () => Math.floor(Math.random() * 16).toString(16)).join('');

let known: Promise<string> | undefined;

async function read(): Promise<string> {
  const stored = await keyValueStore.getItem(KEY).catch(() => null);
  if (stored) return stored;
  const id = random();
  await keyValueStore.setItem(KEY, id).catch(() => {});
  return id;
}

/** Phones no longer tell their own number, so this installation gives itself one. It is no secret. */
export const deviceId = (): Promise<string> => (known ??= read());
