import { z } from 'zod';
import { DAY } from '../shared/clock';
import { type Operator, Refusal } from '../shared/http';
import { hashToken, newToken } from '../shared/secrets';
import type { SentCode } from '../shared/sentCodes';
import { type Account, part, type State } from '../shared/state';

export const ACCOUNT_BLOCKED = 1201;
export const ATTEMPT_UNKNOWN = 1202;

/** One login under way, from the number to the PIN. */
export interface Attempt {
  uuid: string;
  startedAt: number;
  /** The hash of the device's token. */
  device?: string;
  code?: SentCode;
  /** The code from the SMS was right, or a provider has vouched for the user. */
  isConfirmed?: boolean;
}

/** For schemas: what the first request of a login tells of the device, and how the later ones name the login. */
export const device = {
  deviceToken: z.string().nullish(),
  deviceInformation: z.string().nullish(),
  deviceUniqueId: z.string().nullish(),
  macAddress: z.string().nullish(),
  ip: z.string().nullish(),
};
export const login = { user_uuid: z.string(), unique_token: z.string() };

const attempts = (state: State) => part<Record<string, Attempt>>(state, 'attempts', () => ({}));

export function beginAttempt({ state, clock }: Operator, account: Account, deviceToken?: string) {
  const all = attempts(state);
  for (const [key, { startedAt }] of Object.entries(all)) if (startedAt < clock.now() - DAY) delete all[key];
  const unique_token = newToken();
  const attempt: Attempt = {
    uuid: account.uuid,
    startedAt: clock.now(),
    device: deviceToken && hashToken(deviceToken),
  };
  all[hashToken(unique_token)] = attempt;
  return { attempt, unique_token };
}

export function attemptOf(state: State, body: { user_uuid: string; unique_token: string }) {
  const attempt = attempts(state)[hashToken(body.unique_token)];
  const account = state.accounts.find((one) => one.uuid === attempt?.uuid);
  if (!attempt || !account || account.uuid !== body.user_uuid) throw new Refusal(ATTEMPT_UNKNOWN);
  return { attempt, account };
}
