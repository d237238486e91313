import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { chooseFiles, choosePicture, type PickedFile } from '#/app/services/pickFiles';
import { useOpening } from '#/app/services/useOpening';
import { useSave } from '#/app/services/useSave';
import { type TextKey, useText } from '#/i18n';
import { discardFile } from '#/platform/storage/files';
import { Glyph } from '#/ui/artwork/Glyph';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { HELP_ROOM } from '#/ui/insets';
import { LiveText } from '#/ui/LiveText';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { Camera } from '#/ui/uploads/Camera';
import { UploadProgress } from '#/ui/uploads/UploadProgress';
import { ZoomablePicture } from '#/ui/zoom/ZoomablePicture';
import { type DocumentDetails, storeFile } from './requests';

/** What a new file is for. With none of them it becomes a saved document. */
export interface Purpose {
  /** An attachment of the operation `transationId`. */
  transation?: boolean;
  transationId?: number | string | null;
  /** A saved document that is paid at once. */
  transfer?: boolean;
}

const SOURCES = {
  camera: { icon: 'camera', again: 'identity__retake_picture', choose: async () => undefined },
  gallery: {
    icon: 'picture',
    first: 'choose_from_gallery',
    again: 'more__other_photo',
    choose: choosePicture,
  },
  file: {
    icon: 'pdffile1',
    first: 'add_file',
    again: 'change',
    choose: async () => (await chooseFiles())[0],
  },
} as const;

/** Takes a photo or a file, shows it, and sends it when the user is content with it. */
export function NewDocument({
  source,
  transation,
  transationId,
  transfer,
}: Purpose & { source: keyof typeof SOURCES }) {
  const t = useText();
  const { neutral, primary, amount } = usePalette();
  const navigation = useNavigation();
  const [file, setFile] = useState<PickedFile>();
  const [share, setShare] = useState(0);
  const [failure, setFailure] = useState<TextKey>();
  const [isBusy, save] = useSave();
  const way = SOURCES[source];

  // The app's copy of a file goes when it is no longer shown, but not before it has been sent.
  const sending = useRef<Promise<unknown>>(Promise.resolve());
  useEffect(() => () => void sending.current.then(() => file && discardFile(file.uri)), [file]);

  const choose = async () => {
    const chosen = await way.choose();
    // Who puts the gallery away keeps what was there; the camera starts anew.
    if (!chosen && source !== 'camera') return;
    setFile(chosen);
    setFailure(undefined);
  };
  // The user has chosen the source in the menu already.
  useOpening(() => void choose());

  const leadOn = (document: DocumentDetails) => {
    if (transfer && navigation.isFocused()) {
      // Paid as that document, it can't be paid again from among the bills.
      const transferData = document.parsed === 1 ? document : undefined;
      return navigation.replace('AnyTransfer', { document: true, documentId: document.id, transferData });
    }
    toastText('document_success');
    navigation.goBack();
  };

  const send = (chosen: PickedFile) => {
    setShare(0);
    setFailure(undefined);
    const sent = save(
      (form) => storeFile(form, chosen, (transation && transationId) || undefined, setShare),
      ({ data }) => leadOn(data),
      ({ data }) => {
        const reason =
          (data as { field?: string })?.field === 'file' ? 'more__file_kind' : 'document_failure';
        setFailure(reason);
        return t(reason);
      },
    );
    // A press too many ends at once, while the first one still needs the file.
    sending.current = Promise.all([sending.current, sent]);
  };

  if (!file && source === 'camera') return <Camera onPhoto={setFile} />;
  return (
    <View style={styles.page}>
      {file?.type.startsWith('image/') ? (
        <ZoomablePicture uri={file.uri} label={file.name} />
      ) : (
        <View style={styles.sign}>
          <Glyph name={way.icon} size={80} color={primary.main} />
          {file && <Text style={[styles.words, { color: neutral.darkGray }]}>{file.name}</Text>}
        </View>
      )}
      <View style={styles.buttons}>
        {failure && (
          <LiveText role="alert" style={[styles.words, { color: amount.out }]}>
            {t(failure)}
          </LiveText>
        )}
        {isBusy ? (
          <UploadProgress share={share} />
        ) : file ? (
          <>
            <ButtonNext inverted label={t(transfer ? 'next' : 'save')} onPress={() => send(file)} />
            <ButtonNext label={t(way.again)} onPress={() => void choose()} style={styles.second} />
          </>
        ) : (
          'first' in way && <ButtonNext inverted label={t(way.first)} onPress={() => void choose()} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingBottom: HELP_ROOM - 20 },
  sign: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, paddingHorizontal: 20 },
  words: { ...font(15), textAlign: 'center', maxWidth: '100%' },
  // As high with the progress as with two buttons: the picture stays as it is.
  buttons: { minHeight: 140, justifyContent: 'center', paddingHorizontal: 20, paddingTop: 10 },
  second: { marginTop: 0 },
});
