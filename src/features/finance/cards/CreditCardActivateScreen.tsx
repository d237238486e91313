/*
 * Takes a sixteen-digit card number and sends it through `activateCard`. `useSave` runs the
 * request and calls one of two callbacks: success opens the modal, a refusal puts its reason under
 * the field. The number stays in the field after a refusal, so it can be corrected and sent again.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Common } from '#/app/services/common';
import { useSave } from '#/app/services/useSave';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { LiveText } from '#/ui/LiveText';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { font, usePalette } from '#/ui/theme';
import { activateCard, whyNotActivated } from './requests';

const LENGTH = 16;
/**
 * Shown in the modal and also returned to `save`, so both give the same wording.
 */
const REPORTED = 'Karta została zgłoszona do aktywacji';

/** A plastic card is activated by the number that stands on it. */
export default function CreditCardActivateScreen() {
  const t = useText();
  const { amount } = usePalette();
  const [number, setNumber] = useState('');
  const [warning, setWarning] = useState('');
  const [isSending, save] = useSave();
  const [isDone, setIsDone] = useState(false);
  // The length is the whole test here. The field's handler has already cleaned and cut the text,
  // so a number pasted as four groups with blanks, 19 characters, counts as 16.
  const isComplete = number.length === LENGTH;

  const activate = () => {
    // The button is disabled until then, but the keyboard's submit key comes here as well.
    if (!isComplete) return;
    Keyboard.dismiss();
    // An earlier refusal must not stand beside the new attempt.
    setWarning('');
    void save(
      (form) => activateCard(form, number),
      () => {
        setIsDone(true);
        return REPORTED;
      },
      (refused) => {
        const reason = whyNotActivated(refused);
        setWarning(reason);
        return reason;
      },
    );
  };

  return (
    <FormPage>
      <FormTextInput
        label={t('credit_card__number')}
        placeholder={t('credit_card__number_16')}
        keyboardType="number-pad"
        autoComplete="off"
        value={number}
        // Cut only after the blanks of a pasted number are gone.
        onChangeText={(text) => setNumber(Common.onlyDigitalAsString(text).slice(0, LENGTH))}
        onSubmitEditing={activate}
      />
      {warning ? (
        <LiveText role="alert" style={[font(20), { textAlign: 'center', color: amount.out }]}>
          {warning}
        </LiveText>
      ) : null}
      <ButtonNext label={t('activate')} disabled={!isComplete} isLoading={isSending} onPress={activate} />
      <InfoModal isVisible={isDone} setIsVisible={setIsDone} content={REPORTED} />
    </FormPage>
  );
}
