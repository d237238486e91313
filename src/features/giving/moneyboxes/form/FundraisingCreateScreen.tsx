/*
 * Collects a draft and saves it as a moneybox. A new one starts straight from the opening
 * parameters; a correction first loads the saved moneybox and turns it into such parameters.
 * `MoneyboxForm` then holds everything in one `draft`, from which the questions, the completeness
 * test and the request body are all derived, and `leadOn` moves the user on after a successful
 * save.
 */
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { clock } from '#/app/services/clock';
import { useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { useSave } from '#/app/services/useSave';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { Fields } from '#/ui/forms/Fields';
import { FormPage } from '#/ui/forms/FormPage';
import { FormRadio } from '#/ui/forms/FormRadio';
import { Loaded } from '#/ui/Loaded';
import { UploadProgress } from '#/ui/uploads/UploadProgress';
import { TYPES } from '../constants';
import { fetchMoneybox, type Moneybox, type MoneyboxType, saveMoneybox, sayWhyNotSaved } from '../requests';
import { bodyOf, correctionOf, type Draft, draftOf, type Opening } from './draft';
import { DocumentPicker, EmojiPicker, PhotoPicker } from './pickers';
import { isComplete, questionsOf } from './questions';

/** Makes a moneybox, anew or after the pattern of a finished one, or corrects one that waits for the staff. */
export default function FundraisingCreateScreen(opening: Opening) {
  const { isEdit, id } = opening;
  // Passes undefined on when there is no id or the fetch brings nothing, so that `correctionOf`
  // always receives a moneybox.
  const load = useCallback(async () => {
    const moneybox = id === undefined ? undefined : await fetchMoneybox(id);
    return moneybox && correctionOf(moneybox);
  }, [id]);
  // The form mounts only after loading, since it reads its opening just once, when the draft is
  // first made.
  if (!isEdit) return <MoneyboxForm {...opening} />;
  return <Loaded load={load}>{(saved) => <MoneyboxForm {...saved} />}</Loaded>;
}

function MoneyboxForm(opening: Opening) {
  const t = useText();
  const navigation = useNavigation();
  // Read once on mounting, so the questions are measured against the same moment for as long as
  // the form is open.
  const [now] = useState(clock.now);
  const [draft, setDraft] = useState(() => draftOf(opening));
  const [isSending, send] = useSave();
  // True while the document picker is busy; the fields then take no touches and the button shows
  // that it is loading.
  const [isChoosing, setIsChoosing] = useState(false);
  /** How much of the form has left. */
  const [sent, setSent] = useState(0);

  const { isEdit = false, id } = opening;
  const isPublic = draft.type === TYPES.PUBLIC;
  // Rebuilt from the draft on each render, because the answers, such as the type, can change what
  // is asked.
  const questions = questionsOf(draft, now, t);
  // Merges into the latest draft, not the rendered one, so two changes in quick succession both
  // survive.
  const change = (part: Partial<Draft>) => setDraft((before) => ({ ...before, ...part }));

  const save = () => {
    // Clears the progress of an earlier attempt, or the bar would start where that one stopped.
    setSent(0);
    return send(
      (form) => saveMoneybox(form, isEdit ? id : undefined, bodyOf(draft), setSent),
      leadOn,
      sayWhyNotSaved,
    );
  };
  const leadOn = ({ data: fundraisingData }: { data: Moneybox }) => {
    // Asked once, before any navigation, because both the message and the way on depend on it.
    const isHere = navigation.isFocused();
    if (isEdit) toastText('fundraising__public_created__content', 'long');
    else if (!isHere) toastText('fundraising__public_created__label');
    // Who has gone elsewhere meanwhile stays there, but must not find the form to send it again.
    if (!isHere) return navigation.goBack();
    // Replaces the whole stack, so going back from the new detail leads to the list and not to the
    // sent form. Both creation flags are false after a correction.
    navigation.reset([
      { name: 'AllFundraising' },
      {
        name: 'FundraisingDetail',
        params: { fundraisingData, justCreated: !isEdit, publicCreated: isPublic && !isEdit },
      },
    ]);
  };

  // The fields are closed to touch while sending, so the draft on screen stays the one that was
  // sent. A private moneybox without documents shows no progress bar, only the loading button.
  return (
    <FormPage>
      <View pointerEvents={isSending || isChoosing ? 'none' : 'auto'}>
        {!isEdit && (
          <FormRadio<MoneyboxType>
            label={t('fundraising__type')}
            fontSize={16}
            data={[
              { value: TYPES.PRIVATE, text: t('fundraising__private') },
              { value: TYPES.PUBLIC, text: t('fundraising__public') },
            ]}
            value={draft.type}
            onChange={(type) => change({ type })}
          />
        )}
        {isPublic ? (
          <PhotoPicker uri={draft.photo?.uri} onChange={(photo) => change({ photo })} />
        ) : (
          <EmojiPicker value={draft.emoji} onChange={(emoji) => change({ emoji })} />
        )}
        <Fields showRequired questions={questions} values={draft} onChange={change} />
        <DocumentPicker
          documents={draft.documents}
          onChange={(documents) => change({ documents })}
          onBusy={setIsChoosing}
        />
      </View>
      {isSending && (isPublic || draft.documents.length > 0) && <UploadProgress share={sent} />}
      <ButtonNext
        inverted
        label={t(isEdit ? 'save' : 'fundraising__create')}
        disabled={!isComplete(questions, draft)}
        isLoading={isSending || isChoosing}
        onPress={() => void save()}
      />
    </FormPage>
  );
}
