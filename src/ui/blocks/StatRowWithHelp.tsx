/*
 * Shows a text at the start of a card and a figure at its end, with a help bubble before the text
 * if there is `content`. Whether the help is open is kept here and handed to `InfoBubble` together
 * with its setter.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useCard } from '#/ui/cards/useCard';
import { InfoBubble } from '#/ui/sheets/InfoBubble';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** A number with what it counts, and help about it. */
export function StatRowWithHelp({
  leftCol = 'Brak treści',
  rightCol = '0',
  content,
}: {
  leftCol?: string;
  /**
   * The number 0 is drawn too, since it stands inside `Text` without a test for truth.
   */
  rightCol?: string | number;
  /** The help. */
  content?: ReactNode;
}) {
  const { neutral } = usePalette();
  const card = useCard();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={[card, styles.row]}>
      <View style={styles.left}>
        {!!content && (
          <InfoBubble
            buttonSize={30}
            textSize={20}
            style={{ width: 'auto' }}
            isVisible={isOpen}
            setIsVisible={setIsOpen}
            content={content}
          />
        )}
        <Text style={[font(12), { flex: 1, color: neutral.darkGray }]}>{leftCol}</Text>
      </View>
      <Text style={[font(22, 'semiBold'), { color: neutral.darkGray }]}>{rightCol}</Text>
    </View>
  );
}

/**
 * The start is held at 50% and its text has `flex: 1`, so long words wrap beside the bubble
 * instead of pushing the figure out.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    minHeight: 60,
    marginVertical: 5,
    paddingHorizontal: 15,
  },
  left: { flexDirection: 'row', alignItems: 'center', gap: 10, width: '50%' },
});
