import { session } from '#/app/services/session';
import { settingsStorage } from '#/app/services/storage';
import { type ContactClicks, countClick } from './contactList';

/** Whom each user of the device has chosen, and how often. */
type ClicksByUser = { [uuid: string]: ContactClicks[] | undefined };

const CLICKS = 'userContactsClicks';

async function readAll(): Promise<ClicksByUser> {
  const kept = await settingsStorage.read<ClicksByUser>(CLICKS);
  // A bare list doesn't say whose it is.
  return kept && typeof kept === 'object' && !Array.isArray(kept) ? kept : {};
}

const listOf = (all: ClicksByUser, uuid: string) => (Array.isArray(all[uuid]) ? all[uuid] : []);

export const readClicks = async (): Promise<ContactClicks[]> => listOf(await readAll(), session.getUuid());

/** Those who are chosen often stand at the top from the next time on. */
export async function trackUserContactClicks(number: string): Promise<void> {
  const uuid = session.getUuid();
  const all = await readAll();
  await settingsStorage.keep(CLICKS, { ...all, [uuid]: countClick(listOf(all, uuid), number) });
}
