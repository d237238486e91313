/*
 * Picks a view by the file's MIME type: pictures and PDFs are shown here, and any other type gets
 * a page that offers to send the file elsewhere. A PDF that reports a fault ends on that same
 * page, with words for the fault. While a PDF is open, its component holds the zoom and hands it
 * to viewer and buttons alike, so that either can change it and both agree.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SavedFile, sendFile } from '#/app/services/files';
import { toastText } from '#/app/services/notices';
import { openAddress } from '#/app/services/openAddress';
import { type TextKey, useText } from '#/i18n';
import { PdfView } from '#/platform/documents/PdfView';
import type { PdfFault } from '#/platform/documents/showPdf';
import { Text } from '#/ui/Text';
import { Glyph } from './artwork/Glyph';
import { PrimaryButton } from './buttons/PrimaryButton';
import { ListIndicator } from './ListIndicator';
import { font, usePalette } from './theme';
import { ZoomablePicture } from './zoom/ZoomablePicture';
import { ZoomButtons } from './zoom/ZoomButtons';
import { LARGEST } from './zoom/zoom';

/** A picture or a PDF in the space it gets. */
export function FileView({ file }: { file: SavedFile }) {
  const t = useText();
  const { uri, name, type } = file;
  if (type.startsWith('image/')) return <ZoomablePicture uri={uri} label={name} />;
  // The key binds the state to the address: another `uri` starts at zoom 1, waiting and without a
  // failure. Without it, a failure of the last document would stay, as nothing here clears it.
  if (type === 'application/pdf') return <PdfDocument key={uri} file={file} />;
  return <OtherFile file={file} text={t('unsupported_file_type')} />;
}

/**
 * `satisfies` demands a text for each `PdfFault`, so a fault that is added there doesn't compile
 * until it has one here.
 */
const FAILURES = {
  damaged: 'more__document_damaged',
  protected: 'more__document_protected',
  unsupported: 'unsupported_file_type',
  other: 'something_was_wrong',
} satisfies Record<PdfFault, TextKey>;

function PdfDocument({ file }: { file: SavedFile }) {
  const t = useText();
  // The buttons multiply this and keep it from 1 to `LARGEST`: at 1, a factor of 0.5 gives 0.5 and
  // is raised to 1 again.
  const [zoom, setZoom] = useState(1);
  // The viewer is mounted from the start, beneath the waiting layer, because its own `onShown` is
  // what ends the wait.
  const [isShown, setIsShown] = useState(false);
  const [failure, setFailure] = useState<PdfFault>();
  if (failure) return <OtherFile file={file} text={t(FAILURES[failure])} />;
  return (
    <View style={styles.document}>
      <PdfView
        uri={file.uri}
        title={file.name}
        zoom={zoom}
        largestZoom={LARGEST}
        onZoom={setZoom}
        onShown={() => setIsShown(true)}
        onFailed={setFailure}
        onLink={openAddress}
      />
      {isShown ? (
        <ZoomButtons
          scale={zoom}
          onZoom={(factor) => setZoom(Math.min(LARGEST, Math.max(1, zoom * factor)))}
        />
      ) : (
        <View style={styles.waiting}>
          <ListIndicator />
        </View>
      )}
    </View>
  );
}

/** What the app doesn't show another one may: the share sheet leads there. */
function OtherFile({ file, text }: { file: SavedFile; text: string }) {
  const t = useText();
  const { neutral, primary } = usePalette();
  return (
    <View style={styles.outside}>
      <Glyph name={file.type === 'application/pdf' ? 'pdffile1' : 'file1'} size={60} color={primary.main} />
      <Text style={[font(16), styles.text, { color: neutral.darkGray }]}>{text}</Text>
      <PrimaryButton
        inverted
        label={t('share_or_download')}
        onPress={async () => {
          if (!(await sendFile(file))) toastText('something_was_wrong');
        }}
        style={{ paddingHorizontal: 40 }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  document: { flex: 1, width: '100%', overflow: 'hidden' },
  waiting: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  outside: { flex: 1, justifyContent: 'center', alignItems: 'center', gap: 20, paddingHorizontal: 40 },
  text: { textAlign: 'center' },
});
