import type { ColorValue, GestureResponderEvent, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/ui/Press';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { font, useInactiveText, usePalette } from '#/ui/theme';

export interface ButtonNextProps {
  label?: string;
  onPress?: (event: GestureResponderEvent) => void;
  /** The main button of a screen, in the accent colour; the others are black or, in the dark, white. */
  inverted?: boolean;
  disabled?: boolean;
  /** Shows that the press is being worked on, and takes no other one. */
  isLoading?: boolean;
  /** In place of the accent colour. */
  bgColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** Labels with more letters are drawn smaller, so that other languages aren't cut. */
const LONG = 26;

/** The wide button of forms and sheets. */
export function ButtonNext({
  label,
  onPress,
  inverted,
  disabled,
  isLoading,
  bgColor,
  style,
  buttonStyle,
  textStyle,
}: ButtonNextProps) {
  const { neutral, primary, immutable } = usePalette();
  const inactiveText = useInactiveText();
  const isInactive = Boolean(disabled || isLoading);
  const active = inverted ? (bgColor ?? primary.main) : primary.secondary;
  const activeText = inverted ? immutable.white : neutral.white;
  return (
    <View style={[styles.box, style]}>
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
            numberOfLines={1}
            style={[
              styles.label,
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
  button: {
    width: '100%',
    height: '100%',
    paddingHorizontal: 10,
    borderRadius: 50,
    justifyContent: 'center',
    alignItems: 'center',
  },
  label: { ...font(18, 'semiBold'), textAlign: 'center' },
});
