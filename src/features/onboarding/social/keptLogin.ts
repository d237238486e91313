import { settingsStorage } from '#/app/services/storage';
import { secureStore } from '#/platform/storage/secureStore';
import type { Provider, SocialiteCallbackData } from './callback';

const LOGIN = 'socialLogin';
const PROVIDER = 'loginProvider';

/** Keeps what lets the user in at the next start. Where that fails, he signs in again. */
export async function keepLogin(provider: Provider, account: SocialiteCallbackData): Promise<void> {
  await settingsStorage.keep(PROVIDER, provider);
  await secureStore.set(LOGIN, JSON.stringify(account)).catch(() => {});
}

export async function keptLogin(): Promise<SocialiteCallbackData | undefined> {
  // An iPhone's keychain outlives the app; the plain mark doesn't.
  if (!(await settingsStorage.read(PROVIDER))) return undefined;
  try {
    return JSON.parse((await secureStore.get(LOGIN)) ?? '');
  } catch {
    return undefined;
  }
}

/** The next sign-in starts anew, at the provider's page. */
export async function logoutSocial(): Promise<void> {
  await Promise.allSettled([settingsStorage.removeItem(PROVIDER), secureStore.remove(LOGIN)]);
}
