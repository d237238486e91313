/*
 * Wraps the masked field for an account number and judges what is typed. An empty value is
 * reported as "empty" and not as a wrong number; anything else is left to `isAccountNumber`.
 */
import { useText } from '#/i18n';
import { MaskedInputField } from '#/ui/forms/NumberFields';
import { isEmpty } from '#/ui/forms/validity';
import { bankCountry, isAccountNumber } from './rules';

/** The number of a bank account, without its country. */
export function AccountNumberField({
  value,
  showRequired = true,
  onChange,
}: {
  value: string;
  showRequired?: boolean;
  /**
   * Gets the text alone, without any further arguments of the masked field.
   */
  onChange: (digits: string) => void;
}) {
  const t = useText();
  return (
    <MaskedInputField
      label={t('account_number')}
      showRequired={showRequired}
      required
      maskName="accountNumberMask"
      validators={bankCountry()?.validators}
      value={value}
      isValid={isEmpty(value) ? 'empty' : isAccountNumber(value)}
      onChangeText={(digits) => onChange(digits)}
    />
  );
}
