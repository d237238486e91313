import { StyleSheet, View } from 'react-native';
import { tLabel, useText } from '#/i18n';
import { useInsets } from '#/ui/insets';
import { Floating } from '#/ui/layer/Floating';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { useScreenProps } from '../services/screenProps';
import { ShapePicture } from './ShapePicture';
import type { ShapeName } from './shapes';

const ROWS: [label: string, shape: ShapeName][] = [
  ['Parking', 'UPSIDE_DOWN_L'],
  ['public_transport', 'L'],
  ['my_cards', 'Z'],
  ['any_transfer', 'V'],
];

/** Shows the shapes while gesture mode is on. They are drawn right on it; a tap anywhere ends the mode. */
export default function GestureLegend() {
  const t = useText();
  const insets = useInsets();
  const isVisible = useScreenProps((props) => props.gestureMode);
  const setGestureMode = useScreenProps((props) => props.setGestureMode);
  const close = () => setGestureMode(false);
  return (
    <Floating isVisible={isVisible} onRequestClose={close} label={t('more__gestures')} place="fill">
      <View
        onStartShouldSetResponder={() => true}
        onResponderRelease={close}
        style={[styles.legend, { paddingTop: 10 + insets.top }]}
      >
        {ROWS.map(([label, shape]) => (
          <Row key={shape} label={tLabel(label)} shape={shape} />
        ))}
        {/* For the keyboard and screen readers only: a stroke that ends here must not count as a press. */}
        <Press onPress={close} style={styles.untouched}>
          <Row label={t('close_modal')} shape="STRAIGHT" />
        </Press>
      </View>
    </Floating>
  );
}

function Row({ label, shape }: { label: string; shape: ShapeName }) {
  const { immutable } = usePalette();
  const { height } = useFrameSize();
  return (
    <View style={styles.row}>
      <View style={{ width: height / 8 }}>
        <ShapePicture shape={shape} size={height / 8} color={immutable.white} />
      </View>
      <Text numberOfLines={2} style={[styles.label, { color: immutable.white }]}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  // A browser would take the stroke for scrolling, or for selecting the texts.
  legend: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: 10,
    paddingBottom: 10,
    userSelect: 'none',
    touchAction: 'none',
  } as object,
  untouched: { pointerEvents: 'none' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 15, marginVertical: 5 },
  label: { ...font(22), flexShrink: 1 },
});
