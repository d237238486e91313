/*
 * Shows a message in a bordered box with an exclamation mark, and hands the same words to
 * `useAnnouncement` so they are not only seen.
 */
import { StyleSheet, View } from 'react-native';
import { useAnnouncement } from '#/platform/input/announce';
import { Glyph } from '#/ui/artwork/Glyph';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** Why the money has not moved, or that nobody knows. */
export function Failure({ children }: { children: string }) {
  const { neutral, other } = usePalette();
  // Takes the text itself, which is why `children` must be one string and not nested elements.
  useAnnouncement(children);
  return (
    <View role="alert" style={[styles.box, { borderColor: other.pink, backgroundColor: neutral.white }]}>
      <Glyph name="exclamation" size={20} color={other.pink} />
      <Text style={[font(14), styles.text, { color: neutral.darkGray }]}>{children}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 12,
    borderWidth: 1,
    borderRadius: 10,
  },
  text: { flex: 1 },
});
