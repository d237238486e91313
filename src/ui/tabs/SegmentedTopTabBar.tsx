import { useEffect, useRef, useState } from 'react';
import { Animated, Platform, StyleSheet, View } from 'react-native';
import { MovingView } from '#/platform/drawing/MovingView';
import { useIsMirrored } from '#/ui/language/writing';
import { moveTo } from '#/ui/motion';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, lineSize, usePalette } from '#/ui/theme';

const INSET = 3;
const LABEL = 14;

const WAYS: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };

/** In browsers the arrow keys choose a neighbouring tab, and from the last one the first. */
const chooseByArrows = (isMirrored: boolean, choose: (place: number) => void): object => ({
  onKeyDown: (event: KeyboardEvent) => {
    const way = WAYS[event.key] * (isMirrored ? -1 : 1);
    // With one of these the browser itself goes back or forward.
    if (!way || event.altKey || event.ctrlKey || event.metaKey) return;
    event.preventDefault();
    const bar = event.currentTarget as HTMLElement;
    const tabs = Array.from(bar.querySelectorAll<HTMLElement>('[role="tab"]'));
    const place = (tabs.indexOf(event.target as HTMLElement) + way + tabs.length) % tabs.length;
    tabs[place].focus();
    choose(place);
  },
});

/** The bar of a tab set: a strip of labels with a highlight that slides to the chosen one. */
export function SegmentedTopTabBar({
  routeNames,
  index,
  onChange,
}: {
  routeNames: string[];
  index: number;
  /** Reports a press once the highlight has got there. Of quick presses only the newest counts. */
  onChange: (index: number) => void;
}) {
  const { neutral, irregular } = usePalette();
  const isMirrored = useIsMirrored();
  const [width, setWidth] = useState(0);
  /** Pressed, but not reported yet. */
  const [choice, setChoice] = useState<number | null>(null);
  const [position] = useState(() => new Animated.Value(index));
  const shown = choice ?? index;

  const latest = useRef(onChange);
  useEffect(() => {
    latest.current = onChange;
  });
  useEffect(() => {
    moveTo(position, shown, 150, {
      onEnd: (isThere) => {
        if (!isThere || choice === null) return;
        setChoice(null);
        latest.current(choice);
      },
    });
  }, [position, shown, choice]);

  // Who has left the screen by then goes to no other tab.
  useEffect(() => () => position.stopAnimation(), [position]);

  const segment = (width - 2 * INSET) / routeNames.length;
  const isLong = (name: string) => width > 0 && lineSize(name, LABEL, segment - 8) < LABEL;
  return (
    <View
      role="tablist"
      {...chooseByArrows(isMirrored, setChoice)}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.bar, { backgroundColor: neutral.light }]}
    >
      {width > 0 && shown >= 0 && (
        <MovingView
          value={position}
          factor={isMirrored ? -segment : segment}
          style={[styles.highlight, { width: segment, backgroundColor: neutral.white }]}
        />
      )}
      {routeNames.map((name, place) => (
        <Press
          key={`${place} ${name}`}
          role="tab"
          aria-selected={place === shown}
          // The tabulator stops at the bar once.
          tabIndex={Platform.OS !== 'web' || place === Math.max(0, shown) ? 0 : -1}
          onPress={() => setChoice(place)}
          style={styles.segment}
        >
          <Text
            numberOfLines={2}
            style={[
              styles.label,
              isLong(name) && styles.twoLines,
              { color: place === shown ? irregular.primaryToWhiteColor : neutral.darkGray },
            ]}
          >
            {name}
          </Text>
        </Press>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', height: 35, borderRadius: 6, marginHorizontal: 10 },
  highlight: { position: 'absolute', top: INSET, bottom: INSET, start: INSET, borderRadius: 6 },
  // Higher than the bar, for the finger.
  segment: { flex: 1, height: 44, justifyContent: 'center', alignItems: 'center', paddingHorizontal: 4 },
  label: { ...font(LABEL), textAlign: 'center' },
  twoLines: { ...font(11), lineHeight: 13 },
});
