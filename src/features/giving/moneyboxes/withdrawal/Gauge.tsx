/*
 * Draws a share as a partly filled open ring, with two lines of text laid over its middle. Shares
 * are turned into points on a circle, pairs of points into SVG arcs, and the lowest point also
 * sets the height of the drawing.
 */
import { StyleSheet, View } from 'react-native';
import { Path, Svg } from '#/platform/drawing/svg';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

const SIZE = 240;
const STROKE = 15;
/**
 * Half a stroke lies outside the radius, so 112.5 + 7.5 just reaches the edge at 120.
 */
const RADIUS = (SIZE - STROKE) / 2;
/** The ring is open at its foot. */
const SWEEP = 1.3 * Math.PI;

/**
 * The angle is measured from the top: share 0.5 gives 0 and the point (120, 7.5), while 0 and 1
 * lie 117 degrees to the left and right.
 */
function pointAt(share: number) {
  const angle = (share - 0.5) * SWEEP;
  return { x: SIZE / 2 + RADIUS * Math.sin(angle), y: SIZE / 2 - RADIUS * Math.cos(angle) };
}

/**
 * The ends are the lowest points, at about 171.07, so the height is 187 and the empty foot of the
 * square is cut off.
 */
const HEIGHT = Math.ceil(pointAt(0).y + STROKE);

/** Clockwise from one share of the ring to another. */
function arc(first: number, last: number): string {
  // The large-arc flag has to be 1 beyond half a circle, or SVG would take the shorter arc: 0.8 of
  // the ring is 1.04 π and needs it, 0.75 is 0.975 π and doesn't.
  const [from, to] = [pointAt(first), pointAt(last)];
  return `M${from.x} ${from.y}A${RADIUS} ${RADIUS} 0 ${(last - first) * SWEEP > Math.PI ? 1 : 0} 1 ${to.x} ${to.y}`;
}

/** An open ring that is filled to a share from 0 to 1, around an amount and what that is. */
export function Gauge({ share, amount, label }: { share: number; amount: string; label: string }) {
  // The rest is drawn first, so the round end of the filled part lies on top where they meet. At 0
  // or 1 one of the two is left out.
  const { primary, neutral } = usePalette();
  const line = { fill: 'none', strokeWidth: STROKE, strokeLinecap: 'round' } as const;
  return (
    <View style={styles.box}>
      <Svg aria-hidden width={SIZE} height={HEIGHT}>
        {share < 1 && <Path {...line} d={arc(share, 1)} stroke={primary.secondary} />}
        {share > 0 && <Path {...line} d={arc(0, Math.min(share, 1))} stroke={primary.main} />}
      </Svg>
      <View style={styles.middle}>
        <Text style={[font(16, 'medium'), { color: neutral.darkGray, textAlign: 'center' }]}>{amount}</Text>
        <Text style={[font(14), { color: neutral.darkGray, textAlign: 'center' }]}>{label}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: SIZE, alignSelf: 'center', marginVertical: 10 },
  middle: { position: 'absolute', top: SIZE / 2 - 25, start: 35, end: 35 },
});
