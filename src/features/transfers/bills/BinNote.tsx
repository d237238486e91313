/*
 * Renders the words it is given as small centred text in the palette's grey; what they say is up
 * to the caller.
 */
import { StyleSheet } from 'react-native';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** Says that a bin is emptied by itself. */
export function BinNote({ text }: { text: string }) {
  const { neutral } = usePalette();
  return <Text style={[styles.note, { color: neutral.infoGray }]}>{text}</Text>;
}

const styles = StyleSheet.create({
  note: { ...font(13), paddingHorizontal: 16, paddingTop: 8, textAlign: 'center' },
});
