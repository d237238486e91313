/*
 * Renders a `Summary` from top to bottom: caption, total, a struck-through sum if there is one,
 * then a card with a row for each entry. It works out nothing; amounts and values are printed as
 * they come, while `caption` and the row labels are keys that go through `t`.
 */
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { GlobalStyles } from '#/ui/GlobalStyles';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { Summary } from './summary';

/** The sum, large, and below it what it is for. */
export function SummaryCard({ caption, total, before, rows }: Summary) {
  const t = useText();
  const { neutral } = usePalette();
  // The view around the sum is a polite live region, so that a total which changes while the page
  // is open can be read out. The rows use `label` as their React key, so no two may share one.
  return (
    <View>
      <View aria-live="polite" style={styles.sum}>
        <Text style={[font(14), { color: neutral.infoGray }]}>{t(caption)}</Text>
        <Text
          adjustsFontSizeToFit
          numberOfLines={1}
          style={[font(34, 'semiBold'), { color: neutral.darkGray }]}
        >
          {total}
        </Text>
        {!!before && <Text style={[font(16), styles.before, { color: neutral.infoGray }]}>{before}</Text>}
      </View>
      <View style={[GlobalStyles.viewCard, styles.card, { backgroundColor: neutral.white }]}>
        {rows.map(({ label, value }) => (
          <View key={label} style={styles.row}>
            <Text style={[font(14), styles.label, { color: neutral.infoGray }]}>{t(label)}</Text>
            <Text style={[font(14, 'medium'), styles.value, { color: neutral.darkGray }]}>{value}</Text>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sum: { alignItems: 'center', paddingBottom: 15 },
  before: { textDecorationLine: 'line-through' },
  card: { gap: 12 },
  // A value with a word too long for its half stands below its name, and breaks what is too long for a line.
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 15 },
  label: { maxWidth: '45%' },
  value: { flexGrow: 1, flexShrink: 1, flexBasis: '45%', maxWidth: '100%', textAlign: 'right' },
});
