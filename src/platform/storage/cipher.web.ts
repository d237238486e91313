import { bytesOf } from './bytes';

const NONCE_LENGTH = 12;

const resultOf = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

/** That of an earlier visit or of another tab, or else this one from now on. */
async function keptOr(made: CryptoKey): Promise<CryptoKey> {
  const opening = indexedDB.open('cipher');
  opening.onupgradeneeded = () => opening.result.createObjectStore('keys');
  const keys = (await resultOf(opening)).transaction('keys', 'readwrite').objectStore('keys');
  const kept = await resultOf<CryptoKey | undefined>(keys.get('drafts'));
  if (!kept) await resultOf(keys.add(made, 'drafts'));
  return kept ?? made;
}

async function findKey(): Promise<CryptoKey> {
  // Scripts can use it, but nobody can read it.
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // Where the browser keeps nothing, it lasts as long as the page.
  return keptOr(made).catch(() => made);
}

let known: Promise<CryptoKey> | undefined;

const key = () => (known ??= findKey());

export const cipher = {
  async seal(text: string): Promise<string> {
    const iv = crypto.getRandomValues(new Uint8Array(NONCE_LENGTH));
    const sealed = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await key(),
      new TextEncoder().encode(text),
    );
    return btoa(String.fromCharCode(...iv, ...new Uint8Array(sealed)));
  },
  async open(sealed: string): Promise<string> {
    const bytes = bytesOf(sealed);
    const [iv, rest] = [bytes.slice(0, NONCE_LENGTH), bytes.slice(NONCE_LENGTH)];
    return new TextDecoder().decode(await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, await key(), rest));
  },
};
