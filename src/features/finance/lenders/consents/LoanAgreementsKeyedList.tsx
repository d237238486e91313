/*
 * Draws NetCredit's consents in one run under a common "select all". Unlike in the grouped list, a
 * consent itself is always visible and only its sub-items fold.
 */
import { View } from 'react-native';
import { plainText } from '#/ui/html/readHtml';
import { type KeyedAgreements, keyedRows } from './checklist';
import {
  type ChecklistProps,
  ConsentItems,
  ConsentRow,
  Expandable,
  SelectAllRow,
  useChecklist,
} from './parts';

/** Consents one after the other, each with those that belong to it. */
export function LoanAgreementsKeyedList({
  agreements,
  ...host
}: ChecklistProps & { agreements: KeyedAgreements }) {
  const rows = keyedRows(agreements);
  // With 'keyed', unticking the "select all" of a consent takes its sub-items back too; 'grouped'
  // would leave them ticked.
  const list = useChecklist('keyed', rows, host);
  return (
    <View>
      <SelectAllRow margin checked={list.all} setChecked={(isOn) => list.tick({ kind: 'all' }, isOn)} />
      {rows.map((row) => (
        <View key={row.id}>
          <ConsentRow row={row} list={list} />
          {row.items.length > 0 && (
            <Expandable isIndented about={plainText(row.html)}>
              <ConsentItems row={row} list={list} />
            </Expandable>
          )}
        </View>
      ))}
    </View>
  );
}
