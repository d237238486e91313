/*
 * Draws Aasa's consents with a "select all" on top and a foldable group for each title. A single
 * useChecklist serves all groups: each group gets its share of the rows and reports presses back
 * to the common list, so the "select all" reaches across titles.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import { type GroupedAgreement, groupedRows, type Row } from './checklist';
import {
  type Checklist,
  type ChecklistProps,
  ConsentItems,
  ConsentRow,
  Expandable,
  SelectAllRow,
  useChecklist,
} from './parts';

/** Consents under their titles. */
export function LoanAgreementsGroupedList({
  agreements,
  ...host
}: ChecklistProps & { agreements: GroupedAgreement[] }) {
  const rows = groupedRows(agreements);
  const list = useChecklist('grouped', rows, host);
  // The Set keeps each title once, in order of first appearance, which also makes it fit as a key.
  // Rows titled T, U, T give two groups, T with two rows and U with one.
  const titles = [...new Set(rows.map(({ title }) => title))];
  return (
    <View>
      <SelectAllRow checked={list.all} setChecked={(isOn) => list.tick({ kind: 'all' }, isOn)} />
      {titles.map((title) => (
        <LoanAgreementsTitleGroup
          key={title}
          title={title}
          rows={rows.filter((row) => row.title === title)}
          list={list}
        />
      ))}
    </View>
  );
}

/**
 * The title stays visible while its rows are folded away. Sub-items have no fold of their own
 * here.
 */
function LoanAgreementsTitleGroup({ title, rows, list }: { title: string; rows: Row[]; list: Checklist }) {
  const { neutral } = usePalette();
  return (
    <View style={styles.group}>
      <Text role="heading" aria-level={2} style={[font(16, 'medium'), { color: neutral.black }]}>
        {title}
      </Text>
      <Expandable about={title}>
        {rows.map((row) => (
          <View key={row.id}>
            <ConsentRow row={row} list={list} />
            {row.items.length > 0 && <ConsentItems row={row} list={list} />}
          </View>
        ))}
      </Expandable>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { marginTop: 8, paddingTop: 14, borderTopWidth: 1, borderColor: EDGE_COLOR },
});
