import { useEffect, useState } from 'react';
import { formOf } from '#/app/services/forms';
import { useNavigation } from '#/app/services/navigation';
import { screenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { PushNotifications } from '#/platform/outside/push';
import { WithoutPin } from '../social/WithoutPin';
import { createPin, logInAfterCreation, type Outcome } from './logIn';
import { PinPad } from './PinPad';
import { useLoginMode } from './useLoginMode';

interface Props {
  screenTitle?: string;
}

/** The end of a registration: the new PIN, and the first login with it. */
export default function NonMemberPinCreateScreen(_props: Props) {
  const t = useText();
  const { isFocused, setParams, state } = useNavigation<Props>();
  const mode = useLoginMode();
  const [hasPin, setHasPin] = useState(false);

  useEffect(() => {
    screenProps().setTutorialEnabled(true);
    void PushNotifications.requestPermission();
  }, []);

  useEffect(() => {
    if (mode === 'social') setParams({ screenTitle: t('registration') });
  }, [mode, setParams, t]);

  const send = async (pin: string): Promise<Outcome> => {
    const step = { pin, isHere: isFocused };
    // When the login after it fails, the PIN is there already and is only typed again.
    if (!hasPin) {
      const refused = await createPin(formOf(state.key), step);
      if (refused) return refused;
      setHasPin(true);
    }
    return logInAfterCreation(step);
  };

  if (!mode) return null;
  if (mode === 'social') return <WithoutPin onPin={send} />;
  return <PinPad isNew={!hasPin} label={t('enter_pin')} onPin={send} />;
}
