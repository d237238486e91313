/*
 * Draws a present with sparkles around it and moves everything from one animated frame counter,
 * which runs from 0 to 241. The tilt, the fade-in and the sparkles' opacity are all interpolated
 * from that counter, so they cannot drift apart. The effect's cleanup stops the loop and puts the
 * counter back on its last frame, where the box is upright and the sparkles are fully lit.
 */
import { useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useFocus } from '#/app/services/navigation';
import { Path, Rect, Svg } from '#/platform/drawing/svg';
import { nativeDriver, useReducedMotion } from '#/ui/motion';
import { usePalette } from '#/ui/theme';

const FRAMES = 241;
/**
 * In milliseconds: 241 frames at 60 a second take about 4,017.
 */
const DURATION = (FRAMES / 60) * 1_000;
const SIZE = { width: 122, height: 100 };

/** Three times to the side and back, within 29 frames. */
const wobble = (from: number) =>
  [0, 1, 2, 3, 4, 5, 6].map((step) => [from + (step * 29) / 6, step % 2 ? -8 : 0]);
/**
 * Interpolation needs input that never decreases, so the two starts must lie at least 29 frames
 * apart: the first wobble spans 54 to 83, the second 117 to 146. Both end at 0 degrees, which
 * keeps the box upright in between.
 */
const WOBBLES = [...wobble(54), ...wobble(117)];

const STAR = 'M10 0Q11.5 8.5 20 10Q11.5 11.5 10 20Q8.5 11.5 0 10Q8.5 8.5 10 0Z';
/**
 * `from` is the frame where a sparkle begins to show and also its React key, so no two may share
 * it.
 */
const SPARKLES = [
  { from: 20, start: 6, top: 18, size: 18 },
  { from: 24, start: 98, top: 6, size: 22 },
  { from: 29, start: 30, top: 2, size: 11 },
  { from: 35, start: 106, top: 52, size: 13 },
  { from: 41, start: 8, top: 62, size: 10 },
];

/** A present that shakes among sparkles. At rest it shows its last frame. */
export function GiftBox() {
  const { primary, other } = usePalette();
  const isStill = useReducedMotion();
  // Begins at the end, so the picture is complete before the loop starts and also when reduced
  // motion keeps it from starting.
  const [frame] = useState(() => new Animated.Value(FRAMES));
  useFocus(() => {
    if (isStill) return;
    frame.setValue(0);
    const once = {
      toValue: FRAMES,
      duration: DURATION,
      easing: Easing.linear,
      useNativeDriver: nativeDriver,
    };
    // A browser would run a script for every frame as long as the page is open.
    const loop = Animated.loop(Animated.timing(frame, once), { iterations: nativeDriver ? -1 : 3 });
    loop.start();
    // Stopping alone would leave the box tilted or a sparkle half faded.
    return () => {
      loop.stop();
      frame.setValue(FRAMES);
    };
  }, [isStill]);

  // Clamping holds the outer values beyond the range: the sparkle from frame 20 is unseen until
  // then, full at 50, gone at 90, and lit from 130 to the end.
  const at = (inputRange: number[], outputRange: number[] | string[]) =>
    frame.interpolate({ inputRange, outputRange, extrapolate: 'clamp' });
  const rotate = at(
    WOBBLES.map(([when]) => when),
    WOBBLES.map(([, degrees]) => `${degrees}deg`),
  );
  return (
    <View aria-hidden style={SIZE}>
      <Animated.View style={{ opacity: at([0, 6], [0, 1]), transform: [{ rotate }] }}>
        <Svg {...SIZE} viewBox="0 0 122 100">
          <Rect x={32} y={50} width={58} height={44} rx={4} fill={primary.additionalBlue} />
          <Rect x={32} y={50} width={58} height={8} fill="#00000026" />
          <Rect x={27} y={37} width={68} height={16} rx={4} fill={other.blue} />
          <Rect x={55} y={37} width={12} height={57} fill={primary.main} />
          <Path
            d="M61 36C52 14 34 22 42 32C45 36 54 36 61 36C70 14 88 22 80 32C77 36 68 36 61 36Z"
            fill="none"
            stroke={primary.main}
            strokeWidth={5}
            strokeLinejoin="round"
          />
        </Svg>
      </Animated.View>
      {SPARKLES.map(({ from, size, ...place }) => (
        <Animated.View
          key={from}
          style={[
            styles.sparkle,
            place,
            { opacity: at([from, from + 30, from + 70, from + 110], [0, 1, 0, 1]) },
          ]}
        >
          <Svg width={size} height={size} viewBox="0 0 20 20">
            <Path d={STAR} fill={other.yellow} />
          </Svg>
        </Animated.View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ sparkle: { position: 'absolute' } });
