/*
 * Shows a saved file over the whole screen, with a floating share button; the statistics and the
 * QR sheet both use it.
 */
import { View } from 'react-native';
import { type SavedFile, sendFile } from '#/app/services/files';
import { toastText } from '#/app/services/notices';
import { useText } from '#/i18n';
import { FloatingActionButton } from '#/ui/buttons/FloatingActionButton';
import { FileView } from '#/ui/FileView';
import { HELP_ROOM } from '#/ui/insets';

/** A document that fills its screen, with the button that shares it. */
export function SharedPdf({ file }: { file: SavedFile }) {
  const t = useText();
  // The message appears when `sendFile` gives null or undefined. Another result, even false,
  // passes without one.
  const share = async () => (await sendFile(file)) ?? toastText('something_was_wrong');
  return (
    <View style={{ flex: 1, paddingBottom: HELP_ROOM }}>
      <FileView file={file} />
      <FloatingActionButton aria-label={t('share')} icon="sharealt" iconSize={20} onPress={share} />
    </View>
  );
}
