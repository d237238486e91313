import { APINames, serviceAddress } from '#/app/services/appConfig';

export const PROVIDERS = { google: 'Google', apple: 'Apple', facebook: 'Facebook' } as const;

export type Provider = keyof typeof PROVIDERS;

const FIELDS = ['provider', 'email', 'first_name', 'last_name', 'external_id', 'access_token'] as const;

/** Who has signed in, as the provider tells. Its token opens the account: it is a secret. */
export interface SocialiteCallbackData {
  mobilePhone?: string;
  socialite_data: Record<(typeof FIELDS)[number], string>;
}

const socialite = (path: string) => `${serviceAddress(APINames.LARAVEL_WALLET)}/auth/socialite/${path}`;

export const providerPage = (provider: Provider) => socialite(`${provider}/redirect`);

/** Only the wallet's own service may tell who has signed in. */
function isCallback(address: string): boolean {
  try {
    const [own, given] = [new URL(socialite('tmp')), new URL(address)];
    return given.origin === own.origin && given.pathname.replace(/\/$/, '') === own.pathname;
  } catch {
    return false;
  }
}

function readData(address: string): SocialiteCallbackData | undefined {
  try {
    // A "+" of the Base64 text is read as a blank in a query, which may have been encoded twice.
    const encoded = decodeURIComponent(new URL(address).searchParams.get('data') ?? '').replace(/ /g, '+');
    const bytes = Uint8Array.from(atob(encoded), (letter) => letter.charCodeAt(0));
    const { mobilePhone, socialite_data: told } = JSON.parse(new TextDecoder().decode(bytes));
    const fields = Object.fromEntries(FIELDS.map((name) => [name, told?.[name] ?? '']));
    return { mobilePhone, socialite_data: fields as SocialiteCallbackData['socialite_data'] };
  } catch {
    return undefined;
  }
}

/** What an address of the sign-in says of its end; nothing while it goes on. */
export function endAt(address: string, isLoading: boolean): SocialiteCallbackData | 'failed' | undefined {
  if (!isCallback(address)) return address.includes('reject') ? 'failed' : undefined;
  return isLoading ? undefined : (readData(address) ?? 'failed');
}
