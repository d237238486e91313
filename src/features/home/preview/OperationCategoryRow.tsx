/*
 * Draws one part of a split operation as a card: its group and category in the user's language,
 * its amount, and a cross that removes it. The row deletes nothing itself; it passes the part's
 * uuid to its parent, which also decides when the cross is locked.
 */
import { StyleSheet, View } from 'react-native';
import { inCurrency, readOptional } from '#/app/services/money';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { useCard } from '#/ui/cards/useCard';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { useCategoryTexts } from '../categories/categoryTexts';
import type { OperationCategory } from '../operations/userOperation';

/** One part of an operation that was split, with the mark that removes it. */
export function OperationCategoryRow({
  item,
  currency,
  isLocked,
  onPress,
}: {
  item: OperationCategory;
  currency: string;
  /**
   * Disables the cross and fades it to 0.3; the rest of the row looks the same.
   */
  isLocked: boolean;
  onPress: (uuid: string) => void;
}) {
  const t = useText();
  const texts = useCategoryTexts();
  const { neutral, primary } = usePalette();
  const category = texts.category(item.category);
  // Used twice, as the visible amount and in the label of the cross, so that a screen reader can
  // tell apart the crosses of several rows.
  const amount = inCurrency(readOptional(item.amount), currency);
  return (
    <View style={[useCard(), styles.row]}>
      <SvgIcon name="transfer" size={24} color={primary.main} />
      <View style={styles.names}>
        <Text numberOfLines={1} style={[font(12), { color: neutral.infoGray }]}>
          {texts.group(item.group)}
        </Text>
        <Text numberOfLines={1} style={[font(13, 'medium'), { color: neutral.darkGray }]}>
          {category}
        </Text>
      </View>
      <Text style={[font(14, 'semiBold'), { color: neutral.darkGray }]}>{amount}</Text>
      <Press
        aria-label={`${t('delete')}: ${category}, ${amount}`}
        disabled={isLocked}
        onPress={() => onPress(item.uuid)}
        style={[styles.remove, isLocked && { opacity: 0.3 }]}
      >
        <Glyph name="times" size={20} color={neutral.infoGray} />
      </Press>
    </View>
  );
}

/**
 * The names take the width that is left and are cut to one line, so a long category can't push out
 * the amount or the cross. Padding of 12 around a glyph of 20 gives the cross a target of 44.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 60, paddingStart: 12, marginBottom: 10 },
  names: { flex: 1, paddingHorizontal: 10 },
  remove: { padding: 12 },
});
