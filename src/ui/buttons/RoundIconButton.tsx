/*
 * Draws a round pressable around up to three kinds of symbol: an SvgIcon, a Glyph and an image.
 * They don't exclude each other: whatever is given is drawn, in that order, inside one View. The
 * caller's `style` can change the button, but the disabled opacity is applied after it and so
 * holds against an opacity set there.
 */
import {
  type ColorValue,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Glyph, type GlyphName } from '#/ui/artwork/Glyph';
import { type IconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { Press } from '#/ui/Press';
import { usePalette } from '#/ui/theme';

/** A small round button with one symbol; give it a name by `aria-label`. */
export function RoundIconButton({
  'aria-label': name,
  onPress = () => {},
  disabled = false,
  svgName,
  iconName,
  iconSize = 32,
  iconColor,
  image,
  style,
  symbolStyle,
}: {
  'aria-label'?: string;
  onPress?: () => void;
  disabled?: boolean;
  /**
   * Drawn at a fixed size of 24 in a palette colour; `iconSize`, `iconColor` and `symbolStyle`
   * don't reach it.
   */
  svgName?: IconName;
  iconName?: GlyphName;
  /**
   * Sizes the Glyph alone. An image is 30 by 30 until `symbolStyle` says otherwise.
   */
  iconSize?: number;
  iconColor?: ColorValue;
  image?: ImageSourcePropType;
  style?: StyleProp<ViewStyle>;
  symbolStyle?: StyleProp<ViewStyle>;
}) {
  const { neutral, primary, irregular } = usePalette();
  return (
    <Press
      aria-label={name}
      disabled={disabled}
      onPress={() => onPress()}
      style={[
        styles.button,
        { borderColor: neutral.borderGray, backgroundColor: neutral.white },
        style,
        disabled && styles.disabled,
      ]}
    >
      <View>
        {svgName && <SvgIcon name={svgName} size={24} color={irregular.primaryToWhiteColor} />}
        {iconName && (
          <Glyph name={iconName} size={iconSize} color={iconColor ?? primary.main} style={symbolStyle} />
        )}
        {image && <Image source={image} style={[styles.image, symbolStyle as StyleProp<ImageStyle>]} />}
      </View>
    </Press>
  );
}

/**
 * The radius of 22.5 is half of 45. A caller that changes the size through `style` has to change
 * the radius with it to keep the circle.
 */
const styles = StyleSheet.create({
  button: {
    width: 45,
    height: 45,
    borderRadius: 22.5,
    borderWidth: 0.4,
    justifyContent: 'center',
    alignItems: 'center',
  },
  disabled: { opacity: 0.4 },
  image: { width: 30, height: 30 },
});
