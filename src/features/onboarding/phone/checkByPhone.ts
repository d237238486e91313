import { clock } from '#/app/services/clock';
import { session } from '#/app/services/session';
import { settingsStorage, walletStorage } from '#/app/services/storage';
import { Device } from '#/platform/device/device';
import { PushNotifications } from '#/platform/outside/push';
import { type AccountAnswer, askAboutNumber } from './requests';

/** Names the login that has begun here; every later step sends it back. */
export const attempt = () => ({ user_uuid: session.getUuid(), unique_token: session.getUniqueToken() });

/** Nobody waits at the login for a push service that doesn't answer. */
const LONGEST_WAIT = 2_000;

const orNothing = (value: Promise<string>): Promise<string> =>
  new Promise((settle) => {
    const cancel = clock.after(LONGEST_WAIT, () => settle(''));
    value
      .catch(() => '')
      .then((text) => {
        cancel();
        settle(text);
      });
  });

/** What the operator wants to know of the device at every login. */
export async function deviceFacts() {
  const [deviceUniqueId, fcm_token, ip] = await Promise.all([
    Device.getDeviceID(),
    orNothing(PushNotifications.getToken()),
    orNothing(Device.getIpAddress()),
  ]);
  const deviceInformation = Device.getInformation();
  return { deviceInformation, deviceUniqueId, macAddress: Device.getMacAddress(), ip, fcm_token };
}

/** Keeps what the later steps of a login need of its first answer. */
export async function beginAttempt(answer: AccountAnswer | undefined): Promise<AccountAnswer | undefined> {
  const account = answer?.data?.data;
  const token = account?.user_device?.token;
  if (token) await settingsStorage.keep('deviceToken', token);
  if (answer?.status === 200 && account) {
    // What is left of an earlier attempt belongs to another user: its token and answers that are still to come.
    session.logout();
    session.setUuid(account.uuid);
    session.setUniqueToken(account.unique_token);
    if (account.token) session.setToken(account.token);
  }
  return answer;
}

/**
 * Begins a login with the stored number: the answer tells what the account is. One that nobody waits for any
 * more is no answer.
 */
export async function checkByPhone(isWanted: () => boolean): Promise<AccountAnswer | undefined> {
  const [areaCode, mobilePhone, deviceToken, device] = await Promise.all([
    walletStorage.read<string>('areaCode'),
    walletStorage.read<string>('mobilePhone'),
    settingsStorage.read<string>('deviceToken'),
    deviceFacts(),
  ]);
  const answer = await askAboutNumber({ mobilePhone: `${areaCode}${mobilePhone}`, deviceToken, ...device });
  return isWanted() ? beginAttempt(answer) : undefined;
}
