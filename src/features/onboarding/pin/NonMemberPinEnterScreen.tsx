import { useEffect, useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { ACTION_NAMES, recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { PushNotifications } from '#/platform/outside/push';
import type { PhoneNumber } from '../phone/phoneNumber';
import { isSocial, logIn } from './logIn';
import { PinPad } from './PinPad';
import { askForOwner, storedPin } from './storedPin';

interface Props extends Partial<PhoneNumber> {
  firstName?: string | null;
  /** Only a mark: the owner has shown his finger on the screen before. */
  biometricPin?: boolean;
}

/** The login of a known user: four digits, or his finger. */
export default function NonMemberPinEnterScreen({
  areaCode,
  mobilePhone,
  firstName,
  biometricPin: isOwner = false,
}: Props) {
  const t = useText();
  const { isFocused, navigate } = useNavigation();
  const [mode, setMode] = useState<'social' | 'sms'>();
  const [hasFinger, setHasFinger] = useState(false);

  useEffect(() => {
    void isSocial().then((is) => {
      setMode(is ? 'social' : 'sms');
      if (is || isOwner) return;
      void storedPin.isReady().then(setHasFinger);
      void PushNotifications.requestPermission();
    });
  }, [isOwner]);

  if (!mode) return null;
  return (
    <PinPad
      label={firstName ? t('personalized_greeting', { name: firstName }) : t('enter_pin')}
      onPin={(pin) => logIn({ pin, isHere: isFocused })}
      // Who has logged in elsewhere needs no PIN.
      findPin={mode === 'social' ? async () => '' : isOwner ? storedPin.read : undefined}
      askFinger={
        hasFinger
          ? async () => ((await askForOwner(t('login_with_PIN'))) ? storedPin.read() : null)
          : undefined
      }
      onForgotten={
        mode === 'social'
          ? undefined
          : () => {
              recordAction(ACTION_NAMES.START, 'AccountRecovery');
              navigate('NonMemberAccountRecover', { mobilePhone, areaCode });
            }
      }
    />
  );
}
