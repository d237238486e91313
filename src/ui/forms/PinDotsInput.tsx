import { useEffect, useRef } from 'react';
import {
  Keyboard,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { useText } from '#/i18n';
import { TextInput } from '#/ui/forms/TextInput';
import { LiveText } from '#/ui/LiveText';
import { LeftToRight } from '#/ui/language/writing';
import { Text } from '#/ui/Text';
import { font, NO_OUTLINE, usePalette } from '#/ui/theme';
import { UNSEEN } from './Field';
import { useUnseenCaret } from './useCaret';

const LENGTH = 4;

/**
 * Browsers offer to keep what stands in a password field. This one can't be seen anyway, so there it is an
 * ordinary one that nothing fills in.
 */
const SECRET: TextInputProps =
  Platform.OS === 'web' ? { autoComplete: 'off' } : { secureTextEntry: true, textContentType: 'none' };

/** Four digits as dots. They are typed into a field that lies unseen over the boxes. */
export function PinDotsInput({
  value = '',
  onChangeText,
  isValid,
  autoFocus = true,
  error,
  style,
  ...input
}: Omit<TextInputProps, 'style'> & {
  /** Told after every change whether all four digits are in. */
  isValid?: (isComplete: boolean) => void;
  error?: string;
  /** Of the row of boxes. */
  style?: StyleProp<ViewStyle>;
}) {
  const t = useText();
  const { background, neutral, primary, amount } = usePalette();
  const field = useRef<TextInput>(null);
  const { onSelectionChange } = useUnseenCaret(field, value);
  useEffect(() => {
    // Without the keyboard the next press on the boxes must count as a new one, which brings it back.
    const listener = Keyboard.addListener('keyboardDidHide', () => field.current?.blur());
    return () => listener.remove();
  }, []);
  return (
    <View style={{ alignItems: 'center' }}>
      <Text style={[font(18, 'semiBold'), { color: neutral.darkGray }]}>{t('enter_pin')}</Text>
      <LeftToRight style={[styles.row, style]}>
        {Array.from({ length: LENGTH }, (_, index) => (
          <View
            key={index}
            style={[
              styles.box,
              {
                backgroundColor: background.main,
                borderColor: index === value.length ? primary.main : neutral.lightGray,
              },
            ]}
          >
            {index < value.length && <View style={[styles.dot, { backgroundColor: neutral.black }]} />}
          </View>
        ))}
        <TextInput
          {...input}
          {...SECRET}
          ref={field}
          aria-label={t('enter_pin')}
          value={value}
          onChangeText={(text) => {
            onChangeText?.(text);
            isValid?.(text.length === LENGTH);
          }}
          onSelectionChange={onSelectionChange}
          autoFocus={autoFocus}
          keyboardType="number-pad"
          maxLength={LENGTH}
          contextMenuHidden
          caretHidden
          style={[StyleSheet.absoluteFill, NO_OUTLINE, UNSEEN]}
        />
      </LeftToRight>
      {!!error && (
        <LiveText role="alert" style={[font(16), { textAlign: 'center', color: amount.out }]}>
          {error}
        </LiveText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-around', width: 200 },
  box: {
    width: 40,
    height: 40,
    marginVertical: 10,
    borderWidth: 1,
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
