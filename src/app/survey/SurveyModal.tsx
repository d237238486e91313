import { useEffect, useState } from 'react';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { BottomSheetModal } from '#/ui/sheets/BottomSheetModal';
import { clock } from '../services/clock';
import { APINames, DataSource } from '../services/dataSource';
import { useActiveRoute } from '../services/navigation';
import { toastText } from '../services/notices';
import { useScreenProps } from '../services/screenProps';
import { settingsStorage } from '../services/storage';

const DAY = 24 * 60 * 60 * 1000;
const PAUSE = 30 * DAY;
const SHOWN_AT = 'surveyShownAt';

/** The screens that take a payment and tell its outcome: nobody is asked anything there. */
const PAYING = /(Confirmation|Finishing)$/;

/** Tells whether the user may be asked again, and remembers that he was. */
async function takeTurn(): Promise<boolean> {
  const last = Number((await settingsStorage.read(SHOWN_AT)) ?? 0);
  if (clock.now() - last < PAUSE) return false;
  void settingsStorage.setItem(SHOWN_AT, clock.now()).catch(() => {});
  return true;
}

/** Asks for an opinion after a transfer, once the user has left its last screen, at most once in 30 days. */
export function SurveyModal() {
  const t = useText();
  const origin = useScreenProps((props) => props.surveyOrigin);
  const setSurveyOrigin = useScreenProps((props) => props.setSurveyOrigin);
  const isPaying = useActiveRoute(({ name }) => PAYING.test(name));
  const [isOpen, setIsOpen] = useState(false);
  const [text, setText] = useState('');
  const [isSending, setIsSending] = useState(false);

  const isDue = origin !== null && !isPaying;
  useEffect(() => {
    if (!isDue) return;
    let isWanted = true;
    void takeTurn().then((isOurTurn) => {
      if (!isWanted) return;
      if (isOurTurn) setIsOpen(true);
      else setSurveyOrigin(null);
    });
    return () => {
      isWanted = false;
    };
  }, [isDue, setSurveyOrigin]);

  const close = () => {
    setIsOpen(false);
    setSurveyOrigin(null);
  };
  const send = (onSent: () => void) => {
    setIsSending(true);
    void DataSource.use(APINames.LARAVEL_WALLET).post(
      '/wallet/surveys/store',
      { body: { origin, content: text.trim() }, fromPress: true },
      {
        onStatus200: () => {
          onSent();
          toastText('surveys__thanks_for_opinion');
        },
        onEnd: () => setIsSending(false),
      },
    );
  };
  return (
    <BottomSheetModal
      isVisible={isOpen && origin !== null}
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
