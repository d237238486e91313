/*
 * Joins a text field for an amount with a currency picker that is disabled. The caller holds the
 * value: useAmountText turns it into the text on show, and what is typed goes through read before
 * it reaches onChangeText. useTypedText supplies the input, its sign and the look of its box,
 * which are laid out here.
 */
import { StyleSheet, View } from 'react-native';
import type { CountryRecord } from '#/app/services/country';
import { useText } from '#/i18n';
import { CountryCodePicker } from '#/ui/forms/CountryCodePicker';
import { type TextFieldProps, useTypedText } from '#/ui/forms/TextField';
import { useAmountText } from '#/ui/forms/useAmountText';
import { usePalette } from '#/ui/theme';

/** One line for a sum of money, with its currency beside it. */
export function AmountInput({
  onChangeText,
  monetaryUnit = '',
  monetaryUnitOnSelect: _onSelect,
  maxLength,
  style,
  ...field
}: Omit<TextFieldProps, 'label' | 'showRequired' | 'error'> & {
  /** Gets digits with at most one point and two decimals. */
  onChangeText?: (amount: string) => void;
  monetaryUnit?: string;
  /** The currency can't be chosen here. */
  monetaryUnitOnSelect?: (country: CountryRecord) => void;
}) {
  const t = useText();
  const { neutral, primary } = usePalette();
  const { shown, read, forgetRest } = useAmountText(String(field.value ?? ''), maxLength);
  // Order matters in this object. The keyboard type comes before the spread, so a caller can
  // replace it; value, label and the handlers come after, so they win over whatever field holds.
  const { input, sign, look } = useTypedText({
    keyboardType: 'decimal-pad',
    ...field,
    value: shown,
    label: t('amount'),
    inputStyle: { paddingStart: 22 },
    // The optional call skips its argument as well, so read doesn't run when there is no
    // onChangeText.
    onChange: (typed) => onChangeText?.(read(typed)),
    onClear: () => onChangeText?.(''),
    onBlur: (event) => {
      // This onBlur replaces the one in field, so the caller's handler has to be called by hand,
      // after the amount text has been reset.
      forgetRest();
      field.onBlur?.(event);
    },
  });
  // The state of the field is told from its border colour. The plain grey is swapped for the main
  // colour, and any other colour from look is kept.
  const isPlain = look.borderColor === neutral.borderGray;
  return (
    <View style={[styles.row, style]}>
      <View style={[styles.box, look, isPlain && { borderColor: primary.main }]}>
        {input}
        {sign}
      </View>
      <CountryCodePicker
        type="monetaryUnit"
        value={monetaryUnit}
        fontSize={field.fontSize}
        disabled
        style={{ width: 70 }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 46,
    paddingEnd: 12,
    borderWidth: 1,
    borderRadius: 23,
  },
});
