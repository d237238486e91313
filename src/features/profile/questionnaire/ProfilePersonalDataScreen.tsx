/*
 * Loads the saved record, lets the user edit a copy of it and sends that copy. `Questionnaire`
 * holds the edited record, a draft found on the device and the name of the one sheet that is open.
 * A successful save drops the draft and refreshes the user; a refusal may first empty some
 * answers. Both end in the outcome sheet, and its confirmation decides whether the user leaves for
 * the home.
 */
import { useEffect, useRef, useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import type { PersonalData } from '#/app/services/personalData';
import { screenProps } from '#/app/services/screenProps';
import { useSave } from '#/app/services/useSave';
import { useText } from '#/i18n';
import { Loaded } from '#/ui/Loaded';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { questionnaireDraft } from './draft';
import { PersonalDataStepForm } from './PersonalDataStepForm';
import { recordToEdit, withDraft } from './questions';
import { consequenceOf } from './refusals';
import { loadPersonalData, saveQuestionnaire } from './requests';

interface Outcome {
  isSuccess: boolean;
  message?: string;
  /** Runs when the sheet has gone. */
  onConfirm?: () => void;
}

export default function ProfilePersonalDataScreen({
  shouldVerify = false,
}: {
  /** The answers are given for the identity check, which the home begins after the save. */
  shouldVerify?: boolean;
}) {
  return (
    <Loaded load={loadPersonalData}>
      {(saved) => <Questionnaire saved={saved} shouldVerify={shouldVerify} />}
    </Loaded>
  );
}

function Questionnaire({ saved, shouldVerify }: { saved: PersonalData; shouldVerify: boolean }) {
  const t = useText();
  const navigation = useNavigation();
  // `saved` is turned into the form's record once, at mount; from then on the two are compared but
  // not synchronised.
  const [record, setRecord] = useState(() => recordToEdit(saved));
  const [draft, setDraft] = useState<PersonalData>();
  // Starts as unsuccessful, because `isSuccess` also keeps the submit button in its loading state
  // after a save has gone through.
  const [outcome, setOutcome] = useState<Outcome>({ isSuccess: false });
  const [sheet, setSheet] = useState<'resume' | 'warning' | 'outcome'>();
  const [isLoading, send] = useSave();
  // The saved PESEL can't be typed over, but once it is gone there must be a way to give one.
  const [isPeselOpen, setIsPeselOpen] = useState(!saved.pesel);
  // Setting state while rendering makes React render again at once, and the condition is false by
  // then, so this can't loop. A PESEL emptied by a refusal or by a foreign citizenship gets here;
  // nothing closes the field again.
  if (!isPeselOpen && record.pesel !== saved.pesel) setIsPeselOpen(true);

  // `keepSoon` calls its getter about two seconds later, maybe after the screen has gone. Reading
  // this ref then gives the newest answers, not those of the render that asked for the write.
  const latest = useRef(record);
  useEffect(() => {
    latest.current = record;
  });

  useEffect(() => {
    // A saved document number means there is no unfinished first filling to resume, so the device
    // isn't asked for a draft.
    if (saved.passport || saved.identityCard) return;
    void questionnaireDraft.read().then((found) => {
      setDraft(found);
      if (found) setSheet('resume');
    });
  }, [saved]);

  // A shallow merge: a change to `beneficiary` or `selfEmploymentData` has to bring the whole
  // nested object, or its other answers are lost.
  const change = (fields: PersonalData) => setRecord((before) => ({ ...before, ...fields }));
  const tell = (told: Outcome) => {
    setOutcome(told);
    setSheet('outcome');
    return told.message ?? t('changes_have_been_saved');
  };

  const save = () =>
    void send(
      (form) => saveQuestionnaire(form, record),
      () => {
        // Cancels a pending write too, which would otherwise store the answers just sent as an
        // unfinished draft.
        void questionnaireDraft.forget();
        void screenProps().getUser();
        return tell({
          isSuccess: true,
          onConfirm: () => navigation.navigate('MemberHome', { shouldVerify }),
        });
      },
      ({ body }) => {
        const { message, cleared = {}, isFinal } = consequenceOf(body);
        change(cleared);
        return tell({
          isSuccess: false,
          message,
          onConfirm: isFinal ? () => navigation.navigate('MemberHome') : undefined,
        });
      },
    );

  const pressSave = () => {
    // The status is read when the button is pressed. In the identity check it doesn't matter;
    // otherwise a verified user has to confirm the warning, which then calls the same `save`.
    const { status } = screenProps();
    if (shouldVerify || status === 'active') save();
    else if (status === 'verified') setSheet('warning');
  };

  const shown = (name: typeof sheet) => ({
    isVisible: sheet === name,
    setIsVisible: () => setSheet(undefined),
  });
  return (
    <>
      <PersonalDataStepForm
        state={record}
        setState={change}
        showEmailField={!saved.email}
        isPeselOpen={isPeselOpen}
        saveUserData={() => questionnaireDraft.keepSoon(() => latest.current)}
        isLoading={isLoading || outcome.isSuccess}
        onPress={pressSave}
      />
      <ConfirmModal
        {...shown('resume')}
        label={t('attention')}
        content={t('personal_data__alert__unfinished_process')}
        onConfirm={() => setRecord(withDraft(saved, draft))}
      />
      <ConfirmModal
        {...shown('warning')}
        label={t('attention')}
        content={t('personal_data__alert__verify')}
        onConfirm={save}
      />
      <InfoModal
        {...shown('outcome')}
        isSuccess={outcome.isSuccess}
        label={t(outcome.isSuccess ? 'changes_have_been_saved' : 'something_was_wrong')}
        content={outcome.message}
        onConfirm={() => outcome.onConfirm?.()}
      />
    </>
  );
}
