/*
 * Gives a bought voucher to the holder of a phone number, with an optional message. The stored
 * area code is loaded before the form is shown, because the form takes it only as its starting
 * value. From there a complete number enables the button, the button opens a question, and
 * confirming it sends the request. The outcome appears either as an error at the field or in a
 * closing message, and once the voucher is given the form stays locked.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Common } from '#/app/services/common';
import { Country } from '#/app/services/country';
import { walletStorage } from '#/app/services/storage';
import { useSave } from '#/app/services/useSave';
import { DEFAULT_AREA_CODE, isComplete, numberText } from '#/features/onboarding';
import { useText } from '#/i18n';
import { LabelledCard } from '#/ui/blocks/LabelledCard';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { PhoneNumberField } from '#/ui/forms/NumberFields';
import { Loaded } from '#/ui/Loaded';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { giveVoucher } from '../requests';
import { returnToShop, TABS } from '../ways';

interface Gift {
  /** Of the bought voucher. */
  id: string | number;
  message?: string;
}

/**
 * The default stands in only for null or undefined; any other stored value is used as it is.
 */
const readAreaCode = async () => (await walletStorage.read<string>('areaCode')) ?? DEFAULT_AREA_CODE;

/** Gives a voucher to the user who has a phone number. */
export default function SendToScreen(gift: Gift) {
  return <Loaded load={readAreaCode}>{(areaCode) => <GiftForm {...gift} ownAreaCode={areaCode} />}</Loaded>;
}

function GiftForm({ id, message = '', ownAreaCode }: Gift & { ownAreaCode: string }) {
  const t = useText();
  const { neutral } = usePalette();
  const [isSending, save] = useSave();
  // Both parts live in one object, because the validity check, the question's text and the request
  // need them together. `ownAreaCode` counts on the first render only.
  const [number, setNumber] = useState({ areaCode: ownAreaCode, mobilePhone: '' });
  const [isAsking, setIsAsking] = useState(false);
  /** Nobody has this number. */
  const [isNobodys, setIsNobodys] = useState(false);
  // Kept apart from `isTelling`, so that closing the message doesn't unlock the field and the
  // button: a voucher that was given can't be sent a second time from here.
  const [isGiven, setIsGiven] = useState(false);
  const [isTelling, setIsTelling] = useState(false);
  // The rules follow the chosen area code, so changing the country can make the same digits
  // complete or incomplete.
  const rules = Country.getValidatorsByAreaCode(number.areaCode);
  // Also picks the field's error: an incomplete number is called incorrect, while a complete one
  // can only be marked because no account was found for it. With no digits typed the field counts
  // as empty, not as wrong.
  const isWhole = isComplete(number, rules);

  // Whatever is edited, area code or digits, the verdict about the previous number no longer
  // applies and is dropped.
  const change = (part: Partial<typeof number>) => {
    setNumber({ ...number, ...part });
    setIsNobodys(false);
  };

  // Success and failure share one modal, so the result has to be set along with its visibility.
  // Confirming it leads back to the shop only after a success; after a failure the user stays on
  // the form with the number still filled in.
  const tell = (isDone: boolean) => {
    setIsGiven(isDone);
    setIsTelling(true);
  };
  const give = () =>
    save(
      async (form) => {
        // The area code goes directly before the digits, with nothing between them, and the
        // message loses its outer spaces. A message of spaces alone is sent as an empty one, just
        // as the form shows no card for it.
        const outcome = await giveVoucher(form, id, number.areaCode + number.mobilePhone, message.trim());
        // It is somebody else's already.
        if (outcome.kind === 'earlier') setIsGiven(true);
        return outcome;
      },
      () => {
        tell(true);
        return t('voucher_was_given');
      },
      ({ body }) => {
        // A failure that names the phone number is shown at the field, where it can be corrected.
        // Any other one opens the message that suggests trying again.
        if (body.data?.field === 'mobilePhone') setIsNobodys(true);
        else tell(false);
        return t('give_voucher_failure');
      },
    );

  return (
    <FormPage contentContainerStyle={styles.page}>
      <PhoneNumberField
        label={t('recipient')}
        required
        areaCode={number.areaCode}
        areaCodeMode="prefixes"
        areaCodeOnSelect={({ areaCode }) => change({ areaCode: String(areaCode) })}
        validators={rules}
        maskName="mobilePhoneMask"
        value={number.mobilePhone}
        onChangeText={(text) => change({ mobilePhone: Common.onlyDigitalAsString(text) })}
        editable={!isSending && !isGiven}
        isValid={number.mobilePhone ? isWhole && !isNobodys : 'empty'}
        error={t(isWhole ? 'account_not_found' : 'phone_number_is_incorrect')}
      />
      {message.trim() ? (
        <LabelledCard label={t('message_voucher')}>
          <Text style={[font(15), { color: neutral.darkGray }]}>{message}</Text>
        </LabelledCard>
      ) : null}
      <ButtonNext
        inverted
        label={t('give_voucher')}
        disabled={!isWhole || isGiven}
        isLoading={isSending}
        onPress={() => setIsAsking(true)}
      />
      <ConfirmModal
        isVisible={isAsking}
        setIsVisible={setIsAsking}
        iconName="present"
        label={t('give_voucher')}
        content={`${t('voucher_sent_to')}: ${numberText(number)}`}
        onConfirmLabel={t('confirm')}
        onConfirm={give}
      />
      <InfoModal
        isVisible={isTelling}
        setIsVisible={setIsTelling}
        isSuccess={isGiven}
        label={t(isGiven ? 'voucher_was_given' : 'give_voucher_failure')}
        content={isGiven ? undefined : t('try_to_send_voucher_again')}
        onConfirm={() => isGiven && returnToShop(TABS.MyVouchers)}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({ page: { gap: 15, paddingTop: 10 } });
