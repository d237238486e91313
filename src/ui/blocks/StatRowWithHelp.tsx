import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { InfoBubble } from '#/ui/sheets/InfoBubble';
import { EDGE, font, usePalette } from '#/ui/theme';

/** A number with what it counts, and help about it. */
export function StatRowWithHelp({
  leftCol = 'Brak treści',
  rightCol = '0',
  content,
}: {
  leftCol?: string;
  rightCol?: string | number;
  /** The help. */
  content?: ReactNode;
}) {
  const { neutral } = usePalette();
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View style={[styles.card, { borderColor: neutral.borderGray, backgroundColor: neutral.white }]}>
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

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
    minHeight: 60,
    marginVertical: 5,
    paddingHorizontal: 15,
    borderWidth: 1,
    borderRadius: 6,
    boxShadow: EDGE,
  },
  left: { flexDirection: 'row', alignItems: 'center', gap: 10, width: '50%' },
});
