/*
 * Draws a word as a small rounded badge, in two forms that `onClose` decides between. Without it
 * the badge is a plain view in smaller type; with it the badge grows, gains a cross and becomes
 * pressable. The name passes through `labelIn` with the genres and then through `textOf`, and the
 * result serves both the eye and the spoken label.
 */
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { EDGE, font, usePalette } from '#/ui/theme';
import { GENRES, labelIn, textOf } from './tables';

/** A genre by its name in the catalogue, a text's key, or any other word. With `onClose` it can be removed. */
export function GameTagBadge({ name, onClose }: { name: string; onClose?: () => void }) {
  const t = useText();
  const { neutral } = usePalette();
  const text = textOf(labelIn(GENRES, name), t);
  const badge = (
    <View style={[styles.badge, onClose && styles.closable, { backgroundColor: neutral.light }]}>
      <Text numberOfLines={1} style={[font(onClose ? 13 : 11), styles.text, { color: neutral.darkGray }]}>
        {text}
      </Text>
      {onClose && <Glyph name="times" size={14} />}
    </View>
  );
  // With `onClose` the whole badge is the target, not just the cross, and the label names what
  // would be deleted.
  if (!onClose) return badge;
  return (
    <Press aria-label={`${t('delete')}: ${text}`} onPress={onClose} style={styles.target}>
      {badge}
    </Press>
  );
}

/**
 * `target` is at least 44 high while the badge keeps its own height, so there is more to touch
 * than to see. `flexShrink` on the text lets a long name be cut to its one line instead of pushing
 * the cross out.
 */
const styles = StyleSheet.create({
  target: { minHeight: 44, maxWidth: '100%', justifyContent: 'center' },
  badge: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 16,
    boxShadow: EDGE,
  },
  closable: { paddingHorizontal: 12, paddingVertical: 6 },
  text: { flexShrink: 1 },
});
