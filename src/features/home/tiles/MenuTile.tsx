/*
 * Draws a square tile in layers: a gradient at the back, then a glyph or an icon, an image and the
 * name, each only when given. The type and the disabled state together choose the colours. The
 * side is either fixed by the caller or follows the cell and the screen.
 */
import { useId } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View, type ViewStyle } from 'react-native';
import { Defs, LinearGradient, Rect, Stop, Svg } from '#/platform/drawing/svg';
import { Glyph, type GlyphName } from '#/ui/artwork/Glyph';
import { type IconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Text } from '#/ui/Text';
import { fittingSize, font, usePalette } from '#/ui/theme';

interface MenuTileProps {
  disabled?: boolean;
  /**
   * Only 'main' is told apart; '' and 'secondary' look the same.
   */
  type?: '' | 'main' | 'secondary';
  /** As #RRGGBB. */
  tileColor?: string;
  /**
   * Wins over svgName when both are given, and stands on a round ground, which an svgName doesn't
   * get.
   */
  iconName?: GlyphName;
  /** In place of a glyph. */
  svgName?: IconName;
  /**
   * Applies to the glyph or icon; an image is 50 by 50 whatever is given here.
   */
  iconSize?: number;
  image?: ImageSourcePropType;
  label?: string;
  /** The side of the tile; by default it follows the width of the screen. */
  size?: number;
}

/**
 * The least height of a tile without a size. The label is fitted to it as well, less its padding
 * of 4 on both sides: 94 - 8 = 86.
 */
const SMALLEST_SIDE = 94;

/** A coloured tile with a picture and a name. It draws only: the cell around it takes the press. */
export function MenuTile({
  disabled = false,
  type = 'secondary',
  tileColor,
  iconName,
  svgName,
  iconSize = 60,
  image,
  label = '',
  size,
}: MenuTileProps) {
  const { primary, other, immutable, irregular } = usePalette();
  const { width } = useFrameSize();
  const isMain = type === 'main';
  // Being disabled goes before the type, so a disabled main tile loses its white symbol and name.
  const symbolColor = disabled ? irregular.menuButtonTextActive : isMain ? immutable.white : primary.main;
  // The circle behind a glyph. Only on a main tile does it depend on being disabled.
  const ground = !isMain
    ? irregular.menuButtonBackgroundInactive
    : disabled
      ? irregular.menuButtonIconWrapperBackgroundInactive
      : irregular.menuButtonIconWrapperBackgroundActive;
  // Without a size the tile takes 90% of its cell, but no more than it would with two in a row: on
  // a frame 390 wide that is 0.9 * (195 - 20) = 157.5.
  const side: ViewStyle = size
    ? { width: size, height: size }
    : { width: '90%', aspectRatio: 1, minHeight: SMALLEST_SIDE, maxWidth: 0.9 * (width / 2 - 20) };
  // The white ground matters for an enabled tile, since the gradient is translucent at the top. A
  // disabled one has no gradient and shows a flat colour.
  return (
    <View
      style={[
        styles.tile,
        side,
        { backgroundColor: disabled ? irregular.menuButtonBackgroundInactive : immutable.white },
      ]}
    >
      {!disabled && <Gradient color={tileColor ?? other.blue} />}
      {iconName ? (
        <View style={[styles.ground, { backgroundColor: ground }]}>
          <Glyph name={iconName} size={iconSize} color={symbolColor} />
        </View>
      ) : (
        svgName && <SvgIcon name={svgName} size={iconSize} color={symbolColor} />
      )}
      {image && <Image source={image} style={styles.image} />}
      {label !== '' && (
        <Text
          numberOfLines={2}
          style={[
            font(fittingSize(label, 13, (size ?? SMALLEST_SIDE) - 8), 'medium'),
            styles.label,
            isMain && !disabled && styles.onColor,
            { color: symbolColor },
          ]}
        >
          {label}
        </Text>
      )}
    </View>
  );
}

/** Lighter towards the top, where it lets the ground through. */
function Gradient({ color }: { color: string }) {
  // The Rect finds its gradient by this id. Were it the same in several tiles, on the web they
  // could take each other's colour.
  const id = useId();
  // The view box of 1 by 1 is stretched over the tile, so all coordinates are fractions of its
  // side. The opacity begins at 112 / 255, about 0.44, and is full from the middle of the gradient
  // on.
  return (
    <View style={StyleSheet.absoluteFill}>
      <Svg width="100%" height="100%" viewBox="0 0 1 1" preserveAspectRatio="none">
        <Defs>
          <LinearGradient id={id} x1="0" y1="0.25" x2="0.5" y2="1">
            <Stop offset="0" stopColor={color} stopOpacity={0x70 / 0xff} />
            <Stop offset="0.5" stopColor={color} />
          </LinearGradient>
        </Defs>
        <Rect width="1" height="1" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}

/**
 * Hiding the overflow cuts the gradient, which fills the whole square, to the round corners.
 */
const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', borderRadius: 16, overflow: 'hidden' },
  ground: { width: 70, height: 70, borderRadius: 35, alignItems: 'center', justifyContent: 'center' },
  image: { width: 50, height: 50 },
  // Room for two lines, so that the pictures of a row stand at one height.
  label: { minHeight: 36, marginTop: 4, lineHeight: 16, paddingHorizontal: 4, textAlign: 'center' },
  // White words on a bright colour.
  onColor: {
    textShadowColor: 'rgba(0, 0, 0, .45)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 2,
  },
});
