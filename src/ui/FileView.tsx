import { StyleSheet, View } from 'react-native';
import { type SavedFile, sendFile } from '#/app/services/files';
import { toastText } from '#/app/services/notices';
import { useText } from '#/i18n';
import { PdfFrame } from '#/platform/frames/PdfFrame';
import { Text } from '#/ui/Text';
import { Glyph } from './artwork/Glyph';
import { PrimaryButton } from './buttons/PrimaryButton';
import { font, usePalette } from './theme';
import { ZoomablePicture } from './zoom/ZoomablePicture';

/** A picture or a PDF in the space it gets. Where a phone shows no PDF, its share sheet leads to an app that does. */
export function FileView({ file }: { file: SavedFile }) {
  const t = useText();
  const { neutral, primary } = usePalette();
  const { uri, name, type } = file;
  if (type.startsWith('image/')) return <ZoomablePicture uri={uri} label={name} />;
  if (type === 'application/pdf' && PdfFrame) return <PdfFrame uri={uri} title={name} />;
  return (
    <View style={styles.outside}>
      <Glyph name={type === 'application/pdf' ? 'pdffile1' : 'file1'} size={60} color={primary.main} />
      <Text style={[font(16), styles.text, { color: neutral.darkGray }]}>
        {type === 'application/pdf' ? name : t('unsupported_file_type')}
      </Text>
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
  outside: { flex: 1, justifyContent: 'center', alignItems: 'center', gap: 20, paddingHorizontal: 40 },
  text: { textAlign: 'center' },
});
