import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { PathIcon } from '#/ui/artwork/PathIcon';
import { Press } from '#/ui/Press';
import { LARGEST } from './zoom';

const PLUS = 'M5 11h6V5h2v6h6v2h-6v6h-2v-6H5z';
const MINUS = 'M5 11h14v2H5z';

/** They lie over what they enlarge. */
export function ZoomButtons({ scale, onZoom }: { scale: number; onZoom: (factor: number) => void }) {
  const t = useText();
  return (
    <View style={styles.buttons}>
      <ZoomButton
        label={t('more__zoom_out')}
        sign={MINUS}
        isSpent={scale === 1}
        onPress={() => onZoom(1 / 2)}
      />
      <ZoomButton
        label={t('more__zoom_in')}
        sign={PLUS}
        isSpent={scale === LARGEST}
        onPress={() => onZoom(2)}
      />
    </View>
  );
}

/** One that is spent only looks so: a disabled button would drop the keyboard's focus. */
const ZoomButton = (props: { label: string; sign: string; isSpent: boolean; onPress: () => void }) => (
  <Press aria-label={props.label} onPress={props.onPress} style={styles.button}>
    <PathIcon path={props.sign} width={24} height={24} color={props.isSpent ? '#FFFFFF59' : '#FFFFFF'} />
  </Press>
);

const styles = StyleSheet.create({
  // In the middle, clear of the help button, and dark on any picture.
  buttons: {
    position: 'absolute',
    bottom: 12,
    alignSelf: 'center',
    flexDirection: 'row',
    borderRadius: 22,
    backgroundColor: '#000000B3',
  },
  button: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
});
