/*
 * Draws many copies of one emoji that rise, drift and spin by a single animated progress each.
 * `EmojiRain` decides whether to play and how many copies there are; every `FallingEmoji` picks
 * its own random course and starts itself on mounting.
 */
import { memo, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { MovingView } from '#/platform/drawing/MovingView';
import { moveTo, useReducedMotion } from '#/ui/motion';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Text } from '#/ui/Text';
import { EMOJI_DATA } from '../constants';

/** How far under the screen's foot each starts. */
const BELOW = 100;

/**
 * A whole number from 0 to limit - 1.
 */
const below = (limit: number) => Math.floor(Math.random() * limit);

/**
 * On a frame 800 high a copy starts 100 under the foot and travels 900 up, so its lower edge ends
 * at the top.
 */
function FallingEmoji({ emoji }: { emoji: string }) {
  const { width, height } = useFrameSize();
  // Drawn once per copy, in the initialiser, since new random values on a later render would make
  // it jump. At width 400 the drift lies between -300 and 299.
  const [{ progress, size, delay, spin, drift }] = useState(() => ({
    progress: new Animated.Value(0),
    size: 20 + below(20),
    delay: below(800),
    spin: below(900),
    drift: below(width + 200) - (width + 200) / 2,
  }));
  useEffect(() => {
    moveTo(progress, 1, 1_000, { delay, easing: Easing.inOut(Easing.ease) });
    return () => progress.stopAnimation();
  }, [progress, delay]);
  return (
    <MovingView
      value={progress}
      axis="y"
      factor={-(height + BELOW)}
      style={[styles.copy, { start: width / 2 - 25 }]}
    >
      <MovingView value={progress} axis="x" factor={drift}>
        <MovingView value={progress} axis="turn" factor={spin}>
          <Text style={{ fontSize: size }}>{emoji}</Text>
        </MovingView>
      </MovingView>
    </MovingView>
  );
}

/** A burst of one emoji from the foot of its parent to beyond the top. Another emoji plays it again. */
export const EmojiRain = memo(
  ({ emoji = EMOJI_DATA[0].emoji, emojiCount = 50 }: { emoji?: string; emojiCount?: number }) => {
    // The hook stands first in the condition so that it runs on every render, whatever the emoji.
    if (useReducedMotion() || !emoji) return null;
    return (
      <View key={emoji} aria-hidden pointerEvents="none" style={styles.sky}>
        {Array.from({ length: emojiCount }, (_, index) => (
          <FallingEmoji key={index} emoji={emoji} />
        ))}
      </View>
    );
  },
);

const styles = StyleSheet.create({
  sky: { ...StyleSheet.absoluteFill, overflow: 'hidden', zIndex: 1000 },
  copy: { position: 'absolute', bottom: -BELOW },
});
