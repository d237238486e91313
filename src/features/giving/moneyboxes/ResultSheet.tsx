/*
 * Shows one of two pairs of texts for a finished request and returns to the first screen of the
 * stack on confirmation.
 */
import { useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { type TextKey, useText } from '#/i18n';
import { InfoModal } from '#/ui/sheets/InfoModal';

type Texts = [label: TextKey, content: TextKey];

/** Opens once the outcome is known. However it is closed, the list of moneyboxes follows. */
export function ResultSheet({
  isSuccess,
  success,
  failure,
}: {
  /**
   * Undefined while the outcome is open, which keeps the sheet hidden.
   */
  isSuccess: boolean | undefined;
  success: Texts;
  failure: Texts;
}) {
  const t = useText();
  const { popToTop } = useNavigation();
  // Kept apart from the outcome, so a closed sheet stays closed although `isSuccess` remains set.
  const [isClosed, setIsClosed] = useState(false);
  const [label, content] = isSuccess ? success : failure;
  return (
    <InfoModal
      isVisible={isSuccess !== undefined && !isClosed}
      setIsVisible={(isVisible) => setIsClosed(!isVisible)}
      isSuccess={isSuccess}
      label={t(label)}
      content={t(content)}
      onConfirm={popToTop}
    />
  );
}
