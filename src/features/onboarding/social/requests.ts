/*
 * Asks the wallet service which providers are on offer and what it makes of a signed-in person.
 * Both requests go through ask. The answer of checkAccount is then read with isRefusal and
 * accountOf, which leave a third outcome: neither refused nor let in, as when there was no answer.
 */
import { APINames, DataSource, serviceHeaders } from '#/app/services/dataSource';
import { getCurrentLanguage } from '#/i18n';
import { Device } from '#/platform/device/device';
import { beginAttempt, deviceFacts } from '../phone/checkByPhone';
import { type AccountAnswer } from '../phone/requests';
import { PROVIDERS, type Provider, type SocialiteCallbackData } from './callback';

const FREE_PLAN = 1;

const ask = <Body>(path: string, body: object) =>
  DataSource.use(APINames.LARAVEL_WALLET).read<Body>(path, { headers: serviceHeaders(), body });

/** Those that the operator has switched on. */
export async function loadProviders(): Promise<Provider[] | undefined> {
  const answer = await ask<Record<string, unknown>>('/service/configs/show', {
    keys: ['login_social_facebook', 'login_social_apple', 'login_social_google'],
    'as-key-value': 1,
  });
  // Undefined means that the list couldn't be had; an empty array means that no provider is
  // switched on.
  if (answer?.status !== 200) return undefined;
  // The order of the buttons comes from PROVIDERS, so Google, Apple, Facebook, whatever order the
  // answer has.
  const all = Object.keys(PROVIDERS) as Provider[];
  // The number 1 and the text '1' both count as on. A missing key becomes 'undefined' and counts
  // as off, and so would true.
  return all.filter((provider) => String(answer.data?.[`login_social_${provider}`]) === '1');
}

/** Begins a login with what a provider has told. An answer that nobody waits for any more is no answer. */
export async function checkAccount(
  { mobilePhone, socialite_data }: SocialiteCallbackData,
  isWanted: () => boolean,
): Promise<AccountAnswer | undefined> {
  // Neither of the two needs the other, so they are fetched side by side.
  const [{ fcm_token, ...device }, region] = await Promise.all([deviceFacts(), Device.getCountryCode()]);
  const answer = await ask<AccountAnswer['data']>('/auth/socialite/check-by-phone', {
    mobilePhone,
    ...device,
    deviceToken: '',
    fcn_token: fcm_token,
    language: getCurrentLanguage(),
    planId: FREE_PLAN,
    region,
    socialite_data,
  });
  // Asked only after the answer has come, since the user may have left during the request. No
  // attempt is begun then, and undefined is no refusal, so socialAutologin keeps the stored login.
  return isWanted() ? beginAttempt(answer) : undefined;
}

/** The operator doesn't let this account in. */
export const isRefusal = (answer: AccountAnswer | undefined) =>
  answer?.status === 400 || answer?.status === 401;

export const accountOf = (answer: AccountAnswer | undefined) =>
  answer?.status === 200 ? answer.data?.data : undefined;
