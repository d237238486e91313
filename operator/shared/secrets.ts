import { createHash, randomBytes, randomInt, scryptSync, timingSafeEqual } from 'node:crypto';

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

/** Four digits for an SMS or an e-mail. */
export const newCode = () => String(randomInt(10_000)).padStart(4, '0');

/** Tokens are kept as their hash only, so that the state file opens no session. */
export const hashToken = (token: string): string => createHash('sha256').update(token).digest('hex');
