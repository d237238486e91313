import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useForm } from '#/app/services/changes';
import { Common } from '#/app/services/common';
import { Country } from '#/app/services/country';
import { useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { useGuard } from '#/app/services/paymentGuard';
import { walletStorage } from '#/app/services/storage';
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

const RESULTS = {
  done: 'voucher_was_given',
  refused: 'give_voucher_failure',
  nobody: 'give_voucher_failure',
  unknown: 'more__change_unknown',
} as const;

const readAreaCode = async () => (await walletStorage.read<string>('areaCode')) ?? DEFAULT_AREA_CODE;

/** Gives a voucher to the user who has a phone number. */
export default function SendToScreen(gift: Gift) {
  return <Loaded load={readAreaCode}>{(areaCode) => <GiftForm {...gift} ownAreaCode={areaCode} />}</Loaded>;
}

function GiftForm({ id, message = '', ownAreaCode }: Gift & { ownAreaCode: string }) {
  const t = useText();
  const { neutral } = usePalette();
  const navigation = useNavigation();
  const guard = useGuard();
  const form = useForm();
  const [number, setNumber] = useState({ areaCode: ownAreaCode, mobilePhone: '' });
  const [stage, setStage] = useState<'asking' | 'sending' | Awaited<ReturnType<typeof giveVoucher>>>();
  const [result, setResult] = useState<keyof typeof RESULTS>('refused');
  const [isTelling, setIsTelling] = useState(false);
  const isGiven = result === 'done';
  const rules = Country.getValidatorsByAreaCode(number.areaCode);
  const isWhole = isComplete(number, rules);

  const change = (part: Partial<typeof number>) => {
    setNumber({ ...number, ...part });
    setStage(undefined);
  };

  const give = async () => {
    if (!guard.take()) return;
    setStage('sending');
    const outcome = await giveVoucher(form, id, number.areaCode + number.mobilePhone, message.trim());
    setStage(outcome);
    setResult(outcome);
    setIsTelling(outcome !== 'nobody');
    if (outcome !== 'done') guard.release();
    if (!navigation.isFocused())
      toastText(outcome === 'unknown' ? 'more__left_unknown' : RESULTS[outcome], 'long');
  };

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
        editable={stage !== 'sending' && !isGiven}
        isValid={number.mobilePhone ? isWhole && stage !== 'nobody' : 'empty'}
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
        isLoading={stage === 'sending'}
        onPress={() => setStage('asking')}
      />
      <ConfirmModal
        isVisible={stage === 'asking'}
        setIsVisible={() => setStage(undefined)}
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
        label={t(RESULTS[result])}
        content={result === 'refused' ? t('try_to_send_voucher_again') : undefined}
        onConfirm={() => isGiven && returnToShop(TABS.MyVouchers)}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({ page: { gap: 15, paddingTop: 10 } });
