/*
 * Collects four digits and sends them as the card's new PIN or ePIN, with `type` choosing both the
 * texts and the request. Either outcome goes through `tell`, which opens the modal. Confirming a
 * success leads to the card list; after a refusal the user stays here with an empty field.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Common } from '#/app/services/common';
import { navigate } from '#/app/services/navigation';
import { useSave } from '#/app/services/useSave';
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
  const [isSending, save] = useSave();
  // Closing changes the visibility alone. The outcome is kept, so the text doesn't turn into the
  // other one as the modal goes.
  const [result, setResult] = useState({ isVisible: false, isSuccess: false });
  const isValid = code.length === LENGTH;

  // The values of `Code` are parts of text keys: 'epin' gives `epin_change__success` or
  // `the_new_epin_is_incorrect`. Renaming one means renaming its texts.
  const textOf = (isSuccess: boolean) =>
    t(isSuccess ? `${type}_change__success` : `the_new_${type}_is_incorrect`);
  const tell = (isSuccess: boolean) => {
    setResult({ isVisible: true, isSuccess });
    return textOf(isSuccess);
  };
  const send = () => {
    // The keyboard's submit key gets here with an incomplete code too.
    if (!isValid) return;
    Keyboard.dismiss();
    void save(
      (form) => changeCode(form, cardId, type, code),
      () => tell(true),
      () => {
        // Emptying the field also disables the button until four digits are typed again.
        setCode('');
        return tell(false);
      },
    );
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
        content={textOf(result.isSuccess)}
        onConfirm={() => result.isSuccess && navigate('CreditCard')}
      />
    </FormPage>
  );
}
