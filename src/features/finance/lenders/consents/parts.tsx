/*
 * Holds the state and the building blocks that both consent lists share. A press on a box calls
 * tick, which has afterTick work out the next state; the ticked ids then go up to the screen, and
 * the "select all" marks stay in the hook. The screen's button follows from the ticked ids and the
 * rows.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { CheckBox } from '#/ui/forms/CheckBox';
import { HtmlText } from '#/ui/html/HtmlText';
import { plainText } from '#/ui/html/readHtml';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, useLinkText, usePalette } from '#/ui/theme';
import {
  afterTick,
  areRequiredTicked,
  type Box,
  type Consent,
  type Manner,
  type Row,
  type Ticks,
} from './checklist';

/** The screen owns the ticked consents and its button. */
export interface ChecklistProps {
  checkedAgreements: string[];
  setCheckedAgreements: (ids: string[]) => void;
  setButtonDisabled: (isDisabled: boolean) => void;
}

export interface Checklist extends Ticks {
  tick: (box: Box, isOn: boolean) => void;
}

/**
 * Call it once per list and hand the result to all its rows, because a second call would have
 * "select all" marks of its own.
 */
export function useChecklist(
  manner: Manner,
  rows: Row[],
  { checkedAgreements: ticked, setCheckedAgreements, setButtonDisabled }: ChecklistProps,
): Checklist {
  // These marks are remembered, not derived from the ticks: ticking each sub-item by hand does not
  // switch on the "select all" above them.
  const [boxes, setBoxes] = useState<Omit<Ticks, 'ticked'>>({ all: false, groups: [] });
  // Judged by the rows, not by the boxes on display, so a required consent inside a closed fold
  // still keeps the button off.
  const isComplete = areRequiredTicked(rows, ticked);
  // Done in an effect because it sets state of the screen above, which must not happen while this
  // one renders. It runs on mount as well, so a list without required consents enables the button
  // at once.
  useEffect(() => setButtonDisabled(!isComplete), [isComplete, setButtonDisabled]);
  return {
    ...boxes,
    ticked,
    tick: (box, isOn) => {
      // Splits the result between its two owners: the ids belong to the screen, the rest to this
      // hook.
      const { ticked: ids, ...after } = afterTick(manner, rows, { ...boxes, ticked }, box, isOn);
      setBoxes(after);
      setCheckedAgreements(ids);
    },
  };
}

interface Tickable {
  checked: boolean;
  setChecked: (isOn: boolean) => void;
}

export function SelectAllRow({ checked, setChecked, margin }: Tickable & { margin?: boolean }) {
  const t = useText();
  return (
    <CheckBox
      label={t('select_all')}
      value={checked}
      onChangeValue={setChecked}
      style={margin && styles.margin}
    />
  );
}

/**
 * The words stand beside the box and not in it, so the box gets their plain text as its
 * accessibility label.
 */
function ConsentLine({
  consent,
  isSmall,
  checked,
  setChecked,
}: Tickable & { consent: Consent; isSmall?: boolean }) {
  const { amount } = usePalette();
  // The text shrinks with the frame and stops growing at 16. At a width of 390 a row gets 390 / 26
  // = 15, and a sub-item 390 / 29 = 13.4, rounded to 13.
  const { width } = useFrameSize();
  return (
    <View style={styles.line}>
      <CheckBox
        accessibilityLabel={plainText(consent.html)}
        required={consent.isRequired}
        value={checked}
        onChangeValue={setChecked}
        style={styles.box}
      />
      <HtmlText
        html={consent.html}
        size={Math.min(16, Math.round(width / (isSmall ? 29 : 26)))}
        after={consent.isRequired && <Text style={{ color: amount.out }}> *</Text>}
        style={styles.words}
      />
    </View>
  );
}

interface RowProps {
  row: Row;
  list: Checklist;
}

/**
 * Ticks the consent's own id only; its sub-items stay as they are.
 */
export const ConsentRow = ({ row, list }: RowProps) => (
  <ConsentLine
    consent={row}
    checked={list.ticked.includes(row.id)}
    setChecked={(isOn) => list.tick({ kind: 'row', row }, isOn)}
  />
);

/**
 * An item's box carries its row along, since unticking one item must also clear the "select all"
 * of that row.
 */
export const ConsentItems = ({ row, list }: RowProps) => (
  <View role="group" aria-label={plainText(row.html)} style={styles.indented}>
    <SelectAllRow
      checked={list.groups.includes(row.id)}
      setChecked={(isOn) => list.tick({ kind: 'group', row }, isOn)}
    />
    {row.items.map((item) => (
      <ConsentLine
        key={item.id}
        isSmall
        consent={item}
        checked={list.ticked.includes(item.id)}
        setChecked={(isOn) => list.tick({ kind: 'item', row, id: item.id }, isOn)}
      />
    ))}
  </View>
);

/** Closed at first. `about` tells a screen reader which of the equal links this is. */
export function Expandable({
  about,
  isIndented,
  children,
}: {
  about: string;
  isIndented?: boolean;
  children: ReactNode;
}) {
  const t = useText();
  const link = useLinkText();
  // While closed, the children are not mounted. Their ticks survive folding because they are kept
  // further up.
  const [isOpen, setIsOpen] = useState(false);
  const label = t(isOpen ? 'collapse' : 'expand');
  return (
    <>
      <Press
        aria-label={`${label}: ${about}`}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={[styles.link, isIndented && styles.indented]}
      >
        <Text style={[font(14), link]}>{label}</Text>
      </Press>
      {isOpen && children}
    </>
  );
}

const styles = StyleSheet.create({
  margin: { marginBottom: 20 },
  line: { flexDirection: 'row', alignItems: 'flex-start' },
  box: { width: 44 },
  words: { flex: 1, marginStart: -8, paddingTop: 12, paddingBottom: 4 },
  indented: { marginStart: 36 },
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 },
});
