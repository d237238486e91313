/*
 * Draws the card's artwork as one SVG on a fixed grid, with the logo laid over it as an ordinary
 * view. Later shapes paint over earlier ones, so the order runs from the gradient through the two
 * translucent curves to the lettering and the gold plate. It takes no props and shows nothing of a
 * particular card.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { Path, Rect, Svg, SvgText } from '#/platform/drawing/svg';
import { Gradient } from '#/ui/artwork/Gradient';
import { Honeycomb } from '#/ui/artwork/Logo';
import { fonts, themes } from '#/ui/palettes';

/**
 * The curves repeat 1044 and 671 inside their path strings, so a new size here means redrawing
 * them too.
 */
export const CARD_SHAPE = { width: 1044, height: 671 };

const YELLOW = themes.default.primary.main;

/** The maker's card design, the same in both themes. It fills its parent. */
export function CardPicture() {
  // The rectangle finds its gradient by id, so two pictures shown at once need different ones.
  const id = useId();
  return (
    <View style={StyleSheet.absoluteFill}>
      <Svg width="100%" height="100%" viewBox={`0 0 ${CARD_SHAPE.width} ${CARD_SHAPE.height}`}>
        <Gradient id={id} colors={['#1c1c1e', '#4a4a50']} isRising />
        <Rect {...CARD_SHAPE} fill={`url(#${id})`} />
        <Path d="M1044 250C830 330 740 520 700 671H1044Z" fill={YELLOW} opacity={0.14} />
        <Path d="M1044 430C930 480 870 580 850 671H1044Z" fill={YELLOW} opacity={0.2} />
        <SvgText x="60" y="120" fontFamily={fonts.PoppinsSemiBold} fontSize={78} fill="#fff">
          Zelvora
        </SvgText>
        <Rect x="64" y="190" width="130" height="100" rx="18" fill="#E6C877" />
        <Path
          d="M64 224h44v32H64M194 224h-44v32h44M108 190v100M150 190v100"
          fill="none"
          stroke="#9C7F35"
          strokeWidth={4}
        />
      </Svg>
      <View style={styles.sign}>
        <Honeycomb width={44} height={44} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ sign: { position: 'absolute', top: 14, end: 16 } });
