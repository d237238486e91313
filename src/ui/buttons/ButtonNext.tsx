import type { ColorValue, GestureResponderEvent, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { fittingSize, font, useInactiveText, usePalette } from '#/ui/theme';

export interface ButtonNextProps {
  label?: string;
  onPress?: (event: GestureResponderEvent) => void;
  /** The main button of a screen, in the accent colour; the others are black or, in the dark, white. */
  inverted?: boolean;
  disabled?: boolean;
  /** Shows that the press is being worked on, and takes no other one. */
  isLoading?: boolean;
  /** Another one stands beside it. */
  isHalf?: boolean;
  /** In place of the accent colour. */
  bgColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** Labels with more letters are drawn smaller, so that other languages aren't cut. */
const LONG = 26;
const LARGEST = 18;
/** Of the page, beside the words on two buttons and the floating help. */
const TAKEN = 135;

/** The wide button of forms and sheets. */
export function ButtonNext({
  label,
  onPress,
  inverted,
  disabled,
  isLoading,
  isHalf,
  bgColor,
  style,
  buttonStyle,
  textStyle,
}: ButtonNextProps) {
  const { neutral, primary, immutable } = usePalette();
  const inactiveText = useInactiveText();
  const { width } = useFrameSize();
  const isInactive = Boolean(disabled || isLoading);
  const active = inverted ? (bgColor ?? primary.main) : primary.secondary;
  const activeText = inverted ? immutable.white : neutral.white;
  return (
    <View style={[styles.box, isHalf && styles.half, style]}>
      <Press
        aria-label={label}
        aria-busy={isLoading}
        disabled={isInactive}
        onPress={onPress}
        style={[styles.button, { backgroundColor: isInactive ? neutral.light : active }, buttonStyle]}
      >
        {isLoading ? (
          <Spinner size={20} color={inactiveText} />
        ) : (
          <Text
            numberOfLines={2}
            style={[
              styles.label,
              isHalf && label && { fontSize: fittingSize(label, LARGEST, (width - TAKEN) / 2) },
              label && label.length > LONG && font(14, 'semiBold'),
              { color: isInactive ? inactiveText : activeText },
              textStyle,
            ]}
          >
            {label}
          </Text>
        )}
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', height: 50, marginVertical: 10, justifyContent: 'center', alignItems: 'center' },
  half: { flex: 1, width: 'auto' },
  button: {
    width: '100%',
    height: '100%',
    paddingHorizontal: 10,
    borderRadius: 50,
    justifyContent: 'center',
    alignItems: 'center',
  },
  label: { ...font(LARGEST, 'semiBold'), lineHeight: 21, textAlign: 'center' },
});
