/*
 * Separates the text on display from the amount its owner holds: typing passes through `read`, and
 * blur drops the rest. `field` is spread before these props, so a caller's own `onBlur` gives way.
 */
import { FormTextInput, type FormTextInputProps } from '#/ui/forms/FormTextInput';
import { useAmountText } from '#/ui/forms/useAmountText';

/** An amount that must be given. Emptied, it holds "0". */
export function AmountField({
  value,
  onChangeText,
  maxLength,
  ...field
}: FormTextInputProps & { value: string; onChangeText: (amount: string) => void }) {
  const { shown, read, forgetRest } = useAmountText(value, maxLength);
  return (
    <FormTextInput
      required
      keyboardType="decimal-pad"
      {...field}
      value={shown}
      onChangeText={(typed) => onChangeText(read(typed) || '0')}
      onBlur={forgetRest}
    />
  );
}
