import { Storage, settingsStorage } from '#/app/services/storage';
import { t } from '#/i18n';
import { biometrics } from '#/platform/device/biometrics';
import { secureStore } from '#/platform/storage/secureStore';

const PIN = 'biometricsPin';
const SWITCH = 'loginByBiometrics';

const isOff = async () => (await settingsStorage.read(SWITCH)) === Storage.CONST.NO;

/** The PIN that a finger or a face types for the user. The phone's secure store is its only place. */
export const storedPin = {
  read: (): Promise<string | null> => secureStore.get(PIN).catch(() => null),

  /** Keeps a PIN that was accepted, unless the user has switched this off or the phone has no sensor. */
  async keep(pin: string): Promise<void> {
    try {
      if (!pin || (await isOff()) || !(await biometrics.isSupported())) return;
      await secureStore.set(PIN, pin);
      await settingsStorage.setItem(SWITCH, Storage.CONST.YES);
    } catch {
      // The user types it next time.
    }
  },

  /**
   * Takes it away before it is changed, since an old one would count as a wrong try at every login. Gives the way to
   * put it back, or the new one; a phone that had none gets none, and whoever leaves in between has theirs again from
   * the next login on.
   */
  async takeAway(): Promise<(newPin?: string) => Promise<void>> {
    const kept = await storedPin.read();
    if (kept) await secureStore.remove(PIN).catch(() => {});
    return async (pin) => {
      if (kept) await secureStore.set(PIN, pin ?? kept).catch(() => {});
    };
  },

  isAllowed: async (): Promise<boolean> => (await settingsStorage.read(SWITCH)) === Storage.CONST.YES,

  /** The PIN itself is kept at the next login. */
  allow: (): Promise<void> => settingsStorage.setItem(SWITCH, Storage.CONST.YES),

  /** Another user's finger must not open this account. */
  async forget(): Promise<void> {
    await settingsStorage.setItem(SWITCH, Storage.CONST.NO);
    // Without the switch a PIN that can't be removed opens nothing.
    await secureStore.remove(PIN).catch(() => {});
  },

  isReady: async (): Promise<boolean> =>
    (await storedPin.isAllowed()) && (await biometrics.isSupported()) && Boolean(await storedPin.read()),
};

/** The phone's own prompt. True when it was the owner. */
export const askForOwner = (cancel: string): Promise<boolean> =>
  biometrics.authenticate({
    title: t('login_stages'),
    hint: t('place_your_finger_against_the_sensor'),
    cancel,
  });
