import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useForm } from '#/app/services/changes';
import { Common } from '#/app/services/common';
import { useNavigation } from '#/app/services/navigation';
import { useWork } from '#/app/services/useWork';
import { storedPin } from '#/features/onboarding';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { isReady, NO_PINS, type Outcome, objectionTo, outcomeOf, PIN_LENGTH } from './pinChange';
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

/** Replaces the PIN with which the user logs in. */
export default function ProfilePinChangeScreen() {
  const t = useText();
  const { navigate } = useNavigation();
  const [pins, setPins] = useState(NO_PINS);
  const [isSaving, run] = useWork();
  const form = useForm();
  const [outcome, setOutcome] = useState<Outcome>({ isSuccess: false });
  const [isOutcomeShown, setIsOutcomeShown] = useState(false);

  const save = async () => {
    if (!isReady(pins)) return;
    await run(async () => {
      const objection = objectionTo(pins);
      const answer = objection ? undefined : await updatePin(form, pins.pin, pins.newPin);
      const result = objection ?? outcomeOf(answer);
      // Without a clear answer, or where an earlier attempt had set another one, nobody knows which PIN holds.
      if (!result || answer?.replayed === 'other') await storedPin.replace(undefined);
      else if (result.isSuccess) await storedPin.replace(pins.newPin);
      if (!result) return;
      setPins((typed) => ({ ...typed, ...result.emptied }));
      setOutcome(result);
      setIsOutcomeShown(true);
    });
  };

  return (
    <FormPage contentContainerStyle={styles.page}>
      {FIELDS.map(({ name, label, placeholder }) => {
        const value = pins[name];
        const isWhole = value.length === PIN_LENGTH;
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
        isVisible={isOutcomeShown}
        setIsVisible={setIsOutcomeShown}
        isSuccess={outcome.isSuccess}
        label={t(outcome.isSuccess ? 'pin_change__success' : 'wrong_pin')}
        content={outcome.content}
        onConfirm={() => outcome.isSuccess && navigate('MemberHome')}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 15, gap: 8 } });
