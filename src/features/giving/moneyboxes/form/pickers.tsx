/*
 * The inputs of the form that aren't plain questions: an emoji, a main photo and a list of
 * documents. None of them keeps the value itself; each gets it from its parent and hands a change
 * back through `onChange`. Photos are measured before they are accepted, and documents are merged
 * by `withDocuments`, which also limits their number.
 */
import { Image, StyleSheet, View } from 'react-native';
import { toast, toastText } from '#/app/services/notices';
import { chooseFiles, choosePicture, type PickedFile } from '#/app/services/pickFiles';
import { useText } from '#/i18n';
import { MenuButton } from '#/ui/buttons/MenuButton';
import { AttachmentPicker } from '#/ui/forms/AttachmentPicker';
import { Field } from '#/ui/forms/Field';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { EMOJI_DATA } from '../constants';
import { inColour } from '../rules';
import { type Attachment, withDocuments } from './draft';

/** In pixels. */
const LEAST_HEIGHT = 300;

function Note({ children }: { children: string }) {
  const { neutral } = usePalette();
  return <Text style={[font(12), styles.note, { color: neutral.infoGray }]}>{children}</Text>;
}

export function EmojiPicker({ value, onChange }: { value: string; onChange: (emoji: string) => void }) {
  const t = useText();
  const { primary, neutral } = usePalette();
  // The choice is found by comparing the emoji itself, so a value that isn't in the list leaves
  // every radio unchecked. Each cell has a transparent border from the start, so choosing one only
  // colours it and nothing moves.
  return (
    <Field label={t('fundraising__pick_emoji')}>
      <View role="radiogroup" aria-label={t('fundraising__pick_emoji')} style={styles.emojis}>
        {EMOJI_DATA.map(({ id, emoji }) => (
          <Press
            key={id}
            role="radio"
            aria-checked={emoji === value}
            onPress={() => onChange(emoji)}
            style={[
              styles.emoji,
              emoji === value && { borderColor: primary.main, backgroundColor: neutral.light },
            ]}
          >
            <Text maxFontSizeMultiplier={1} style={{ fontSize: 28, color: neutral.darkGray }}>
              {inColour(emoji)}
            </Text>
          </Press>
        ))}
      </View>
    </Field>
  );
}

export function PhotoPicker({ uri, onChange }: { uri?: string; onChange: (photo: PickedFile) => void }) {
  const t = useText();
  const rule = t('fundraising__minimum_image_height', { amount: LEAST_HEIGHT });

  // `onChange` is called only after the height is known. A photo 300 pixels high is taken; one of
  // 299 gives a notice with its name and the rule, and the earlier photo stays. A file whose size
  // can't be read gives a different notice.
  const pick = async () => {
    const photo = await choosePicture();
    if (!photo) return;
    Image.getSize(
      photo.uri,
      (_width, height) =>
        height >= LEAST_HEIGHT ? onChange(photo) : toast(`${photo.name}\n${rule}`, 'long'),
      () => toastText('more__file_kind'),
    );
  };

  return (
    <>
      <AttachmentPicker
        photoUri={uri}
        label={`${t('fundraising__add_main_photo')} *`}
        onPress={() => void pick()}
      />
      {!uri && <Note>{rule}</Note>}
    </>
  );
}

export function DocumentPicker({
  documents,
  onChange,
  onBusy,
}: {
  documents: Attachment[];
  onChange: (documents: Attachment[]) => void;
  /** Whether what was chosen is still to come: large photos are made smaller first. */
  onBusy: (isBusy: boolean) => void;
}) {
  const t = useText();

  // `kept` is what the new files are added to: the present documents to append, or an empty list
  // to replace them all.
  const pick = async (kept: Attachment[]) => {
    // Busy starts with the choice itself, not with the opening of the picker, so merely looking
    // through the files doesn't hold up the form.
    const files = await chooseFiles({ multiple: true, onChosen: () => onBusy(true) });
    // This runs before the check for an empty result, so a choice that brings no files ends the
    // busy state too. The receiver must accept false even if no true came before it.
    onBusy(false);
    // Without this return, a replacing choice that brings nothing would merge two empty lists and
    // clear the present documents.
    if (!files.length) return;
    const all = withDocuments(kept, files);
    if (all.isCut) toastText('fundraising__add_documents__warning', 'long');
    onChange(all.documents);
  };

  // Removing goes by name, which is enough because `withDocuments` leaves no two documents with
  // the same one.
  return documents.length ? (
    <AttachmentPicker
      documents={documents}
      onPress={(how) => void pick(how?.append ? documents : [])}
      onRemovePress={(name) => onChange(documents.filter((file) => file.name !== name))}
    />
  ) : (
    <>
      <MenuButton label={t('add_documentation')} onPress={() => void pick([])} style={styles.add} />
      <Note>{t('fundraising__add_documents__warning')}</Note>
    </>
  );
}

/**
 * At a width of 20% the emojis stand five in a row.
 */
const styles = StyleSheet.create({
  note: { marginBottom: 10, textAlign: 'center' },
  add: { marginTop: 10 },
  emojis: { flexDirection: 'row', flexWrap: 'wrap' },
  emoji: {
    width: '20%',
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 12,
    borderColor: 'transparent',
  },
});
