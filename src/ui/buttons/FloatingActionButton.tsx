/*
 * Draws a round button that floats over the lower corner of its parent and shows either a spinner
 * or whichever of label and icon are given. The outer animated view carries place, colour, shadow
 * and the style from `useBounce`, while the `Press` inside fills it and takes the touches. The
 * order of the outer styles matters: the caller's `style` can change place, size and colour, but
 * the background for the disabled state comes after it and wins, and the bounce comes last.
 */
import { Animated, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Glyph, type GlyphName } from '#/ui/artwork/Glyph';
import { GlobalStyles } from '#/ui/GlobalStyles';
import { Press } from '#/ui/Press';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { useInactiveText, usePalette } from '#/ui/theme';
import { useBounce } from './useBounce';

/** The round button in the lower corner of a screen; without a `label` give it a name by `aria-label`. */
export function FloatingActionButton({
  'aria-label': name,
  onPress = () => {},
  disabled = false,
  indicator = false,
  label,
  icon,
  iconSize = 24,
  iconColor,
  labelStyle,
  style,
}: {
  'aria-label'?: string;
  onPress?: () => void;
  disabled?: boolean;
  /** Shows a spinner, but only while the button is disabled too. */
  indicator?: boolean;
  label?: string;
  icon?: GlyphName;
  iconSize?: number;
  /**
   * Has no effect while the button is disabled: the icon then takes the inactive colour.
   */
  iconColor?: string;
  /**
   * Applied last, so a colour in it also holds while the button is disabled, unlike `iconColor`.
   */
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}) {
  const { neutral, primary, immutable } = usePalette();
  const inactiveText = useInactiveText();
  const bounce = useBounce();
  // One flag for the spinner, `aria-busy` and the hiding of label and icon, so that they can't
  // disagree.
  const isBusy = indicator && disabled;
  return (
    <Animated.View
      style={[
        GlobalStyles.buttonPrimaryTouchableOpacity,
        styles.button,
        { borderColor: neutral.borderGray, backgroundColor: primary.main },
        style,
        disabled && { backgroundColor: neutral.light },
        bounce,
      ]}
    >
      <Press
        dims={false}
        aria-label={name ?? label}
        aria-busy={isBusy}
        disabled={disabled}
        onPress={() => onPress()}
        style={styles.touch}
      >
        {isBusy && <Spinner size={20} color={inactiveText} />}
        {!isBusy && label && (
          <Text
            style={[
              GlobalStyles.buttonPrimaryText,
              { color: disabled ? inactiveText : neutral.white },
              labelStyle,
            ]}
          >
            {label}
          </Text>
        )}
        {!isBusy && icon && (
          <Glyph
            name={icon}
            size={iconSize}
            color={disabled ? inactiveText : (iconColor ?? immutable.white)}
          />
        )}
      </Press>
    </Animated.View>
  );
}

/**
 * `absolute` counts `bottom` and `end` from the parent's edges, not from the screen's. The radius
 * of 100 is more than half of 45, which makes a circle.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    bottom: 40,
    end: 10,
    width: 45,
    height: 45,
    borderRadius: 100,
    zIndex: 1,
    boxShadow: GlobalStyles.shadow.boxShadow,
  },
  touch: { width: '100%', height: '100%', justifyContent: 'center', alignItems: 'center' },
});
