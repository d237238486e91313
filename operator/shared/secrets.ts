import {
  createCipheriv,
  createDecipheriv,
  createHash,
  randomBytes,
  randomInt,
  scryptSync,
  timingSafeEqual,
} from 'node:crypto';

/** What is kept of a PIN: a salt and a slow hash, never the PIN. */
export function hashPin(pin: string): string {
  const salt = randomBytes(16).toString('hex');
  return `${salt}:${scryptSync(pin, salt, 32).toString('hex')}`;
}

export function isPin(pin: string, kept: string | undefined): boolean {
  const [salt, hash] = kept?.split(':') ?? [];
  return Boolean(hash) && timingSafeEqual(scryptSync(pin, salt, 32), Buffer.from(hash, 'hex'));
}

export const newToken = (): string => randomBytes(24).toString('hex');

/** For what its number alone opens: nobody comes upon it by counting. */
export const newNumber = (): number => randomInt(1e12, 2 ** 47);

/** Four digits for an SMS or an e-mail. */
export const newCode = () => String(randomInt(10_000)).padStart(4, '0');

/** Tokens are kept as their hash only, so that the state file opens no session. */
export const hashToken = (token: string): string => createHash('sha256').update(token).digest('hex');

const sealingKey = (secret: string) => createHash('sha256').update(secret).digest();

/** Keeps a text so that only who brings the same secret can read it. */
export function seal(text: string, secret: string): string {
  const start = randomBytes(12);
  const cipher = createCipheriv('aes-256-gcm', sealingKey(secret), start);
  const sealed = [cipher.update(text, 'utf8'), cipher.final()];
  return Buffer.concat([start, cipher.getAuthTag(), ...sealed]).toString('base64');
}

export function unseal(sealed: string, secret: string): string {
  const bytes = Buffer.from(sealed, 'base64');
  const decipher = createDecipheriv('aes-256-gcm', sealingKey(secret), bytes.subarray(0, 12));
  decipher.setAuthTag(bytes.subarray(12, 28));
  return decipher.update(bytes.subarray(28), undefined, 'utf8') + decipher.final('utf8');
}
