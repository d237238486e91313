/*
 * Lets a sideways drag move the children and, if it goes far or fast enough, reports the
 * neighbour's index through `onChange`. The index stays with the parent, which has to answer with
 * the new page. One animated offset serves the drag, the return and the entry of the new page, so
 * none of them needs a redraw.
 */
import { type ReactNode, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { MovingView } from '#/platform/drawing/MovingView';
import { CUT_OFF } from '#/ui/covered';
import { useIsMirrored } from '#/ui/language/writing';
import { moveTo } from '#/ui/motion';
import { useFrameSize } from '#/ui/PhoneFrame';
import { BY_TOUCH, FLICK, useSidewaysDrag } from '#/ui/sliders/useSidewaysDrag';

/** The page in front follows a finger towards a neighbour, which then comes in from that side. */
export function SwipedPages({
  index,
  count,
  onChange,
  children,
}: {
  index: number;
  count: number;
  onChange: (index: number) => void;
  children: ReactNode;
}) {
  const { width } = useFrameSize();
  const isMirrored = useIsMirrored();
  const [offset] = useState(() => new Animated.Value(0));
  // A way above 0 leads to the lower index. At either end the clamp gives `index` back, which
  // means there is no neighbour.
  const neighbour = (way: number) => Math.max(0, Math.min(count - 1, index - Math.sign(way)));
  const drag = useSidewaysDrag({
    onStart: () => offset.stopAnimation(),
    onMove: (way) => offset.setValue(neighbour(way) === index ? 0 : way),
    onEnd: (way, speed) => {
      // Speed counts only in the direction of the way, so a flick back does not turn the page.
      const isMeant = Math.abs(way) > width / 3 || speed * Math.sign(way) > FLICK;
      if (isMeant && neighbour(way) !== index) {
        // The new page starts where the old one's edge is: at width 390 a way of -150 becomes 240,
        // then runs to 0.
        offset.setValue(way - Math.sign(way) * width);
        onChange(neighbour(way));
      }
      moveTo(offset, 0, 200);
    },
  });
  return (
    <View {...drag} style={[styles.frame, BY_TOUCH]}>
      <MovingView value={offset} factor={isMirrored ? -1 : 1} style={styles.fill}>
        {children}
      </MovingView>
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, ...CUT_OFF }, fill: { flex: 1 } });
