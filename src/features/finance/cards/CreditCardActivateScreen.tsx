import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Common } from '#/app/services/common';
import { showUnknown } from '#/app/services/notices';
import { useWork } from '#/app/services/useWork';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { LiveText } from '#/ui/LiveText';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { font, usePalette } from '#/ui/theme';
import { activateCard } from './requests';

const LENGTH = 16;

/** A plastic card is activated by the number that stands on it. */
export default function CreditCardActivateScreen() {
  const t = useText();
  const { amount } = usePalette();
  const [number, setNumber] = useState('');
  const [warning, setWarning] = useState('');
  const [isSending, run] = useWork();
  const [isDone, setIsDone] = useState(false);
  const isComplete = number.length === LENGTH;

  const activate = () =>
    run(async () => {
      if (!isComplete) return;
      Keyboard.dismiss();
      setWarning('');
      const { outcome, warning: reason } = await activateCard(number);
      if (outcome === 'done') setIsDone(true);
      else if (outcome === 'unknown') showUnknown();
      else setWarning(reason ?? t('something_was_wrong'));
      return outcome;
    });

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
      <InfoModal isVisible={isDone} setIsVisible={setIsDone} content="Karta została zgłoszona do aktywacji" />
    </FormPage>
  );
}
