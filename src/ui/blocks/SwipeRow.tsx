import {
  type ReactNode,
  use,
  useCallback,
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useId,
  useState,
} from 'react';
import { Animated, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { clock } from '#/app/services/clock';
import { useText } from '#/i18n';
import { MovingView } from '#/platform/drawing/MovingView';
import { useIsMirrored } from '#/ui/language/writing';
import { isMotionReduced, moveTo } from '#/ui/motion';
import { IsPassing } from '#/ui/passing';
import { BY_MOUSE, useSidewaysDrag } from '#/ui/sliders/useSidewaysDrag';

/** Only one row of the app is open at a time: this closes it. */
let open: { id: string; close: () => void } | undefined;

/**
 * A row of a list that uncovers actions when it is slid aside. The actions can also be reached by keyboard
 * and screen reader, which opens the row. Each gets a function that closes it.
 */
export function SwipeRow({
  children,
  action,
  width = 50,
  startAction,
  startWidth = 50,
  showPreview = false,
  style,
}: {
  children: ReactNode;
  /** What lies behind the row's end, such as a `SwipeRowAction`. */
  action?: (close: () => void) => ReactNode;
  /** How far the row slides to uncover it. */
  width?: number;
  /** What lies behind the row's start. */
  startAction?: (close: () => void) => ReactNode;
  startWidth?: number;
  /** Opens the row for a moment, to show that it can be slid. */
  showPreview?: boolean;
  style?: StyleProp<ViewStyle>;
}) {
  const t = useText();
  const isMirrored = useIsMirrored();
  /** In units towards the end of the line: below 0 the end's action shows. */
  const [offset] = useState(() => new Animated.Value(0));
  const [openAt, setOpenAt] = useState(0);
  const [isSliding, setIsSliding] = useState(false);
  /** Open by itself: it closes again, unless the user takes over. */
  const [isHinting, setIsHinting] = useState(false);
  const id = useId();
  // What lies behind a row is drawn after it.
  const isDue = useDeferredValue(true, false);
  const isCovered = (use(IsPassing) || !isDue) && !isSliding && openAt === 0;

  const slideTo = (to: number, isHint = false) => {
    setIsSliding(false);
    setIsHinting(isHint);
    setOpenAt(to);
    moveTo(offset, to, isHint ? 500 : 200);
    if (to && open?.id !== id) open?.close();
    if (to) open = { id, close: () => slideTo(0) };
    else if (open?.id === id) open = undefined;
  };
  const close = useCallback(() => {
    if (open?.id === id) open.close();
  }, [id]);
  useEffect(() => close, [close]);

  const placeAfter = (way: number) =>
    Math.min(startAction ? startWidth : 0, Math.max(action ? -width : 0, openAt + way));
  const drag = useSidewaysDrag({
    onStart: () => {
      setIsSliding(true);
      setIsHinting(false);
    },
    onMove: (way) => offset.setValue(placeAfter(way)),
    onEnd: (way) => {
      const at = placeAfter(way);
      slideTo(at < -width / 2 ? -width : at > startWidth / 2 ? startWidth : 0);
    },
  });

  const hint = useEffectEvent(() => {
    if (!open && !isSliding) slideTo(-width, true);
  });
  useEffect(() => (showPreview && !isMotionReduced() ? clock.after(600, hint) : undefined), [showPreview]);
  useEffect(() => (isHinting ? clock.after(1_300, close) : undefined), [isHinting, close]);

  const behind = (side: typeof action, isOpen: boolean, to: number) =>
    side &&
    !isCovered && (
      <View
        pointerEvents={isOpen ? 'auto' : 'none'}
        onFocus={() => slideTo(to)}
        onBlur={close}
        style={styles.behind}
      >
        {side(close)}
      </View>
    );
  return (
    <View style={[styles.row, style]}>
      <MovingView {...drag} value={offset} factor={isMirrored ? -1 : 1} style={[styles.front, BY_MOUSE]}>
        {/* Whatever the finger ends on while it slides is not pressed. */}
        <View pointerEvents={isSliding ? 'none' : 'auto'}>{children}</View>
        {openAt !== 0 && !isHinting && (
          <Pressable aria-label={t('close')} tabIndex={-1} onPress={close} style={StyleSheet.absoluteFill} />
        )}
      </MovingView>
      {behind(startAction, openAt > 0, startWidth)}
      {behind(action, openAt < 0, -width)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%' },
  front: { zIndex: 1 },
  behind: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
});
