/*
 * Draws a button that shows either its text or a spinner, in one of three looks. `inverted` picks
 * the background and the text style as a pair, and `disabled` replaces both with the light look.
 * The caller's `style` and `labelStyle` are applied last, so they override the disabled look as
 * well. `onPress` is called without the press event.
 */
import { type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { GlobalStyles } from '#/ui/GlobalStyles';
import { Press } from '#/ui/Press';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { useInactiveText, useIsDark, usePalette } from '#/ui/theme';

/** The button of keypads, filters and notices, as high as its text or its owner wants it. */
export function PrimaryButton({
  label = '',
  onPress = () => {},
  inverted = false,
  disabled = false,
  indicator = false,
  style,
  labelStyle,
}: {
  label?: string;
  onPress?: () => void;
  inverted?: boolean;
  disabled?: boolean;
  /** Shows a spinner, but only while the button is disabled too. */
  indicator?: boolean;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
}) {
  const { neutral, primary } = usePalette();
  const inactiveText = useInactiveText();
  const isDark = useIsDark();
  // Within each pair the palette colour stands after the shared style, because the later entry
  // wins and the background has to follow the theme.
  const look = inverted
    ? [GlobalStyles.buttonPrimaryTouchableOpacityInverted, { backgroundColor: primary.main }]
    : [GlobalStyles.buttonPrimaryTouchableOpacity, { backgroundColor: primary.secondary }];
  // Inverted text has no colour from the palette here, while the normal text turns from
  // `primary.main` to white in the dark theme.
  const text = inverted
    ? GlobalStyles.buttonPrimaryTextInverted
    : [GlobalStyles.buttonPrimaryText, { color: isDark ? neutral.white : primary.main }];
  // The label stays as `aria-label`, so the button keeps its name while the spinner stands in for
  // the text.
  return (
    <Press
      aria-label={label}
      aria-busy={indicator && disabled}
      disabled={disabled}
      onPress={() => onPress()}
      style={[
        disabled ? [GlobalStyles.buttonLightTouchableOpacity, { backgroundColor: neutral.light }] : look,
        style,
      ]}
    >
      {indicator && disabled ? (
        <Spinner size={20} color={inactiveText} />
      ) : (
        <Text
          numberOfLines={2}
          style={[disabled ? [GlobalStyles.buttonLightText, { color: inactiveText }] : text, labelStyle]}
        >
          {label}
        </Text>
      )}
    </Press>
  );
}
