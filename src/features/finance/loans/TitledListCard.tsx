/*
 * Turns pairs of texts into a card of numbered rows under a label. The list is built once and then
 * placed either straight in the card or in a scroller of limited height, so both forms show
 * identical rows. Nothing is sorted or formatted here: the caller's order decides the numbers.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { type TextKey, useText } from '#/i18n';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { useCard } from '#/ui/cards/useCard';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';

/** Numbered rows under a heading. With `scrollView` a long list scrolls within its card. */
export function TitledListCard({
  label,
  rows,
  scrollView = false,
}: {
  /**
   * Names the group for screen readers as well as heading it.
   */
  label: TextKey;
  rows: [firstCell: string, lastCell: string][];
  /**
   * The scroller is at most 200 high and a row at least 44, so four rows (176) can fit while five
   * (220) have to scroll.
   */
  scrollView?: boolean;
}) {
  const t = useText();
  const card = useCard();
  // Rows may be equal, as with identical instalments, so the position serves as key. That works
  // because a row holds no state of its own.
  const list = rows.map(([firstCell, lastCell], index) => (
    <LoanScheduleRow
      key={index}
      index={index}
      firstCell={firstCell}
      lastCell={lastCell}
      isLastRow={index === rows.length - 1}
    />
  ));
  return (
    <View style={styles.block}>
      <SectionLabel label={t(label)} />
      <View role="group" aria-label={t(label)} style={[card, styles.card]}>
        {scrollView ? (
          <ScrollView nestedScrollEnabled tabIndex={0} style={styles.scroll}>
            {list}
          </ScrollView>
        ) : (
          list
        )}
      </View>
    </View>
  );
}

/**
 * The index counts from 0 and is shown from 1. A line is drawn under each row but the last: with
 * three rows, under 0 and 1.
 */
function LoanScheduleRow({
  index,
  firstCell,
  lastCell,
  isLastRow,
}: {
  index: number;
  firstCell: string;
  lastCell: string;
  isLastRow: boolean;
}) {
  const { neutral, immutable } = usePalette();
  return (
    <View style={[styles.row, !isLastRow && styles.ruled]}>
      <View style={styles.number}>
        <Text style={[font(11, 'medium'), { color: immutable.white }]}>{index + 1}</Text>
      </View>
      <Text style={[font(14, 'medium'), { flex: 1, color: neutral.darkGray }]}>{firstCell}</Text>
      <Text style={[font(14), { color: neutral.infoGray }]}>{lastCell}</Text>
    </View>
  );
}

/**
 * The number's badge has minimum sizes rather than fixed ones, so that a longer number can widen
 * it.
 */
const styles = StyleSheet.create({
  block: { width: '100%', marginTop: 10 },
  card: { minHeight: 44 },
  scroll: { maxHeight: 200 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, marginHorizontal: 15 },
  ruled: { borderBottomWidth: 1, borderColor: EDGE_COLOR },
  number: {
    minWidth: 22,
    minHeight: 22,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#C2137C',
  },
});
