import { useEffect, useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { ACTION_NAMES, recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { PushNotifications } from '#/platform/outside/push';
import type { PhoneNumber } from '../phone/phoneNumber';
import { WithoutPin } from '../social/WithoutPin';
import { logIn } from './logIn';
import { PinPad } from './PinPad';
import { askForOwner, storedPin } from './storedPin';
import { useLoginMode } from './useLoginMode';

interface Props extends Partial<PhoneNumber> {
  firstName?: string | null;
  /** Only a mark: the owner has shown a finger on the screen before. */
  biometricPin?: boolean;
}

/** The login of a known user: four digits, or a finger. */
export default function NonMemberPinEnterScreen({
  areaCode,
  mobilePhone,
  firstName,
  biometricPin: isOwner = false,
}: Props) {
  const t = useText();
  const { isFocused, navigate } = useNavigation();
  const mode = useLoginMode();
  const [hasFinger, setHasFinger] = useState(false);

  useEffect(() => {
    if (mode !== 'sms' || isOwner) return;
    void storedPin.isReady().then(setHasFinger);
    void PushNotifications.requestPermission();
  }, [mode, isOwner]);

  const send = (pin: string) => logIn({ pin, isHere: isFocused });

  if (!mode) return null;
  if (mode === 'social') return <WithoutPin onPin={send} />;
  return (
    <PinPad
      label={firstName ? t('personalized_greeting', { name: firstName }) : t('enter_pin')}
      onPin={send}
      findPin={isOwner ? storedPin.read : undefined}
      askFinger={
        hasFinger
          ? async () => ((await askForOwner(t('login_with_PIN'))) ? storedPin.read() : null)
          : undefined
      }
      onForgotten={() => {
        recordAction(ACTION_NAMES.START, 'AccountRecovery');
        navigate('NonMemberAccountRecover', { mobilePhone, areaCode });
      }}
    />
  );
}
