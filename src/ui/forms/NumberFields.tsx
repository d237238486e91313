import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import type { CountryRecord } from '#/app/services/country';
import { useText } from '#/i18n';
import { LiveText } from '#/ui/LiveText';
import { LeftToRight } from '#/ui/language/writing';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Text } from '#/ui/Text';
import { font, useInactiveText, usePalette } from '#/ui/theme';
import { CountryCodePicker } from './CountryCodePicker';
import { TextField, type TextFieldProps, useTypedText } from './TextField';

interface NumberFieldProps extends Omit<TextFieldProps, 'showRequired'> {
  /** With a mask: the digits, then the text as shown. Otherwise, and when it is emptied: the text. */
  onChangeText?: (digits: string, formatted?: string) => void;
  /** The rules of a country, among them its masks. */
  validators?: object;
  maskName?: 'accountNumberMask' | 'mobilePhoneMask' | (string & {});
}

/** The properties that both fields give their input. */
const numberInput = ({ onChangeText, validators, maskName = 'maskName', ...field }: NumberFieldProps) => ({
  keyboardType: 'numeric' as const,
  ...field,
  isNumber: true,
  mask: (validators as Record<string, string> | undefined)?.[maskName],
  onChange: (shown: string, digits?: string) =>
    digits === undefined ? onChangeText?.(shown) : onChangeText?.(digits, shown),
  onClear: () => onChangeText?.(''),
});

/** A number that a country lays out, such as that of a bank account. */
export function MaskedInputField({
  disabled,
  error,
  // A country can't be chosen here.
  country: _country,
  iso3166Code: _code,
  countryOnSelect: _onSelect,
  ...field
}: NumberFieldProps & {
  showRequired?: boolean;
  disabled?: boolean;
  country?: string;
  iso3166Code?: string;
  countryOnSelect?: (country: CountryRecord) => void;
}) {
  const t = useText();
  const isAccount = field.maskName === 'accountNumberMask';
  // All digits of an account are seen at once, on narrow phones too.
  const isTight = useFrameSize().width < 385 && isAccount;
  return (
    <TextField
      {...numberInput(field)}
      fontSize={field.fontSize ?? (isTight ? 14 : undefined)}
      editable={!disabled}
      error={error ?? (isAccount && t('more__account_number_wrong'))}
    />
  );
}

/** A phone number with the area code of its country. */
export function PhoneNumberField({
  areaCode = '',
  areaCodeOnSelect,
  areaCodeMode,
  flag,
  style,
  ...field
}: NumberFieldProps & {
  areaCode?: string | number;
  areaCodeOnSelect?: (country: CountryRecord) => void;
  areaCodeMode?: 'countries' | 'prefixes';
  /** Of the country with that area code. */
  flag?: ImageSourcePropType;
}) {
  const t = useText();
  const { neutral, amount } = usePalette();
  const inactiveText = useInactiveText();
  const { label, editable = true, fontSize } = field;
  const { input, sign, message, errorId, look } = useTypedText({
    error: t('wrong_phone'),
    textContentType: 'telephoneNumber',
    autoComplete: 'tel',
    maxLength: 30,
    ...numberInput(field),
    areaCode: String(areaCode),
  });
  return (
    <View style={[styles.field, style]}>
      <LeftToRight style={[styles.frame, look]}>
        <View style={[styles.area, { borderColor: neutral.borderGray }]}>
          {flag && <Image source={flag} style={[styles.flag, { borderColor: neutral.light }]} />}
          <CountryCodePicker
            type="areaCode"
            mode={areaCodeMode}
            value={areaCode}
            fontSize={fontSize}
            disabled={!editable}
            onSelect={areaCodeOnSelect}
          />
        </View>
        {input}
        {sign}
      </LeftToRight>
      {!!label && (
        <View pointerEvents="none" style={styles.band}>
          <View style={[styles.pill, look]}>
            <Text
              // With large system letters a longer label would cover the number.
              maxFontSizeMultiplier={1.3}
              numberOfLines={1}
              style={[
                font(label.length > LONG_LABEL ? 12 : 14),
                { color: editable ? neutral.darkGray : inactiveText },
              ]}
            >
              {label}
            </Text>
          </View>
        </View>
      )}
      {!!message && (
        <LiveText nativeID={errorId} style={[font(12), styles.error, { color: amount.out }]}>
          {message}
        </LiveText>
      )}
    </View>
  );
}

/** Labels with more letters are drawn smaller, to stay within the frame. */
const LONG_LABEL = 30;

const styles = StyleSheet.create({
  field: { width: '100%', marginTop: 15, marginBottom: 10 },
  frame: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    height: 70,
    paddingEnd: 12,
    paddingBottom: 7,
    gap: 10,
    borderWidth: 1,
    borderRadius: 5,
  },
  area: {
    minWidth: 80,
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    borderEndWidth: 1,
  },
  flag: { width: 28, height: 21, marginStart: 12, marginEnd: 8, borderWidth: 1, borderRadius: 4 },
  band: { position: 'absolute', top: -15, width: '100%', height: 30, alignItems: 'center' },
  pill: { maxWidth: '100%', paddingHorizontal: 15, paddingVertical: 5, borderWidth: 1, borderRadius: 20 },
  error: { paddingTop: 5, textAlign: 'center' },
});
