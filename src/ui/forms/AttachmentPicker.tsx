/*
 * Shows the files a form already holds, or a large button to ask for some, and keeps no state of
 * its own. A photo address wins over documents, and documents win over the button, so one of three
 * layouts is drawn. Presses only reach the owner through the callbacks; what is shown changes once
 * the owner passes other props.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { TextAction } from '#/ui/buttons/TextAction';
import { useCard } from '#/ui/cards/useCard';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** A photo or documents of a form. The owner picks the files; this shows them. */
export function AttachmentPicker({
  photoUri = '',
  documents,
  label = '',
  onPress,
  onRemovePress,
}: {
  /**
   * An empty string counts as no photo and lets the documents or the button through.
   */
  photoUri?: string;
  /** Told apart by their names. */
  documents?: { name: string }[];
  /** Of the large button. */
  label?: string;
  /** For documents it tells whether to add to them or to replace them. */
  onPress?: (how?: { append: boolean }) => void;
  /**
   * Called from the rows of documents only; a photo has no delete action here.
   */
  onRemovePress?: (name: string) => void;
}) {
  const t = useText();
  const { neutral, primary, immutable, other } = usePalette();
  const card = useCard();

  // The press passes no argument, so the owner's handler has to cope with `how` being undefined
  // here and on the large button.
  if (photoUri) {
    return (
      <Press aria-label={t('more__other_photo')} onPress={() => onPress?.()} style={styles.block}>
        <Image source={{ uri: photoUri }} resizeMode="contain" style={styles.photo} />
        <Glyph name="redo" size={50} color={immutable.white} style={{ opacity: 0.4 }} />
      </Press>
    );
  }
  // An empty list still counts as documents: the title, "change" and "add" appear without rows.
  // For the large button the list has to be left out.
  if (documents) {
    // The spoken name falls back to the text. The delete actions pass a longer one, because
    // several rows would otherwise sound the same.
    const action = (text: string, color: string, press: () => void, name = text) => (
      <Press aria-label={name} onPress={press} style={styles.action}>
        <Text style={[font(16), { color }]}>{text}</Text>
      </Press>
    );
    return (
      <View style={{ width: '100%', marginVertical: 15 }}>
        <View style={[styles.row, { paddingStart: 16 }]}>
          <Text style={[font(16), { flex: 1, color: neutral.darkGray }]}>{t('attachments')}</Text>
          {action(t('change'), primary.secondary, () => onPress?.({ append: false }))}
          <TextAction fontSize={16} label={t('add')} onPress={() => onPress?.({ append: true })} />
        </View>
        {documents.map(({ name }) => (
          <View key={name} style={[styles.row, { paddingStart: 16 }]}>
            <Text numberOfLines={1} style={[font(14), { flex: 1, color: neutral.darkGray }]}>
              {name}
            </Text>
            {action(t('delete'), other.pink, () => onRemovePress?.(name), `${t('delete')} ${name}`)}
          </View>
        ))}
      </View>
    );
  }
  return (
    <Press aria-label={label} onPress={() => onPress?.()} style={[card, styles.block, { padding: 5 }]}>
      <Glyph name="file" size={60} color={primary.main} />
      <Text style={[font(16, 'medium'), { paddingTop: 10, textAlign: 'center', color: neutral.darkGray }]}>
        {label}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%', height: 200, marginVertical: 10, alignItems: 'center', justifyContent: 'center' },
  photo: { ...StyleSheet.absoluteFill, borderRadius: 6 },
  row: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  action: { minHeight: 44, minWidth: 44, justifyContent: 'center', paddingHorizontal: 8 },
});
