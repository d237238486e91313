import { type ReactNode, useDeferredValue, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  Platform,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { MovingView } from '#/platform/drawing/MovingView';
import { CUT_OFF, covered } from '#/ui/covered';
import { useIsMirrored } from '#/ui/language/writing';
import { moveTo } from '#/ui/motion';
import { BY_MOUSE, BY_TOUCH, FLICK, useSidewaysDrag } from './useSidewaysDrag';

const TURN = 250;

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
  const isMirrored = useIsMirrored();
  // The page in view comes first. Once one turns, all stay: a page that is taken away forgets what stands in it.
  const [first] = useState(index);
  const [hasTurned, setHasTurned] = useState(false);
  if (index !== first && !hasTurned) setHasTurned(true);
  const areAllDue = useDeferredValue(true, false) || hasTurned;
  // Counted in pages: another width of the window moves nothing.
  const [place] = useState(() => new Animated.Value(index));
  const finger = useRef({ isDown: false, wasDown: false, from: 0 });

  const settle = (to: number) =>
    moveTo(place, to, TURN, {
      onEnd: (isThere) => {
        if (!isThere || !finger.current.wasDown) return;
        finger.current.wasDown = false;
        onSwiping?.(false);
      },
    });
  const turnTo = useEffectEvent((to: number) => {
    if (!finger.current.isDown) settle(to);
  });
  useEffect(() => turnTo(index), [index]);

  const within = (to: number) => Math.min(pages.length - 1, Math.max(0, to));
  const placeAfter = (way: number) => within(finger.current.from - way / width);
  const drag = useSidewaysDrag({
    isWanted: (event) => canSwipe && isForPager(event, byMouse),
    onStart: () => {
      finger.current = { isDown: true, wasDown: true, from: index };
      place.stopAnimation((from) => {
        finger.current.from = from;
      });
      onSwiping?.(true);
    },
    onMove: (way) => place.setValue(placeAfter(way)),
    onEnd: (way, speed) => {
      const isFlick = Math.abs(speed) > FLICK;
      const target = isFlick ? within(index - Math.sign(speed)) : Math.round(placeAfter(way));
      finger.current.isDown = false;
      settle(target);
      if (target !== index) onIndex(target);
    },
  });

  return (
    <View {...drag} style={[styles.view, { width }, canSwipe && (byMouse ? BY_MOUSE : BY_TOUCH), style]}>
      <MovingView
        value={place}
        factor={isMirrored ? width : -width}
        style={[styles.strip, { width: width * pages.length }]}
      >
        {pages.map((page, at) => (
          <View key={at} {...covered(at !== index)} style={{ width }}>
            {(areAllDue || at === index) && page}
          </View>
        ))}
      </MovingView>
    </View>
  );
}

const styles = StyleSheet.create({
  view: CUT_OFF,
  strip: { flexDirection: 'row', flexGrow: 1, flexShrink: 1 },
});
