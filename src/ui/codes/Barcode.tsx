import Code128 from 'jsbarcode/bin/barcodes/CODE128/CODE128_AUTO';
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { Path, Svg } from '#/platform/drawing/svg';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Text } from '#/ui/Text';
import { font } from '#/ui/theme';
import { INK, modulesPath, PAPER } from './modules';

/** The light modules before and after the bars that a reader needs to find them. */
const QUIET_ZONE = '0'.repeat(12);

/** The library takes some letters beyond ASCII for commands: they would be read as something else. */
const barsOf = (value: string) =>
  /^[ -~]+$/.test(value) ? QUIET_ZONE + new Code128(value, {}).encode().data + QUIET_ZONE : '';

/**
 * A CODE128 barcode on its white ground with its text under it; it gets narrower where room is short. Of a value
 * that no such code can hold, the text alone shows.
 */
export function Barcode({ value, height = 100 }: { value: string; height?: number }) {
  const t = useText();
  const frame = useFrameSize();
  if (!value) return null;
  const bars = barsOf(value);
  const width = bars.length * (frame.width / 312);
  return (
    <View style={styles.paper}>
      {bars ? (
        <View accessible role="img" aria-label={t('barcode')} style={{ width, maxWidth: '100%', height }}>
          <Svg width="100%" height={height} viewBox={`0 0 ${bars.length} 1`} preserveAspectRatio="none">
            <Path d={modulesPath([bars])} fill={INK} />
          </Svg>
        </View>
      ) : null}
      <Text selectable style={styles.text}>
        {value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  paper: {
    alignSelf: 'center',
    alignItems: 'center',
    maxWidth: '100%',
    gap: 8,
    paddingVertical: 14,
    borderRadius: 8,
    backgroundColor: PAPER,
  },
  text: { ...font(14, 'semiBold'), color: INK, maxWidth: '100%', paddingHorizontal: 12, textAlign: 'center' },
});
