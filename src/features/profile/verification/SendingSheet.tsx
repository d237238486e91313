import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { Floating } from '#/ui/layer/Floating';
import { usePalette } from '#/ui/theme';
import { UploadProgress } from '#/ui/uploads/UploadProgress';

/** Lies over the wizard while `share` is given, so that nothing is changed that is on its way. */
export function SendingSheet({ share }: { share: number | undefined }) {
  const t = useText();
  const { background } = usePalette();
  return (
    <Floating isVisible={share !== undefined} place="center" backdrop="blur" label={t('identity')}>
      <View style={[styles.card, { backgroundColor: background.main }]}>
        <UploadProgress share={share ?? 0} />
      </View>
    </Floating>
  );
}

const styles = StyleSheet.create({ card: { width: 300, padding: 20, borderRadius: 20 } });
