/*
 * Describes the switches that are kept on the server and gives the hook that changes them. A
 * change first lives in the hook as unsaved; after the delay, or on closing, it goes to save,
 * which writes it into the shared screen props and then sends it. A refusal writes the old value
 * back.
 */
import { useRef, useState } from 'react';
import { type Cancel, clock } from '#/app/services/clock';
import { tellEnd } from '#/app/services/notices';
import { type ScreenProps, screenProps, useScreenProps } from '#/app/services/screenProps';
import { session } from '#/app/services/session';
import { useOpening } from '#/app/services/useOpening';
import type { TextKey } from '#/i18n';
import { saveSwitch } from './requests';

const DELAY = 1_000;

/** A setting that the operator keeps for the user. */
export interface KeptSwitch {
  label: TextKey;
  /** Of its entry in the configuration, without the user's id. */
  name: string;
  /**
   * This must give back what write has put in, because save compares the two to learn whether the
   * switch was turned again during the request.
   */
  read: (props: ScreenProps) => boolean;
  write: (props: ScreenProps, isOn: boolean) => Partial<ScreenProps>;
}

export const notificationSwitch = (
  label: TextKey,
  key: keyof ScreenProps['userNotificationSettings'],
): KeptSwitch => ({
  label,
  name: `notifications:${key}`,
  read: (props) => Boolean(props.userNotificationSettings[key]),
  // The other notification keys are copied over, so changing one keeps the rest.
  write: (props, isOn) => ({ userNotificationSettings: { ...props.userNotificationSettings, [key]: isOn } }),
});

export const KEPT_SWITCHES: KeptSwitch[] = [
  notificationSwitch('cashback__notifications', 'cashback'),
  notificationSwitch('show_balance_notifications', 'show_balance'),
  {
    label: 'credit_card__hide_removed',
    name: 'rozozedo_cards_hide_removed',
    read: (props) => Boolean(props.cardsSettings.hide),
    write: (_props, isOn) => ({ cardsSettings: { hide: Number(isOn) } }),
  },
];

async function save({ name, read, write }: KeptSwitch, isOn: boolean): Promise<void> {
  // The props are read anew on each call, so going back after a refusal keeps whatever else
  // changed during the request.
  const set = (value: boolean) => screenProps().setState(write(screenProps(), value));
  set(isOn);
  const userId = session.getData()?.user_id;
  // Without a user id nothing is sent, and the value stays in the screen props only.
  const outcome = userId && (await saveSwitch(userId, name, isOn));
  // Turned again meanwhile, the switch has another answer coming.
  if (!outcome || outcome.kind === 'done' || read(screenProps()) !== isOn) return;
  // Just a refusal is undone. After other failures the server may have saved the value, so it
  // stays, but the user is still told.
  if (outcome.kind === 'refused') set(!isOn);
  tellEnd(outcome, false);
}

/** The switch follows the finger at once; it is saved when it has come to rest, or when its screen closes. */
export function useKeptSwitch(
  kept: KeptSwitch,
  delay = DELAY,
): [isOn: boolean, change: (isOn: boolean) => void] {
  const saved = useScreenProps(kept.read);
  const [unsaved, setUnsaved] = useState<boolean>();
  // The change that is not sent yet, or undefined when none waits, in which case closing sends
  // nothing.
  const waiting = useRef<{ cancel: Cancel; send: () => void }>(undefined);
  useOpening(() => () => waiting.current?.send());

  const change = (isOn: boolean) => {
    // The session is noted when the switch is turned and compared when it is sent, so a change
    // never gets saved for another login.
    const login = session.number;
    const send = () => {
      // Both the timer and closing can call send; cancelling and clearing first makes it run once
      // per change.
      waiting.current?.cancel();
      waiting.current = undefined;
      if (login === session.number) void save(kept, isOn);
      // By now save has set the screen props, as that happens before its first await, so the
      // switch shows the same value without jumping back.
      setUnsaved(undefined);
    };
    // Each change starts the delay again: turns at 0, 600 and 1200 ms lead to one save, at 2200
    // ms.
    waiting.current?.cancel();
    waiting.current = { cancel: clock.after(delay, send), send };
    setUnsaved(isOn);
  };
  return [unsaved ?? saved, change];
}
