/*
 * Draws one category as a pressable tile: a round letter on the left and two lines of text beside
 * it. The upper line pairs the group with the number of operations, the lower one the category
 * with its sum. `category` and `name` come as the server's names and are turned into the user's
 * language here.
 */
import { StyleSheet, View } from 'react-native';
import { inCurrency, readOptional } from '#/app/services/money';
import { useText } from '#/i18n';
import { Avatar } from '#/ui/Avatar';
import { GlobalStyles } from '#/ui/GlobalStyles';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { useCategoryTexts } from '../categories/categoryTexts';
import { letterColor } from '../operations/operationText';

/** A category with the number of its operations and their sum. */
export function SpendingCategoryTile({
  category,
  name,
  amount,
  sum,
  onPress,
}: {
  category: string;
  /** Of its group. */
  name: string;
  /** How many operations. */
  amount: number;
  /**
   * Text or a number, as the server sends it; `readOptional` reads it before `inCurrency` formats
   * it.
   */
  sum: string | number;
  onPress: () => void;
}) {
  const t = useText();
  const texts = useCategoryTexts();
  const { neutral, immutable } = usePalette();
  // `Array.from` splits by code points, so a first character that takes two UTF-16 units isn't cut
  // in half. The letter comes from the translated name, the avatar's colour from the untranslated
  // one, so the colour doesn't change with the language.
  const letter = Array.from(texts.category(category))[0] ?? '';
  // The left text takes the room that is left and is cut when too long, so the figure on the right
  // keeps its place. In the regular line the figure is smaller, 10 against 12.
  const line = (start: string, end: string, weight: 'regular' | 'medium', color: string) => (
    <View style={styles.line}>
      <Text numberOfLines={1} style={[font(12, weight), styles.start, { color }]}>
        {start}
      </Text>
      <Text numberOfLines={1} style={[font(weight === 'medium' ? 12 : 10, weight), { color }]}>
        {end}
      </Text>
    </View>
  );
  return (
    <Press
      onPress={onPress}
      style={[styles.tile, { borderColor: neutral.light, backgroundColor: neutral.white }]}
    >
      <Avatar color={letterColor(category?.charAt(0) ?? '')}>
        <Text style={[font(22), { color: immutable.white }]}>{letter.toUpperCase()}</Text>
      </Avatar>
      <View style={styles.start}>
        {line(texts.group(name), `${t('transfers_amount')}: ${amount ?? ''}`, 'regular', neutral.infoGray)}
        {line(
          texts.category(category),
          `${t('sum')}: ${inCurrency(readOptional(sum))}`,
          'medium',
          neutral.darkGray,
        )}
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  tile: {
    ...GlobalStyles.defaultBorder,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 70,
    marginVertical: 5,
    paddingHorizontal: 12,
  },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  start: { flex: 1 },
});
