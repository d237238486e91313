import { type ColorValue, type StyleProp, View, type ViewStyle } from 'react-native';
import { Path, Svg } from '#/platform/drawing/svg';
import { useIsMirrored } from '#/ui/language/writing';
import { usePalette } from '#/ui/theme';
import { glyphPaths } from './glyphPaths';

export type GlyphName = keyof typeof glyphPaths;

/** These point back or on, which is the other way on a mirrored screen. */
const POINTING: GlyphName[] = ['arrowleft', 'chevron-left', 'chevron-right', 'doubleleft'];
const TURNED = { transform: [{ scaleX: -1 }] };

/** A small sign of a button, field or header. It says nothing to screen readers: what it stands in is named. */
export function Glyph({
  name,
  size = 24,
  color,
  style,
}: {
  name: GlyphName;
  size?: number;
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
}) {
  const palette = usePalette();
  const isTurned = useIsMirrored() && POINTING.includes(name);
  return (
    <View aria-hidden style={[{ width: size, height: size }, isTurned && TURNED, style]}>
      <Svg width={size} height={size} viewBox="0 0 24 24">
        <Path d={glyphPaths[name]} fill={color ?? palette.neutral.darkGray} />
      </Svg>
    </View>
  );
}
