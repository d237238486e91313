/*
 * Lets the user type a new limit and sends it. The amount begins with the `limit` the screen was
 * opened with and is held as text, which `isAllowedLimit` judges on each render. A success shows a
 * notice and leads to the profile; the error callback only shows a notice, so the typed amount
 * stays.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { shortMoneyText } from '#/app/services/money';
import { useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { useSave } from '#/app/services/useSave';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { useAmountText } from '#/ui/forms/useAmountText';
import { HIGHEST_LIMIT, isAllowedLimit, LOWEST_LIMIT } from './limit';
import { saveLimit } from './requests';

/**
 * Made from the same two bounds that `isAllowedLimit` checks, so the error text and the rule can't
 * drift apart.
 */
const RANGE = { min: shortMoneyText(LOWEST_LIMIT), max: shortMoneyText(HIGHEST_LIMIT), currency: 'PLN' };

interface Props {
  screenTitle?: string;
  limit?: string;
  limitType: string;
}

/** Sets a limit anew. */
export default function ProfileUserChangeLimitsScreen({ limit = '0', limitType }: Props) {
  const t = useText();
  const navigation = useNavigation();
  // With no limit given this is "0", which is below the lowest one, so saving stays locked until
  // something else is typed.
  const [amount, setAmount] = useState(limit);
  const [isSaving, send] = useSave();
  const text = useAmountText(amount);
  const isValid = isAllowedLimit(amount);

  const save = () => {
    // Submitting from the keyboard comes here too, past the button's `disabled`.
    if (!isValid) return;
    void send(
      // "200." is on its way to decimals that never came.
      (form) => saveLimit(form, limitType, amount.replace(/\.$/, '')),
      () => {
        toastText('limits_set');
        // The answer may come after the user has moved on. They still get the notice, but aren't
        // pulled away from where they are.
        if (navigation.isFocused()) navigation.navigate('MemberProfile');
      },
      () => toastText('error__limits'),
    );
  };

  return (
    <FormPage contentContainerStyle={styles.page}>
      <FormTextInput
        required
        label={t('amount')}
        placeholder={t('amount')}
        keyboardType="decimal-pad"
        maxLength={7}
        value={text.shown}
        // What is typed now wouldn't be saved.
        editable={!isSaving}
        onChangeText={(typed) => setAmount(text.read(typed))}
        onBlur={text.forgetRest}
        isValid={isValid}
        error={t('limits__limit_exceed', RANGE)}
        onSubmitEditing={save}
      />
      <ButtonNext inverted label={t('save')} disabled={!isValid} isLoading={isSaving} onPress={save} />
    </FormPage>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 15 } });
