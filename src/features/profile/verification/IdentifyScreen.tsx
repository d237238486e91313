/*
 * Introduces the verification; the button reads the stored progress and opens the wizard with it.
 */
import { useRef, useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { IdentityNotice } from './IdentityNotice';
import { takeProgress } from './progress';

export default function IdentifyScreen() {
  const t = useText();
  const navigation = useNavigation();
  const [isLoading, setIsLoading] = useState(false);
  // A ref changes at once, while isLoading waits for the next render, so a quick second press is
  // stopped here.
  const isOpening = useRef(false);

  const openWizard = async () => {
    if (isOpening.current) return;
    isOpening.current = true;
    setIsLoading(true);
    const progress = await takeProgress();
    isOpening.current = false;
    setIsLoading(false);
    // The user may have left while the progress was being read; then the wizard must not open over
    // another screen.
    if (navigation.isFocused()) navigation.navigate('IdentifyVerificationSteps', progress);
  };

  return (
    <IdentityNotice
      picture="identifyId"
      heading="identify__introduce__01"
      content="identify__introduce__02"
      button={{ label: t('continue'), isLoading, onPress: () => void openWizard() }}
    />
  );
}
