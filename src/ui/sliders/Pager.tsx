import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  I18nManager,
  PanResponder,
  Platform,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { covered } from '#/ui/covered';
import { moveTo } from '#/ui/motion';

/** A finger that moves less than this presses what is on the page. */
const SLACK = 8;
/** A quicker move than this, in units a millisecond, turns the page however short it was. */
const FLICK = 0.3;
const TURN = 250;

const direction = I18nManager.isRTL ? -1 : 1;

/** In a browser a drag in a field selects its text, and so does a mouse everywhere in a form. */
function isForPager({ nativeEvent }: GestureResponderEvent, byMouse: boolean): boolean {
  if (Platform.OS !== 'web') return true;
  const { target, type } = nativeEvent as unknown as { target?: Element; type?: string };
  return !target?.closest?.('input, textarea') && (byMouse || !type?.startsWith('mouse'));
}

/**
 * Pages side by side, of which one is in view. The owner holds its index. Pages out of view can't be reached
 * by the keyboard or a screen reader.
 */
export function Pager({
  pages,
  width,
  index,
  onIndex,
  onSwiping,
  canSwipe = true,
  byMouse = true,
  style,
}: {
  pages: ReactNode[];
  /** Of each page. */
  width: number;
  index: number;
  /** A swipe leads to another page. */
  onIndex: (index: number) => void;
  /** True when a drag begins, false when its page has come to rest. */
  onSwiping?: (isSwiping: boolean) => void;
  canSwipe?: boolean;
  byMouse?: boolean;
  style?: ViewStyle;
}) {
  // Counted in pages: another width of the window moves nothing.
  const [place] = useState(() => new Animated.Value(index));
  const now = useRef({ pages: 0, width, index, onIndex, onSwiping, canSwipe, byMouse });
  now.current = { pages: pages.length, width, index, onIndex, onSwiping, canSwipe, byMouse };
  const finger = useRef({ isDown: false, wasDown: false });

  const [settle] = useState(() => (to: number) => {
    moveTo(place, to, TURN, {
      onEnd: (isThere) => {
        if (!isThere || !finger.current.wasDown) return;
        finger.current.wasDown = false;
        now.current.onSwiping?.(false);
      },
    });
  });
  useEffect(() => {
    if (!finger.current.isDown) settle(index);
  }, [index, settle]);

  const [pan] = useState(() => {
    const drag = { from: 0 };
    const placeOf = (dx: number) => {
      const to = drag.from - (dx * direction) / now.current.width;
      return Math.min(now.current.pages - 1, Math.max(0, to));
    };
    const rest = (target: number) => {
      finger.current.isDown = false;
      settle(target);
      if (target !== now.current.index) now.current.onIndex(target);
    };
    const isSideways = (event: GestureResponderEvent, { dx, dy }: { dx: number; dy: number }) =>
      now.current.canSwipe &&
      Math.abs(dx) > SLACK &&
      Math.abs(dx) > 1.5 * Math.abs(dy) &&
      isForPager(event, now.current.byMouse);
    return PanResponder.create({
      onMoveShouldSetPanResponder: isSideways,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        finger.current = { isDown: true, wasDown: true };
        drag.from = now.current.index;
        place.stopAnimation((value) => {
          drag.from = value;
        });
        now.current.onSwiping?.(true);
      },
      onPanResponderMove: (_event, { dx }) => place.setValue(placeOf(dx)),
      onPanResponderRelease: (_event, { dx, vx }) => {
        const { index: from, pages: count } = now.current;
        const isFlick = Math.abs(vx) > FLICK;
        const target = isFlick ? from - Math.sign(vx) * direction : Math.round(placeOf(dx));
        rest(Math.min(count - 1, Math.max(0, target)));
      },
      onPanResponderTerminate: () => rest(now.current.index),
    });
  });

  return (
    <View {...pan.panHandlers} style={[styles.view, { width }, canSwipe && PAN, style]}>
      <Animated.View
        style={[
          styles.strip,
          {
            width: width * pages.length,
            transform: [
              { translateX: place.interpolate({ inputRange: [0, 1], outputRange: [0, -width * direction] }) },
            ],
          },
        ]}
      >
        {pages.map((page, at) => (
          <View key={at} {...covered(at !== index)} style={{ width }}>
            {page}
          </View>
        ))}
      </Animated.View>
    </View>
  );
}

/** Browsers scroll up and down, and leave what goes sideways to the pages. */
const PAN = (Platform.OS === 'web' ? { touchAction: 'pan-y' } : {}) as ViewStyle;

const styles = StyleSheet.create({
  view: { overflow: 'hidden' },
  strip: { flexDirection: 'row', flexGrow: 1 },
});
