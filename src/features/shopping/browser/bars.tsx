/*
 * Draws the bars above and below a page and folds them away together. useUnfolding owns one
 * animated value between 0 and 1 and moves it whenever `isFolded` changes; each bar receives that
 * value and scales it to its own height through upTo. The screen has to pass the same value to
 * both, or they would fall out of step.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { isMotionReduced } from '#/ui/motion';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

const EASING = Easing.bezier(0.4, 0, 0.2, 1);

/** How far the bars are shown, from 0 to 1. */
export function useUnfolding(isFolded: boolean): Animated.Value {
  // The initialiser runs once, so the value survives every render, and a running move with it.
  // Starting at 1 opens the browser with its bars shown.
  const [shown] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const toValue = isFolded ? 0 : 1;
    // With reduced motion the bars jump to their new height. setValue returns nothing, so this
    // path leaves no cleanup.
    if (isMotionReduced()) return shown.setValue(toValue);
    // The native driver moves no heights.
    const move = Animated.timing(shown, { toValue, duration: 300, easing: EASING, useNativeDriver: false });
    move.start();
    // Stops a move that is overtaken by a change of `isFolded` or by unmounting. The next move
    // starts from where this one stopped, say from 0.4 back to 1, so the bars don't jump.
    return () => move.stop();
  }, [shown, isFolded]);
  return shown;
}

/**
 * Scales in a straight line: at 0.5 a bar of 45 is 22.5 high and one of 60 is 30.
 */
const upTo = (shown: Animated.Value, most: number) =>
  shown.interpolate({ inputRange: [0, 1], outputRange: [0, most] });

export function TopBar({
  shown,
  host,
  onClose,
}: {
  shown: Animated.Value;
  /**
   * If it doesn't fit on the line, its beginning is cut off, so that the end, which tells the
   * owner, stays readable.
   */
  host: string;
  onClose: () => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  return (
    <Animated.View style={[styles.bar, styles.top, { height: upTo(shown, 45) }]}>
      <View style={[styles.address, { backgroundColor: neutral.light }]}>
        <Text numberOfLines={1} ellipsizeMode="head" style={[font(13), { color: neutral.darkGray }]}>
          {host}
        </Text>
      </View>
      <Press aria-label={t('close')} onPress={() => onClose()} style={styles.close}>
        <Glyph name="times" size={20} color={neutral.infoGray} />
      </Press>
    </Animated.View>
  );
}

/** A way that is absent can't be gone. */
export function BottomBar({
  shown,
  onBack,
  onForward,
}: {
  /**
   * Scales the vertical padding along with the height. A fixed padding of 5 above and below would
   * keep the folded bar 10 high.
   */
  shown: Animated.Value;
  onBack?: () => void;
  onForward?: () => void;
}) {
  const t = useText();
  return (
    <Animated.View
      style={[styles.bar, styles.bottom, { height: upTo(shown, 60), paddingVertical: upTo(shown, 5) }]}
    >
      <Way glyph="chevron-left" label={t('back')} onPress={onBack} />
      <Way glyph="chevron-right" label={t('next')} onPress={onForward} />
    </Animated.View>
  );
}

function Way({
  glyph,
  label,
  onPress,
}: {
  glyph: 'chevron-left' | 'chevron-right';
  label: string;
  onPress?: () => void;
}) {
  const { primary, other } = usePalette();
  // The presence of `onPress` decides both the colour and whether the button is disabled, so the
  // two can't disagree.
  const color = onPress ? primary.main : other.darkGray;
  return (
    <Press disabled={!onPress} onPress={onPress} style={styles.way}>
      <Glyph name={glyph} size={25} color={color} />
      <Text numberOfLines={1} style={[font(12, 'medium'), { color }]}>
        {label}
      </Text>
    </Press>
  );
}

/**
 * `overflow: 'hidden'` clips the buttons, which keep their height of 44 while the bar shrinks;
 * without it they would lie over the page.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  top: { paddingStart: 15, paddingEnd: 4 },
  address: {
    flex: 1,
    height: 33,
    paddingHorizontal: 12,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
  },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  // Clear of the floating help.
  bottom: { paddingHorizontal: 60 },
  way: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
