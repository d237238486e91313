const NONCE_LENGTH = 12;

let known: Promise<CryptoKey> | undefined;

/** A browser has no safe place for a key, so it lasts as long as the page, and can't be exported. */
const key = () =>
  (known ??= crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']));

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
    const bytes = Uint8Array.from(atob(sealed), (letter) => letter.charCodeAt(0));
    const [iv, rest] = [bytes.slice(0, NONCE_LENGTH), bytes.slice(NONCE_LENGTH)];
    return new TextDecoder().decode(await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, await key(), rest));
  },
};
