/*
 * Shows what is due on a credit limit: the instalment, the amount still to pay, a button to pay
 * and, when there is one, a schedule that can be unfolded. The sums come from the limit itself,
 * while the table's rows come from the separate schedule. Folding is kept inside the table's own
 * component, so the tab holds no state.
 */
import { useState } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { polishTime } from '#/app/services/dates';
import { sumText } from '#/app/services/money';
import { capitals, useText } from '#/i18n';
import { AnimationLayout } from '#/ui/AnimationLayout';
import { useCard } from '#/ui/cards/useCard';
import { FormPage } from '#/ui/forms/FormPage';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import type { ScheduleEntry } from '../loans/requests';
import { Arrow } from './Arrow';
import { PayButton } from './PayButton';
import type { LimitData } from './requests';

/**
 * The table needs both the limit's harmonogram and at least one entry; otherwise its component
 * isn't mounted at all. The ternary keeps a length of 0 from being rendered as a child.
 */
export function LimitScheduleTab({ limit, schedule }: { limit: LimitData; schedule: ScheduleEntry[] }) {
  const t = useText();
  const { neutral } = usePalette();
  // Pairs of label and amount. The label is also the row's key, so the two texts must differ in
  // every language; the second loses its first colon to look like the other.
  const sums = [
    [t('loan_payment_amount'), limit.zakupy_rata],
    [t('loan__amount_to_pay').replace(':', ''), limit.zakupy_kwota_do_splaty],
  ];
  return (
    <FormPage>
      <View style={[useCard(), styles.block]}>
        {sums.map(([label, amount]) => (
          <View key={label} style={styles.sum}>
            <Text style={[font(15), { flex: 1, color: neutral.darkGray }]}>{label}</Text>
            <Text style={[font(15, 'semiBold'), { color: neutral.darkGray }]}>
              {sumText(amount, limit.waluta)}
            </Text>
          </View>
        ))}
        <PayButton limit={limit} />
        {limit.harmonogram && schedule.length ? <CollapsibleScheduleTable schedule={schedule} /> : null}
      </View>
    </FormPage>
  );
}

/**
 * Entries are keyed by `termin`, so each date may occur only once in a schedule. Row numbers come
 * from the position, starting at 1, so the entries must already be in order.
 */
function CollapsibleScheduleTable({ schedule }: { schedule: ScheduleEntry[] }) {
  const t = useText();
  const { primary, immutable } = usePalette();
  // Taken here and not in the table's style, because the table is rendered conditionally and a
  // hook must run on every render.
  const card = useCard();
  // Starts folded, and folds again whenever the component is mounted anew.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Press
        aria-expanded={isOpen}
        onPress={() => {
          // Must precede the state change for the table's appearance to be animated.
          AnimationLayout.easeInEaseOut();
          setIsOpen(!isOpen);
        }}
        style={[styles.pill, { backgroundColor: primary.main }]}
      >
        <Text numberOfLines={1} style={[font(15, 'semiBold'), { flexShrink: 1, color: immutable.white }]}>
          {capitals(t('schedule'))}
        </Text>
        <Arrow isOpen={isOpen} color={immutable.white} />
      </Press>
      {isOpen && (
        <View style={[card, styles.table]}>
          <Row cells={['', t('loan_payment_amount'), t('due')]} look={font(12, 'semiBold')} />
          {schedule.map(({ kwota, waluta, termin }, index) => (
            <View key={termin} style={styles.ruled}>
              <Row
                cells={[`${index + 1}.`, sumText(kwota, waluta), polishTime(termin, 'DD.MM.YYYY')]}
                look={font(14)}
              />
            </View>
          ))}
        </View>
      )}
    </>
  );
}

/**
 * Serves the heading and the entries alike, so their columns line up; the heading passes '' to
 * hold the place of the numbers. Index 0 is falsy and gets the narrow style: with three cells the
 * shares are 1, 2 and 2, or 20, 40 and 40 percent of the width. Keys by index are enough, since
 * cells don't move.
 */
function Row({ cells, look }: { cells: string[]; look: TextStyle }) {
  const { neutral } = usePalette();
  return (
    <View style={styles.row}>
      {cells.map((cell, index) => (
        <Text key={index} style={[look, index ? styles.wide : styles.narrow, { color: neutral.darkGray }]}>
          {cell}
        </Text>
      ))}
    </View>
  );
}

/**
 * `wide` aligns to the right, so sums and dates end at the same edge in each row.
 */
const styles = StyleSheet.create({
  block: { marginTop: 10, padding: 10, paddingVertical: 15 },
  sum: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 6 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'center',
    gap: 10,
    width: '75%',
    height: 50,
    paddingHorizontal: 15,
    borderRadius: 25,
  },
  table: { marginTop: 15, paddingHorizontal: 10 },
  ruled: { borderTopWidth: 1, borderColor: EDGE_COLOR },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 40 },
  narrow: { flex: 1 },
  wide: { flex: 2, textAlign: 'right' },
});
