import { screenProps, takeNews } from '#/app/services/screenProps';
import { session } from '#/app/services/session';
import { fetchConfigs } from './requests';
import { settingsFrom } from './settings';

/** Asks which features are on and how services are reached. Tells whether all of it is known now. */
export async function loadConfig(): Promise<boolean> {
  // Whose entries count is known only with the user's record.
  if (!session.getData()) await screenProps().getUser();
  const entries = await fetchConfigs();
  if (!entries) return false;
  takeNews(settingsFrom(entries, session.getData()?.user_id, screenProps()));
  // Without the record the user's own entries still have to be read.
  return Boolean(session.getData());
}
