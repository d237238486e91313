/*
 * Draws a decorative picture at the starting edge of its container and slides it in. Its measures
 * derive from the frame's width, and its direction from whether the layout is mirrored. It is
 * hidden from screen readers and, being positioned absolutely, takes no room from its neighbours.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { Circle, Path, Svg } from '#/platform/drawing/svg';
import { useIsMirrored } from '#/ui/language/writing';
import { useEntrance } from '#/ui/motion';
import { useFrameSize } from '#/ui/PhoneFrame';
import { usePalette } from '#/ui/theme';

/** Coins on their way: it comes in from the side and stays behind the amount. */
export function TransferPicture() {
  const { primary } = usePalette();
  const { width } = useFrameSize();
  const way = useIsMirrored() ? -1 : 1;
  // The offset equals the picture's own width: in a frame 420 wide it is -100, or +100 when
  // mirrored. The height of width / 1.8 keeps the 90 to 210 ratio of the viewBox, so the drawing
  // fills its box.
  const entrance = useEntrance({ x: (-way * width) / 4.2 }, 1000);
  return (
    <Animated.View aria-hidden style={[styles.picture, entrance]}>
      <View style={{ transform: [{ scaleX: way }] }}>
        <Svg width={width / 4.2} height={width / 1.8} viewBox="0 0 90 210" fill="none">
          <Circle cx="-22" cy="105" r="78" fill={primary.main} opacity="0.1" />
          <Circle cx="-22" cy="105" r="54" fill={primary.main} opacity="0.16" />
          <Path
            d="M-6 200C40 186 66 160 72 132M-6 12c26 4 44 16 56 30"
            stroke={primary.main}
            strokeWidth="2"
            strokeDasharray="1 7"
            strokeLinecap="round"
            opacity="0.5"
          />
          <Circle cx="30" cy="184" r="9" fill={primary.main} />
          <Circle cx="22" cy="20" r="5" fill={primary.main} />
        </Svg>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', start: 0, top: 0, bottom: 0, justifyContent: 'center' },
});
