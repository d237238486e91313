/*
 * Draws the spent share of a limit as an arc on top of a full one, with the caller's words in the
 * middle. `arc` turns a share from 0 to 1 into an SVG path; the component calls it with 1 for the
 * track and with the given share for the filling, whose colour follows the level.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Path, Svg } from '#/platform/drawing/svg';
import { usePalette } from '#/ui/theme';
import type { Usage } from './limit';

const SIZE = 220;
const STROKE = 15;
/**
 * A stroke spreads to both sides of its path, so the path keeps half a stroke away from the edge:
 * (220 - 15) / 2 = 102.5.
 */
const RADIUS = (SIZE - STROKE) / 2;
/** Of the whole arc, which is open at the bottom. */
const ANGLE = 1.3 * Math.PI;
/**
 * The arc's ends lie 117° from the top, below the centre, where the cosine is negative: 110 +
 * 46.53 + 7.5 = 164.03, rounded up to 165 so that the round ends aren't cut.
 */
const HEIGHT = Math.ceil(SIZE / 2 - RADIUS * Math.cos(ANGLE / 2) + STROKE / 2);

function arc(share: number): string {
  const point = (at: number) => {
    // Share 0 is the left end, 0.5 the top and 1 the right end.
    const fromTop = (at - 0.5) * ANGLE;
    return `${SIZE / 2 + RADIUS * Math.sin(fromTop)} ${SIZE / 2 - RADIUS * Math.cos(fromTop)}`;
  };
  // The flag before the last 1 asks for the longer way round and must be set past half a circle,
  // or the arc would take the shorter one. Of 234° in all, a share of 0.75 is 175.5° and gives 0,
  // while 0.8 is 187.2° and gives 1.
  return `M${point(0)} A${RADIUS} ${RADIUS} 0 ${Number(share * ANGLE > Math.PI)} 1 ${point(share)}`;
}

/** An arc that fills as the limit is spent, around what says the same in words. */
export function Gauge({ share, level, children }: Usage & { children: ReactNode }) {
  const { primary, other } = usePalette();
  const color = { low: primary.main, high: other.orange, usedUp: other.pink }[level];
  const line = { fill: 'none', strokeWidth: STROKE, strokeLinecap: 'round' } as const;
  return (
    <View style={styles.gauge}>
      <View aria-hidden style={StyleSheet.absoluteFill}>
        <Svg width={SIZE} height={HEIGHT} viewBox={`0 0 ${SIZE} ${HEIGHT}`}>
          <Path {...line} d={arc(1)} stroke={primary.secondary} strokeWidth={STROKE - 1} />
          {share > 0 && <Path {...line} d={arc(share)} stroke={color} />}
        </Svg>
      </View>
      {children}
    </View>
  );
}

/**
 * The top padding of 220 - 165 = 55 leaves 110 for the words, whose middle is then at 55 + 55 =
 * 110, the centre of the circle.
 */
const styles = StyleSheet.create({
  gauge: {
    width: SIZE,
    height: HEIGHT,
    marginVertical: 10,
    paddingTop: SIZE - HEIGHT,
    paddingHorizontal: STROKE + 5,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
