/*
 * Draws one side button of the tab bar and animates it between its resting and its active look.
 * The outer part takes the press and carries the accessibility state, and the memoised face draws
 * icon and label. One animated value from 0 to 100 drives position, size, colour and the label's
 * fading together.
 */
import { memo, useEffect, useState } from 'react';
import { Animated, PixelRatio, StyleSheet, View } from 'react-native';
import { type IconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { springTo } from '#/ui/motion';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { fittingSize, font, usePalette } from '#/ui/theme';

const SHORT_LABEL = 58;
const LARGEST_SCALE = 1.2;

export interface TabBarButtonProps {
  label: string;
  icon: IconName;
  isActive: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * onPress stays out of the face, so a new handler from the parent doesn't redraw it.
 */
export const TabBarButton = ({ label, icon, isActive, disabled, onPress }: TabBarButtonProps) => (
  <Press
    role="tab"
    aria-selected={isActive}
    aria-label={label}
    disabled={disabled}
    onPress={onPress}
    style={[styles.button, disabled && styles.disabled]}
  >
    <Face {...{ label, icon, isActive, disabled }} />
  </Press>
);

/** An icon over its name. The tab that is shown has its icon alone, larger and in the accent colour. */
const Face = memo(function Face({ label, icon, isActive, disabled }: Omit<TabBarButtonProps, 'onPress'>) {
  const { neutral, primary } = usePalette();
  // Created once and already at its goal, so a tab that is active from the start doesn't spring
  // into place.
  const [activity] = useState(() => new Animated.Value(isActive ? 100 : 0));
  useEffect(() => springTo(activity, isActive ? 100 : 0), [activity, isActive]);
  // Halfway, at 50, the icon is 3.5 lower and 1.125 times as large, and its label is half faded.
  const from0To100 = (start: number, end: number) =>
    activity.interpolate({ inputRange: [0, 100], outputRange: [start, end] });
  const scale = PixelRatio.getFontScale();
  // Two buttons share two fifths of the bar, and no language has a long word for both.
  const room = 0.4 * useFrameSize().width - SHORT_LABEL;
  // The text grows with the system's font scale only up to 1.2. In a frame of 360 the room is 0.4
  // * 360 - 58 = 86. It is passed unchanged up to that scale, and at 1.5 it becomes 86 * 1.5 / 1.2
  // = 107.5 to make up for the growth that is cut off.
  const fontSize = fittingSize(label, 10, (room * scale) / Math.min(scale, LARGEST_SCALE));
  const color = disabled ? neutral.lightGray : neutral.black;
  return (
    <>
      <Animated.View
        style={{ transform: [{ translateY: from0To100(0, 7) }, { scale: from0To100(1, 1.25) }] }}
      >
        <SvgIcon name={icon} size={22} color={color} />
        <Animated.View style={[StyleSheet.absoluteFill, { opacity: from0To100(0, 1) }]}>
          <SvgIcon name={icon} size={22} color={primary.main} />
        </Animated.View>
      </Animated.View>
      <Animated.View style={{ maxWidth: '100%', opacity: from0To100(1, 0) }}>
        <View style={styles.words}>
          <Text
            maxFontSizeMultiplier={LARGEST_SCALE}
            numberOfLines={2}
            style={[styles.label, { color, fontSize }]}
          >
            {label}
          </Text>
        </View>
      </Animated.View>
    </>
  );
});

const styles = StyleSheet.create({
  // As wide as its label, and half of what is left over.
  button: { flexGrow: 1, flexShrink: 1, height: 50, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.6 },
  words: { minHeight: 14 },
  label: { ...font(10), lineHeight: 12, paddingTop: 2, textAlign: 'center' },
});
