import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Common } from '#/app/services/common';
import { navigate } from '#/app/services/navigation';
import { useWork } from '#/app/services/useWork';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { InfoModal } from '#/ui/sheets/InfoModal';
import type { CardId, Code } from './card';
import { changeCode } from './requests';

const LENGTH = 4;

/** Sets a new PIN or ePIN of one card. */
export default function CreditCardPinScreen({ cardId, type = 'pin' }: { cardId: CardId; type?: Code }) {
  const t = useText();
  const [code, setCode] = useState('');
  const [isSending, run] = useWork();
  const [result, setResult] = useState({ isVisible: false, isSuccess: false });
  const isValid = code.length === LENGTH;

  const send = () =>
    run(async () => {
      if (!isValid) return;
      Keyboard.dismiss();
      const answer = await changeCode(cardId, type, code, () => {
        setCode('');
        setResult({ isVisible: true, isSuccess: false });
      });
      if (answer?.status !== 200) return;
      setResult({ isVisible: true, isSuccess: true });
      return 'done';
    });

  return (
    <FormPage>
      <FormTextInput
        label={t(`new_${type}`)}
        placeholder={t(`enter_new_${type}`)}
        keyboardType="number-pad"
        autoComplete="off"
        required
        isValid={isValid}
        value={code}
        onChangeText={(text) => setCode(Common.onlyDigitalAsString(text).slice(0, LENGTH))}
        onSubmitEditing={send}
      />
      <ButtonNext
        inverted
        label={t(`change_${type}`)}
        disabled={!isValid}
        isLoading={isSending}
        onPress={send}
      />
      <InfoModal
        {...result}
        setIsVisible={(isVisible) => setResult({ ...result, isVisible })}
        content={t(result.isSuccess ? `${type}_change__success` : `the_new_${type}_is_incorrect`)}
        onConfirm={() => result.isSuccess && navigate('CreditCard')}
      />
    </FormPage>
  );
}
