import { AESEncryptionKey, AESSealedData, aesDecryptAsync, aesEncryptAsync } from 'expo-crypto';
import { bytesOf } from './bytes';
import { secureStore } from './secureStore';

const KEY_NAME = 'draftKey';

async function keptOrNewKey(): Promise<AESEncryptionKey> {
  const kept = await secureStore.get(KEY_NAME);
  if (kept) return AESEncryptionKey.import(kept, 'base64');
  const made = await AESEncryptionKey.generate();
  await secureStore.set(KEY_NAME, await made.encoded('base64'));
  return made;
}

let known: Promise<AESEncryptionKey> | undefined;

function key(): Promise<AESEncryptionKey> {
  known ??= keptOrNewKey().catch((error) => {
    // A locked phone gives no secrets, but will again.
    known = undefined;
    throw error;
  });
  return known;
}

/** Makes text unreadable to all but this app on this device. Both ways raise when they can't be gone. */
export const cipher = {
  async seal(text: string): Promise<string> {
    const sealed = await aesEncryptAsync(new TextEncoder().encode(text), await key());
    return sealed.combined('base64');
  },
  async open(sealed: string): Promise<string> {
    const bytes = bytesOf(sealed);
    return new TextDecoder().decode(await aesDecryptAsync(AESSealedData.fromCombined(bytes), await key()));
  },
};
