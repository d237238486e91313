/*
 * Draws the screens and, above them, the floats of the shared store in their order, the last on
 * top. `FloatView` fades a float in, holds the focus while it is there, and takes it out of the
 * store once its fade has ended. Closing goes through the owner: a press calls `onRequestClose`,
 * the owner lowers its flag, and the store then marks the float as leaving.
 */
import { memo, type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, KeyboardAvoidingView, Pressable, StyleSheet, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { showFailure } from '#/app/services/notices';
import { useText } from '#/i18n';
import { BehindBlur } from '#/platform/drawing/DarkBlur';
import { onBackKey } from '#/platform/input/backKey';
import { focusedElement, holdFocus } from '#/platform/input/focus';
import { Boundary } from '#/ui/Boundary';
import { covered } from '#/ui/covered';
import { moveTo, useReducedMotion } from '#/ui/motion';
import { AppCover } from '#/ui/Settled';
import { BlurBackdrop } from '#/ui/sheets/BlurBackdrop';
import { NO_OUTLINE } from '#/ui/theme';
import { FailureSheet } from './FailureSheet';
import { closeTopmost, type Float, remove, tellHidden, useFloats } from './floats';
import { Toasts } from './Toasts';
import { ValidationAlert } from './ValidationAlert';

/** The root of the app inside the phone's frame: the screens, and above them all that floats. */
export function Layer({ children }: { children: ReactNode }) {
  const floats = useFloats((state) => state.floats);
  const isCovered = floats.length > 0;
  // Hangs on the flag and not on the list, so a second sheet over the first doesn't register the
  // back key again.
  useEffect(() => (isCovered ? onBackKey(closeTopmost) : undefined), [isCovered]);
  return (
    <View style={styles.root}>
      <BehindBlur>
        <View style={styles.root} {...covered(isCovered)}>
          {children}
        </View>
      </BehindBlur>
      {floats.map((float, index) => (
        <FloatView key={float.id} float={float} isTop={index === floats.length - 1} />
      ))}
      {notices}
    </View>
  );
}

// One element for good: drawn anew with each change above the screens, the sheet would cause the next one.
const notices = (
  <>
    <Toasts />
    <FailureSheet />
    <ValidationAlert />
    <AppCover />
  </>
);

/** The longest time between the two presses of a double one. */
const DOUBLE_PRESS = 300;

/**
 * `put` replaces one float and keeps the other objects, so `memo` spares the sheets that haven't
 * changed.
 */
const FloatView = memo(function FloatView({ float, isTop }: { float: Float; isTop: boolean }) {
  const { id, isLeaving, shown, carried, latest } = float;
  const { label, place = 'center', backdrop = 'blur', duration = 300, onRequestClose } = shown;
  const t = useText();
  const isReduced = useReducedMotion();
  const box = useRef<View>(null);
  const hasHidden = useRef(false);
  // Read during the first drawing, before `holdFocus` runs in an effect below; later drawings keep
  // this first answer.
  const [before] = useState(focusedElement);
  const [presence] = useState(() => new Animated.Value(0));
  const [isNew, setIsNew] = useState(true);
  useEffect(() => clock.after(DOUBLE_PRESS, () => setIsNew(false)), []);

  // A float that is shown again during its fade gets `isLeaving: false`, and the same value turns
  // back towards 1. An end with `isThere` false removes nothing. `hasHidden` must be set before
  // `remove`, since removing unmounts this view and the cleanup below reads it.
  useEffect(() => {
    if (!isLeaving) return moveTo(presence, 1, 200);
    moveTo(presence, 0, duration, {
      onEnd: (isThere) => {
        if (!isThere) return;
        hasHidden.current = true;
        remove(id);
      },
    });
  }, [isLeaving, presence, duration, id]);

  // The focus is released before the owner hears `onHidden`, which may open something else. A
  // float removed without finishing its fade, as when its screen loses the front, leaves
  // `hasHidden` false and tells nobody.
  useEffect(() => {
    const release = holdFocus(box.current as View, before as any);
    return () => {
      release();
      if (hasHidden.current) tellHidden(latest);
    };
  }, [before, latest]);

  // Taken from `latest` at the moment of the press: `shown` may hold an older handler, as it stays
  // unchanged while the float leaves.
  const close = () => latest.current.onRequestClose?.();
  // When the content fails to draw, an owner with `onRequestClose` is asked to lower its flag.
  // Without one there is nobody to ask, so the float goes at once, with no fade.
  const giveUp = () => {
    if (latest.current.onRequestClose) close();
    else remove(id);
    showFailure();
  };
  // Follows the fade: at 0 the content stands 30 units low, at 0.5 it is 15, at 1 it is in place.
  const rise = presence.interpolate({ inputRange: [0, 1], outputRange: [30, 0] });
  // Wraps from the inside out: with A and B carried, B stands around A, and A around the content.
  const content = carried.reduce<ReactNode>(
    (inner, [Context, value]) => <Context value={value}>{inner}</Context>,
    shown.children,
  );
  // A leaving float is still the last in the list, so the one below stays covered until `remove`
  // has run.
  return (
    <View
      ref={box}
      role="dialog"
      aria-modal
      aria-label={label}
      tabIndex={-1}
      onAccessibilityEscape={close}
      style={styles.float}
      {...covered(!isTop || isLeaving)}
    >
      {backdrop === 'blur' ? (
        <BlurBackdrop opacity={presence} onPress={close} />
      ) : (
        onRequestClose && (
          <Pressable
            role="button"
            aria-label={t('close')}
            tabIndex={-1}
            onPress={close}
            style={StyleSheet.absoluteFill}
          />
        )
      )}
      <KeyboardAvoidingView
        behavior="padding"
        pointerEvents={isLeaving ? 'none' : 'box-none'}
        style={styles.root}
      >
        <Animated.View
          pointerEvents="box-none"
          style={[
            styles[place],
            { opacity: presence },
            place !== 'fill' && !isReduced && { transform: [{ translateY: rise }] },
          ]}
        >
          <Boundary onFail={giveUp}>{content}</Boundary>
        </Animated.View>
      </KeyboardAvoidingView>
      {/*
        While it comes and goes, a second press would meet a button that nobody aimed at. Phones draw no empty view,
        so nothing would catch that press, unless it must not be collapsed.
      */}
      {(isNew || isLeaving) && <View collapsable={false} style={StyleSheet.absoluteFill} />}
    </View>
  );
});

/**
 * The margin of `center` adds to the content's own: 20 here and 30 on the language panel make its
 * 50.
 */
const styles = StyleSheet.create({
  root: { flex: 1 },
  float: { ...StyleSheet.absoluteFill, ...NO_OUTLINE },
  fill: { flex: 1 },
  center: { flex: 1, justifyContent: 'center', margin: 20 },
  bottom: { flex: 1, justifyContent: 'flex-end' },
});
