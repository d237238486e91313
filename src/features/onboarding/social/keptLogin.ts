import { settingsStorage } from '#/app/services/storage';
import { secureStore } from '#/platform/storage/secureStore';
import type { Provider, SocialiteCallbackData } from './callback';

const LOGIN = 'socialLogin';
const PROVIDER = 'loginProvider';

/** Keeps what lets the user in at the next start. Where that fails, they sign in again. */
export async function keepLogin(
  provider: Provider,
  { mobilePhone, socialite_data }: SocialiteCallbackData,
  /** The operator may have exchanged the provider's token for a newer one. */
  access_token = socialite_data.access_token,
): Promise<void> {
  await settingsStorage.keep(PROVIDER, provider);
  const account = { mobilePhone, socialite_data: { ...socialite_data, access_token } };
  await secureStore.set(LOGIN, JSON.stringify(account)).catch(() => {});
}

export async function keptLogin(): Promise<[Provider, SocialiteCallbackData] | undefined> {
  // An iPhone's keychain outlives the app; the plain mark doesn't.
  const provider = await settingsStorage.read<Provider>(PROVIDER);
  if (!provider) return undefined;
  try {
    return [provider, JSON.parse((await secureStore.get(LOGIN)) ?? '')];
  } catch {
    return undefined;
  }
}

/** The next sign-in starts anew, at the provider's page. */
export async function logoutSocial(): Promise<void> {
  await Promise.allSettled([settingsStorage.removeItem(PROVIDER), secureStore.remove(LOGIN)]);
}
