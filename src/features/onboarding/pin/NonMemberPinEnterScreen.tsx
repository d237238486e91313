import { useEffect, useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { ACTION_NAMES, recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { PushNotifications } from '#/platform/outside/push';
import { isSocial, logIn } from './logIn';
import { PinPad } from './PinPad';
import { askForOwner, storedPin } from './storedPin';

/** The login of a known user: four digits, or his finger. */
export default function NonMemberPinEnterScreen() {
  const t = useText();
  const { getParam, isFocused, navigate, state } = useNavigation();
  const firstName = getParam<string | null>('firstName', null);
  // Only a mark: the owner has shown his finger on the screen before.
  const isOwner = Boolean(getParam('biometricPin'));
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
              const { mobilePhone, areaCode, validators } = state.params;
              navigate('NonMemberAccountRecover', { mobilePhone, areaCode, validators });
            }
      }
    />
  );
}
