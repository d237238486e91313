/*
 * Shows one picture or one file in a floating panel with a close button. The modal keeps no
 * visibility of its own: it is open while the caller passes something to show, so onClose has to
 * clear that value.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SavedFile } from '#/app/services/files';
import { useText } from '#/i18n';
import { FileView } from '#/ui/FileView';
import { ListIndicator } from '#/ui/ListIndicator';
import { Floating } from '#/ui/layer/Floating';
import { ModalCloseButton } from '#/ui/sheets/ModalCloseButton';
import { usePalette } from '#/ui/theme';
import { ZoomablePicture } from '#/ui/zoom/ZoomablePicture';

function Picture({ url }: { url: string }) {
  const t = useText();
  // Belongs to a single address. The modal keys Picture by url, so another address mounts afresh
  // with false; without that key one failed picture would hide the next.
  const [isBroken, setIsBroken] = useState(false);
  if (isBroken) return <ListIndicator show={false} text={t('cannot_show_this_picture')} />;
  return <ZoomablePicture uri={url} label={t('preview')} onError={() => setIsBroken(true)} />;
}

/** Lies over the screen for as long as it has a picture's address or a file to show. */
export function FilePreviewModal({
  url,
  file,
  onClose,
}: {
  /**
   * Wins over file when both are given.
   */
  url?: string;
  file?: SavedFile;
  onClose: () => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  return (
    <Floating isVisible={Boolean(url ?? file)} onRequestClose={onClose} label={t('preview')}>
      <View style={[styles.panel, { backgroundColor: neutral.white }]}>
        <View style={styles.close}>
          <ModalCloseButton onPress={onClose} />
        </View>
        <View style={styles.body}>
          {url ? <Picture key={url} url={url} /> : file && <FileView file={file} />}
        </View>
      </View>
    </Floating>
  );
}

const styles = StyleSheet.create({
  panel: { height: '75%', padding: 10, gap: 10, borderRadius: 20 },
  close: { alignSelf: 'flex-end' },
  body: { flex: 1, justifyContent: 'center' },
});
