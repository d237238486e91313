/*
 * Shows a sheet that springs up from below the frame and can be dragged down by its handle. One
 * animated value, `offset`, says how far the sheet is below its place: 0 is open, the frame's
 * height is out of sight. The owner's flag starts the opening; closing starts here, by `onClose`
 * or a long enough drag, and reaches the owner as `setIsVisible(false)`. What should follow the
 * closing hangs on `onModalHide`, not on the flag, which may fall while the sheet is still moving.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  ScrollView,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { MovingView } from '#/platform/drawing/MovingView';
import { type AnyIconName, SvgIcon } from '#/ui/artwork/SvgIcon';
import { useInsets } from '#/ui/insets';
import { Floating } from '#/ui/layer/Floating';
import { moveTo, springTo } from '#/ui/motion';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Text } from '#/ui/Text';
import { fittingSize, font, usePalette } from '#/ui/theme';

/** A drag that goes further down than this closes the sheet. */
const CLOSING_DRAG = 120;

export interface SheetProps {
  isVisible: boolean;
  setIsVisible?: (isVisible: boolean) => void;
  iconName?: AnyIconName;
  label?: string;
  /** Text, with links in it if wanted. */
  content?: ReactNode;
}

/** The sheet for results and questions. Its owner holds the flag and draws the buttons. */
export function BottomSheetModal({
  isVisible,
  setIsVisible = () => {},
  iconName,
  label,
  content,
  children,
  onModalHide,
}: SheetProps & {
  /**
   * A function, so that the owner's buttons get `onClose`, which slides the sheet away as well as
   * lowering the flag.
   */
  children: (sheet: { onClose: () => void }) => ReactNode;
  /** Runs each time the sheet has gone, whatever closed it. */
  onModalHide?: () => void;
}) {
  const { neutral, immutable } = usePalette();
  const insets = useInsets();
  const { width, height: below } = useFrameSize();
  // Made once, at the height of the first render, so the first opening starts out of sight.
  const [offset] = useState(() => new Animated.Value(below));

  useEffect(() => {
    if (isVisible) springTo(offset, 0);
  }, [isVisible, offset]);

  // The flag falls first and the slide of 300 ms runs beside it.
  const onClose = () => {
    setIsVisible(false);
    moveTo(offset, below, 300);
  };

  /** Where the finger took the handle, and where the sheet was then. */
  const drag = useRef({ finger: 0, sheet: 0 });
  // Upward movement counts as 0, so a resting sheet can't be pulled above its place. Taken at 500,
  // a finger at 560 gives 60 and one at 450 gives 0.
  const travel = ({ nativeEvent }: GestureResponderEvent) =>
    Math.max(0, nativeEvent.pageY - drag.current.finger);
  const handle: ViewProps = {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant: ({ nativeEvent }) => {
      // `sheet` starts at 0 because a value moved by the native driver is told later, through the
      // callback.
      drag.current = { finger: nativeEvent.pageY, sheet: 0 };
      offset.stopAnimation((value) => {
        // A spring can swing past 0, and a sheet caught there counts as being in its place.
        drag.current.sheet = Math.max(0, value);
      });
    },
    onResponderMove: (event) => offset.setValue(drag.current.sheet + travel(event)),
    onResponderRelease: (event) => {
      // The finger's way decides, not where the sheet stands: 120 springs back, 121 closes. Caught
      // at 80 and dragged by 50, the sheet stands at 130 and still goes back.
      if (travel(event) <= CLOSING_DRAG) springTo(offset, 0);
      else moveTo(offset, below, 150, { onEnd: () => setIsVisible(false) });
    },
    onResponderTerminate: () => springTo(offset, 0),
  };

  return (
    <Floating
      isVisible={isVisible}
      onRequestClose={onClose}
      onHidden={onModalHide}
      label={label || (typeof content === 'string' ? content : undefined)}
      place="fill"
    >
      <View style={styles.column}>
        <View />
        {iconName ? <SvgIcon name={iconName} size="35%" color={immutable.white} /> : null}
        <MovingView
          value={offset}
          axis="y"
          style={[styles.sheet, { backgroundColor: neutral.white, paddingBottom: 70 + insets.bottom }]}
        >
          <View {...handle} style={styles.strip}>
            <View style={[styles.handle, { backgroundColor: neutral.lightGray }]} />
          </View>
          <ScrollView style={styles.texts} contentContainerStyle={styles.textColumn}>
            {label ? (
              <Text
                role="heading"
                style={[
                  styles.label,
                  font(fittingSize(label, 35, width - 60), 'semiBold'),
                  { color: neutral.darkGray },
                ]}
              >
                {label}
              </Text>
            ) : null}
            {content ? <Text style={[styles.content, { color: neutral.darkGray }]}>{content}</Text> : null}
          </ScrollView>
          <View style={styles.buttons}>{children({ onClose })}</View>
        </MovingView>
      </View>
    </Floating>
  );
}

/**
 * The sheet reaches 50 below the column, so no gap opens under it when the spring swings too high;
 * of its bottom padding of 70, 20 remain in view. The strip is 15 + 5 + 24 = 44 high but takes
 * only 25 in the layout, because its margins give back 19.
 */
const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', justifyContent: 'space-between', pointerEvents: 'box-none' },
  sheet: {
    width: '100%',
    flexShrink: 1,
    marginTop: 40,
    marginBottom: -50,
    paddingTop: 10,
    paddingHorizontal: 20,
    alignItems: 'center',
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
  },
  // Taller than it looks, for the finger: it reaches over the sheet's padding and the first line.
  strip: {
    width: '100%',
    alignItems: 'center',
    marginTop: -10,
    paddingTop: 15,
    paddingBottom: 24,
    marginBottom: -9,
    zIndex: 1,
    touchAction: 'none',
  } as ViewStyle,
  handle: { width: '15%', height: 5, borderRadius: 5 },
  texts: { width: '100%', flexGrow: 0, flexShrink: 1 },
  textColumn: { alignItems: 'center' },
  label: { textAlign: 'center', paddingHorizontal: 10, marginBottom: 5 },
  content: { ...font(16), textAlign: 'center', marginBottom: 20 },
  buttons: { width: '100%', paddingTop: 10, paddingHorizontal: 30 },
});
