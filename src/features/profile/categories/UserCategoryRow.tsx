/*
 * Draws a card with the name of the group above the category's own name. Only the pencil can be
 * pressed, and it hands the whole item to onPress, so one handler can serve all rows of a list.
 * The row keeps no state.
 */
import { StyleSheet, View } from 'react-native';
import { useCategoryTexts } from '#/features/home';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { useCard } from '#/ui/cards/useCard';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { UserCategory } from './requests';

/** One of the user's categories under the name of its group; the pencil opens what can be done with it. */
export function UserCategoryRow({
  item,
  onPress,
}: {
  item: UserCategory;
  /**
   * Gets the category itself, so the caller needn't make a new function for each row.
   */
  onPress: (category: UserCategory) => void;
}) {
  const t = useText();
  const texts = useCategoryTexts();
  const { neutral, primary } = usePalette();
  const card = useCard();
  const text = { color: neutral.darkGray };
  // Both names are cut after one line. The pencil's spoken label holds the category's name, since
  // the rows would otherwise sound alike; an empty name is left out together with its colon.
  return (
    <View style={[card, styles.row]}>
      <SvgIcon name="transfer" size={24} color={primary.main} />
      <View style={styles.names}>
        <Text numberOfLines={1} style={[font(12), text]}>
          {texts.group(item.group)}
        </Text>
        <Text numberOfLines={1} style={[font(12, 'semiBold'), text]}>
          {item.name}
        </Text>
      </View>
      <Press
        aria-label={[t('edit'), item.name].filter(Boolean).join(': ')}
        onPress={() => onPress(item)}
        style={styles.edit}
      >
        <Glyph name="edit" size={20} color={primary.main} />
      </Press>
    </View>
  );
}

/**
 * The row has padding only at its start, because the pencil's own 16 makes the space at the end.
 * With its 20 points of drawing that gives 16 + 20 + 16 = 52 to press.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: 5, paddingStart: 15 },
  names: { flex: 1 },
  edit: { padding: 16 },
});
