/*
 * Drives the change of a PIN from three fields that share one state. `save` first looks for what
 * can be objected to on the phone, and only then sends the request. An objection, a refusal and a
 * success all end in `tell`, which empties the fields named in the result, keeps the result and
 * opens the modal. The PIN stored on the phone is taken away before the request and put back
 * according to its outcome.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Common } from '#/app/services/common';
import { useNavigation } from '#/app/services/navigation';
import { useSave } from '#/app/services/useSave';
import { storedPin } from '#/features/onboarding';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { isReady, NO_PINS, objectionTo, PIN_LENGTH, type Result, refusalOf } from './pinChange';
import { updatePin } from './requests';

const FIELDS = [
  { name: 'pin', label: 'pin', placeholder: 'enter_pin' },
  { name: 'newPin', label: 'new_pin', placeholder: 'enter_new_pin' },
  { name: 'confirmNewPin', label: 'confirm_new_pin', placeholder: 'enter_new_pin' },
] as const;

/** Nobody sees a PIN, and neither a keyboard nor a password manager learns or offers it. */
const SECRET = {
  secureTextEntry: true,
  keyboardType: 'number-pad',
  autoComplete: 'off',
  textContentType: 'none',
  importantForAutofill: 'no',
  maxLength: PIN_LENGTH,
} as const;

/**
 * This is only the heading. A new PIN that is too simple also gets 'wrong_pin' here, and the
 * result's `content` says what was really the matter.
 */
const labelOf = ({ isSuccess, isLocked }: Result) =>
  isSuccess ? 'pin_change__success' : isLocked ? 'something_was_wrong' : 'wrong_pin';

/** Replaces the PIN with which the user logs in. */
export default function ProfilePinChangeScreen() {
  const t = useText();
  const { navigate } = useNavigation();
  const [pins, setPins] = useState(NO_PINS);
  const [isSaving, send] = useSave();
  const [result, setResult] = useState<Result>({ isSuccess: false });
  const [isResultShown, setIsResultShown] = useState(false);

  const tell = (end: Result) => {
    // Empties just the fields that the result names: a wrong old PIN clears `pin` and leaves the
    // new one with its repetition. A result without `emptied` changes nothing, since spreading
    // undefined adds no fields.
    setPins((typed) => ({ ...typed, ...end.emptied }));
    setResult(end);
    setIsResultShown(true);
    return end.content ?? t(labelOf(end));
  };
  const save = () => {
    // Submitting from the keyboard comes here from each of the fields, also while the others are
    // unfinished.
    if (!isReady(pins)) return;
    const objection = objectionTo(pins);
    if (objection) tell(objection);
    else
      void send(
        async (form) => {
          // Has to come before the request. If the answer gets lost or the app is closed
          // meanwhile, no PIN that may be outdated is left on the phone.
          const putBack = await storedPin.takeAway();
          const outcome = await updatePin(form, pins.pin, pins.newPin);
          // After success the new PIN takes the old one's place; a refusal passes none, as the PIN
          // hasn't changed. An unknown outcome puts nothing back, because either of the two may
          // hold by then.
          if (outcome.kind === 'done') await putBack(pins.newPin);
          if (outcome.kind === 'refused') await putBack();
          return outcome;
        },
        () => tell({ isSuccess: true, emptied: NO_PINS }),
        (refused) => tell(refusalOf(refused)),
      );
  };

  return (
    <FormPage contentContainerStyle={styles.page}>
      {FIELDS.map(({ name, label, placeholder }) => {
        const value = pins[name];
        const isWhole = value.length === PIN_LENGTH;
        // Only the repetition is compared. With 0852 as the new PIN, "085" is not valid yet but
        // shows no error, as it isn't whole; "0853" is whole and differs, so the error appears. An
        // empty field counts as 'empty' and not as wrong.
        const differs = name === 'confirmNewPin' && value !== pins.newPin;
        return (
          <FormTextInput
            key={name}
            {...SECRET}
            required
            label={t(label)}
            placeholder={t(placeholder)}
            value={value}
            onChangeText={(text) =>
              setPins((typed) => ({ ...typed, [name]: Common.onlyDigitalAsString(text) }))
            }
            isValid={value ? isWhole && !differs : 'empty'}
            error={isWhole && t('the_new_pin_is_incorrect')}
            onSubmitEditing={save}
          />
        );
      })}
      <ButtonNext inverted label={t('save')} disabled={!isReady(pins)} isLoading={isSaving} onPress={save} />
      <InfoModal
        isVisible={isResultShown}
        setIsVisible={setIsResultShown}
        isSuccess={result.isSuccess}
        label={t(labelOf(result))}
        content={result.content}
        onConfirm={() => result.isSuccess && navigate('MemberHome')}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 15, gap: 8 } });
