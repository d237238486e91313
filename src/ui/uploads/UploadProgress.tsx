/*
 * Rounds a fraction to a whole percentage once and uses it for the visible text, the width of the
 * filled bar and the value given to screen readers, so the three agree.
 */
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';

/** How far an upload is: `share` is what a request's `onProgress` tells. */
export function UploadProgress({ share }: { share: number }) {
  const t = useText();
  const { neutral, primary } = usePalette();
  // 0.426 gives 43, and 0.995 already gives 100. `share` has to stay within 0 to 1 to fit the
  // announced range.
  const percent = Math.round(share * 100);
  const text = [font(14), { color: neutral.darkGray }];
  return (
    <View
      accessible
      role="progressbar"
      aria-label={t('more__sending')}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={styles.block}
    >
      <View style={styles.texts}>
        <Text style={text}>{t('more__sending')}</Text>
        <Text style={text}>{percent}%</Text>
      </View>
      <View style={styles.track}>
        <View style={{ width: `${percent}%`, height: '100%', backgroundColor: primary.main }} />
      </View>
    </View>
  );
}

/**
 * The track's hidden overflow cuts the fill's square corners to its rounded ends.
 */
const styles = StyleSheet.create({
  block: { width: '100%', gap: 6, paddingVertical: 10 },
  texts: { flexDirection: 'row', justifyContent: 'space-between' },
  track: { height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: EDGE_COLOR },
});
