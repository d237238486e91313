/*
 * Draws a label centred over an SVG gradient that fills a pill of fixed size. The label also picks
 * the gradient's two colours. The same pill is returned in a plain view or, when there is a
 * handler, inside a pressable area taller than itself, so the caller's `style` lands on the outer
 * element in both cases.
 */
import { useId } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Rect, Svg } from '#/platform/drawing/svg';
import { Gradient } from '#/ui/artwork/Gradient';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

const WIDTH = 150;
const HEIGHT = 25;

/** The name of the user's plan on a coloured pill. */
export function PlanBadge({
  label = 'Plan basic',
  onPress,
  style,
}: {
  label?: string;
  /** With it the badge can be pressed. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}) {
  const { immutable } = usePalette();
  // Gives each badge a gradient id of its own, so that with several on one page `url(#...)` finds
  // the right colours.
  const id = useId();
  const colors = label === 'Plan Basic' ? ['#46C8FF', '#0073FB'] : ['#000000', '#FFBE04'];
  const pill = (
    <View style={styles.pill}>
      <View style={StyleSheet.absoluteFill}>
        <Svg width={WIDTH} height={HEIGHT} viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
          <Gradient id={id} colors={colors} isRising />
          <Rect width={WIDTH} height={HEIGHT} fill={`url(#${id})`} />
        </Svg>
      </View>
      <Text numberOfLines={1} style={[font(14, 'medium'), styles.label, { color: immutable.white }]}>
        {label}
      </Text>
    </View>
  );
  if (!onPress) return <View style={style}>{pill}</View>;
  return (
    <Press onPress={() => onPress()} style={[styles.target, style]}>
      {pill}
    </Press>
  );
}

/**
 * `overflow` cuts the square gradient to the rounded ends. The touch area is at least 44 high,
 * while the drawn pill stays at 25.
 */
const styles = StyleSheet.create({
  target: { minHeight: 44, justifyContent: 'center', alignSelf: 'flex-start' },
  pill: {
    width: WIDTH,
    height: HEIGHT,
    borderRadius: 25,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  // Keeps white words readable on the bright end.
  label: { paddingHorizontal: 10, textShadowColor: '#0008', textShadowRadius: 3 },
});
