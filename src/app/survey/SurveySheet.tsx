/*
 * Shows a sheet with a text field, sends the trimmed opinion and closes itself only once the
 * operator has accepted it. The caller owns whether it is visible; the text and the sending state
 * live here.
 */
import { useState } from 'react';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { BottomSheetModal } from '#/ui/sheets/BottomSheetModal';
import { toastText } from '../services/notices';
import { sendOpinion } from './requests';

/** The question itself. `origin` tells the operator what it was about. */
export default function SurveySheet({
  origin,
  isVisible,
  close,
}: {
  origin: string;
  isVisible: boolean;
  close: () => void;
}) {
  const t = useText();
  const [text, setText] = useState('');
  const [isSending, setIsSending] = useState(false);
  // The sheet passes in its own closing function. Without a status 200 it stays open with the text
  // kept, so the user can press again; onEnd frees the button.
  const send = (closeSheet: () => void) => {
    setIsSending(true);
    void sendOpinion(origin, text.trim(), {
      onStatus200: () => {
        closeSheet();
        toastText('surveys__thanks_for_opinion');
      },
      onEnd: () => setIsSending(false),
    });
  };
  // The text is cleared only when the sheet has gone, so it doesn't vanish before the user's eyes,
  // and the next question starts empty.
  return (
    <BottomSheetModal
      isVisible={isVisible}
      setIsVisible={close}
      onModalHide={() => setText('')}
      iconName="survey"
      label={t('more__survey_question')}
    >
      {({ onClose }) => (
        <>
          <FormTextInput
            multiline
            aria-label={t('surveys__say_your_thoughts_placeholder')}
            placeholder={t('surveys__say_your_thoughts_placeholder')}
            value={text}
            maxLength={1000}
            onChangeText={setText}
          />
          <ButtonNext
            inverted
            label={t('send')}
            disabled={!text.trim()}
            isLoading={isSending}
            onPress={() => send(onClose)}
          />
          <ButtonNext label={t('skip')} onPress={onClose} />
        </>
      )}
    </BottomSheetModal>
  );
}
