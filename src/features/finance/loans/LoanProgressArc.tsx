/*
 * Draws a loan's progress as an open ring with text and a button inside. The full arc is painted
 * first and the paid share over it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Path, Svg } from '#/platform/drawing/svg';
import { Text } from '#/ui/Text';
import { fittingSize, font, usePalette } from '#/ui/theme';

const SIZE = 250;
const STROKE = 15;
/**
 * The stroke spreads to both sides of the line: 117.5 plus 7.5 reaches the edge at 125 without
 * being cut off.
 */
const RADIUS = (SIZE - STROKE) / 2;
/** The arc is open below. */
const SWEEP = 1.3 * Math.PI;

function arcTo(share: number): string {
  // Angles start at the top and run clockwise, so 0 gives the point 125 7.5.
  const point = (angle: number) =>
    `${SIZE / 2 + RADIUS * Math.sin(angle)} ${SIZE / 2 - RADIUS * Math.cos(angle)}`;
  const way = SWEEP * share;
  // The whole arc runs from -117 to 117 degrees, and a share of 0.5 ends at the top. Beyond 180
  // degrees, a share of about 0.77, the large-arc flag must be 1, or the shorter way round would
  // be drawn.
  return `M${point(-SWEEP / 2)} A${RADIUS} ${RADIUS} 0 ${way > Math.PI ? 1 : 0} 1 ${point(way - SWEEP / 2)}`;
}

/** How much of a loan is paid, around what is left of it. */
export function LoanProgressArc({
  label,
  subtext,
  progress = 0,
  children,
}: {
  label: string;
  subtext: string;
  /** From 0 to 1. */
  progress?: number;
  children?: ReactNode;
}) {
  const { neutral, primary } = usePalette();
  const line = { fill: 'none', strokeWidth: STROKE, strokeLinecap: 'round' } as const;
  // The underscores serve the size calculation; the label is shown with its spaces.
  const size = fittingSize(label.replaceAll(' ', '_'), 25, 190);
  return (
    <View style={styles.block}>
      <View style={styles.arc}>
        <Svg width={SIZE} height={SIZE}>
          <Path {...line} d={arcTo(1)} stroke={primary.secondary} />
          {progress > 0 && <Path {...line} d={arcTo(Math.min(1, progress))} stroke={primary.main} />}
        </Svg>
      </View>
      <Text style={[font(size, 'medium'), styles.text, { color: neutral.black }]}>{label}</Text>
      <Text style={[font(11), styles.text, styles.subtext, { color: neutral.infoGray }]}>{subtext}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', marginTop: 20, paddingTop: 50 },
  arc: { position: 'absolute', top: 0 },
  text: { maxWidth: 200, textAlign: 'center' },
  subtext: { minHeight: 90, marginTop: 6 },
});
