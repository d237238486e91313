import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  Animated,
  I18nManager,
  PanResponder,
  Platform,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { clock } from '#/app/services/clock';
import { useText } from '#/i18n';
import { isMotionReduced, moveTo } from '#/ui/motion';

/** A finger that moves less than this presses the row. */
const SLACK = 8;

/** The sides run the other way where people read from right to left. */
const direction = I18nManager.isRTL ? -1 : 1;

/** Only one row of the app is open at a time. */
let closeOther: (() => void) | undefined;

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
  /** The same at the row's start. */
  startAction?: (close: () => void) => ReactNode;
  startWidth?: number;
  /** Opens the row for a moment, to show that it can be slid. */
  showPreview?: boolean;
  style?: StyleProp<ViewStyle>;
}) {
  const t = useText();
  const [offset] = useState(() => new Animated.Value(0));
  const [openAt, setOpenAt] = useState(0);
  const [isSliding, setIsSliding] = useState(false);

  const slide = useRef((_to: number) => {});
  slide.current = (to) => {
    setIsSliding(false);
    setOpenAt(to);
    moveTo(offset, to * direction, 200);
    if (to) {
      if (closeOther !== close) closeOther?.();
      closeOther = close;
    } else if (closeOther === close) closeOther = undefined;
  };
  const [close] = useState(() => () => slide.current(0));
  useEffect(
    () => () => {
      if (closeOther === close) closeOther = undefined;
    },
    [close],
  );

  const limits = useRef({ least: 0, most: 0, from: 0 });
  limits.current = { least: action ? -width : 0, most: startAction ? startWidth : 0, from: openAt };
  const [pan] = useState(() => {
    const place = (dx: number) => {
      const { least, most, from } = limits.current;
      return Math.min(most, Math.max(least, from + dx * direction));
    };
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
        Math.abs(dx) > SLACK && Math.abs(dx) > 1.5 * Math.abs(dy),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => setIsSliding(true),
      onPanResponderMove: (_event, { dx }) => offset.setValue(place(dx) * direction),
      onPanResponderRelease: (_event, { dx }) => {
        const { least, most } = limits.current;
        const at = place(dx);
        slide.current(at < least / 2 ? least : at > most / 2 ? most : 0);
      },
      onPanResponderTerminate: () => slide.current(limits.current.from),
    });
  });

  useEffect(() => {
    if (!showPreview || isMotionReduced()) return;
    let end = clock.after(600, () => {
      moveTo(offset, -width * direction, 500);
      end = clock.after(1_300, () => moveTo(offset, 0, 500));
    });
    return () => end();
  }, [showPreview, offset, width]);

  return (
    <View style={[styles.row, style]}>
      <Animated.View
        {...pan.panHandlers}
        style={[styles.front, PAN, { transform: [{ translateX: offset }] }]}
      >
        {/* Whatever the finger ends on while it slides is not pressed. */}
        <View pointerEvents={isSliding ? 'none' : 'auto'}>{children}</View>
        {openAt !== 0 && (
          <Pressable aria-label={t('close')} tabIndex={-1} onPress={close} style={StyleSheet.absoluteFill} />
        )}
      </Animated.View>
      {startAction && (
        <View
          style={styles.behind}
          pointerEvents={openAt > 0 ? 'auto' : 'none'}
          onFocus={() => slide.current(startWidth)}
          onBlur={close}
        >
          {startAction(close)}
        </View>
      )}
      {action && (
        <View
          style={styles.behind}
          pointerEvents={openAt < 0 ? 'auto' : 'none'}
          onFocus={() => slide.current(-width)}
          onBlur={close}
        >
          {action(close)}
        </View>
      )}
    </View>
  );
}

/** Browsers scroll up and down, and leave what goes sideways to the row. */
const PAN = (Platform.OS === 'web' ? { touchAction: 'pan-y' } : {}) as ViewStyle;

const styles = StyleSheet.create({
  row: { width: '100%' },
  front: { zIndex: 1 },
  behind: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
});
