import { openOutside } from '#/platform/outside/openAddress';
import { toastText } from './notices';

const OPENED = ['http:', 'https:', 'mailto:', 'tel:', 'sms:'];

/** The address when it may be opened: texts of servers and strangers hold others too ("javascript:"). */
export function safeAddress(address: string | null | undefined): string | undefined {
  try {
    const url = new URL(String(address).trim());
    return OPENED.includes(url.protocol) ? url.href : undefined;
  } catch {
    return undefined;
  }
}

/** The address when it may be shown within the app: only pages of the web. */
export function webAddress(address: string | null | undefined): string | undefined {
  const safe = safeAddress(address);
  return safe?.startsWith('http') ? safe : undefined;
}

/** The one way out of the app: web pages, mail, calls and SMS. */
export async function openAddress(address: string | null | undefined): Promise<boolean> {
  const safe = safeAddress(address);
  try {
    if (!safe) throw new Error('Not an address that is opened');
    await openOutside(safe);
    return true;
  } catch {
    toastText('something_was_wrong');
    return false;
  }
}
