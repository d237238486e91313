import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Common } from '#/app/services/common';
import { navigate } from '#/app/services/navigation';
import { useGuard } from '#/app/services/paymentGuard';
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
  const guard = useGuard();
  const [code, setCode] = useState('');
  const [isSending, setIsSending] = useState(false);
  const [result, setResult] = useState({ isVisible: false, isSuccess: false });
  const isValid = code.length === LENGTH;

  const send = async () => {
    if (!isValid || !guard.take()) return;
    Keyboard.dismiss();
    setIsSending(true);
    const answer = await changeCode(cardId, type, code, () => {
      setCode('');
      setResult({ isVisible: true, isSuccess: false });
    });
    setIsSending(false);
    if (answer?.status === 200) setResult({ isVisible: true, isSuccess: true });
    else guard.release();
  };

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
