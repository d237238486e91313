/*
 * Draws a ring and moves its filling to a given percentage. One animated value, `filled`, runs
 * from 0 to 100 and drives both the arc, through its dash offset, and the dot, through a turn, so
 * the two stay together. A new percentage sets a new target, and the effect starts the move from
 * wherever the value is. The drawing is hidden from screen readers, so the owner has to tell the
 * number in another way.
 */
import { useEffect, useEffectEvent, useId, useState } from 'react';
import { Animated, type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AnimatedCircle } from '#/platform/drawing/AnimatedCircle';
import { MovingView } from '#/platform/drawing/MovingView';
import { Circle, G, Svg } from '#/platform/drawing/svg';
import { Gradient } from '#/ui/artwork/Gradient';
import { isMotionReduced, nativeDriver } from '#/ui/motion';
import { usePalette } from '#/ui/theme';

/** An empty ring still shows a mark at its top. */
const LEAST = 0.1;

/** A ring that fills from its top, anticlockwise, with a dot on the end of the arc. */
export function CircularProgress({
  percentage = 75,
  radius = 100,
  backgroundStrokeWidth = 30,
  backgroundStrokeColor,
  backgroundStrokeOpacity = 1,
  foregroundStrokeWidth = backgroundStrokeWidth / 2,
  foregroundlinearGradient = ['#0047CC', '#002977'],
  showDot = true,
  dotSize = backgroundStrokeWidth / 3,
  dotColor = '#ffffff',
  animationType = 'spring',
  duration = 500,
  additionalAnimationProps,
  style,
}: {
  percentage?: number | null;
  radius?: number;
  backgroundStrokeWidth?: number;
  backgroundStrokeColor?: ColorValue;
  backgroundStrokeOpacity?: number;
  /**
   * By default half of the background's width, as the dot is a third of it: 30 gives 15 and 10.
   */
  foregroundStrokeWidth?: number;
  foregroundlinearGradient?: readonly [string, string] | string[];
  showDot?: boolean;
  dotSize?: number;
  dotColor?: ColorValue;
  animationType?: 'spring' | 'timing';
  /** Of a "timing". */
  duration?: number;
  /** They override the others, such as an easing curve. */
  additionalAnimationProps?: Partial<Animated.TimingAnimationConfig & Animated.SpringAnimationConfig>;
  style?: StyleProp<ViewStyle>;
}) {
  const { neutral } = usePalette();
  // The arc finds its gradient by this id, so several rings on one page need different ones.
  const id = useId();
  const [filled] = useState(() => new Animated.Value(0));
  // Null, 0 and negative values become `LEAST`, and 130 becomes 100.
  const target = percentage && percentage > 0 ? Math.min(100, percentage) : LEAST;
  // An effect event reads the newest props without being a dependency. A parent that passes a new
  // `additionalAnimationProps` object on each render therefore doesn't restart the move; only a
  // new target does.
  const fill = useEffectEvent((toValue: number) => {
    if (isMotionReduced()) return filled.setValue(toValue);
    Animated[animationType](filled, {
      toValue,
      duration,
      useNativeDriver: nativeDriver,
      ...additionalAnimationProps,
    }).start();
  });
  useEffect(() => fill(target), [target]);

  // One dash as long as the whole circle, pushed back by the part that is not filled. With a
  // radius of 100 the length is about 628; at 75 the offset is 157 and 471 of the arc show.
  const length = 2 * Math.PI * radius;
  // Half of the stroke lies outside the radius. With 100 and 30 the ring ends at 115 from the
  // middle and the drawing at 130, which leaves 15 for a wider arc or dot.
  const middle = radius + backgroundStrokeWidth;
  // The ring and the dot share this frame, so they lie on each other. It fits 260 units into a
  // width of 200, so a radius of 100 is seen as about 77.
  const drawing = {
    width: 2 * radius,
    height: 2 * radius,
    viewBox: `0 0 ${2 * middle} ${2 * middle}`,
  };
  const ring = { cx: middle, cy: middle, r: radius, fill: 'none' };
  return (
    <View aria-hidden style={[styles.box, style]}>
      <View>
        <Svg {...drawing}>
          <Gradient id={id} colors={foregroundlinearGradient} />
          {/* A circle begins at the right and runs clockwise: turned and mirrored, at the top and the other way. */}
          <G transform={`translate(${2 * middle} 0) scale(-1 1) rotate(-90 ${middle} ${middle})`}>
            <Circle
              {...ring}
              stroke={backgroundStrokeColor || neutral.lightGray}
              strokeWidth={backgroundStrokeWidth}
              strokeOpacity={backgroundStrokeOpacity}
            />
            <AnimatedCircle
              {...ring}
              stroke={`url(#${id})`}
              strokeWidth={foregroundStrokeWidth}
              strokeLinecap="round"
              strokeDasharray={`${length} ${length}`}
              strokeDashoffset={filled.interpolate({ inputRange: [0, 100], outputRange: [length, 0] })}
            />
          </G>
        </Svg>
        {showDot && (
          <MovingView value={filled} factor={-3.6} axis="turn" style={StyleSheet.absoluteFill}>
            <Svg {...drawing}>
              <Circle cx={middle} cy={middle - radius} r={dotSize / 2} fill={dotColor} />
            </Svg>
          </MovingView>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
