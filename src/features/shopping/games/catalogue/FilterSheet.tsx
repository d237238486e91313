/*
 * Draws the sheet that narrows the games by price and by four groups of check boxes. It holds no
 * filters of its own: each edit goes to the owner as a new `Filters` object through `onChange` and
 * returns as `filters`, which is why a draft outlives the sheet. The two buttons close the sheet
 * and pass their filters to `onApply`. Each group remembers only whether it is open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Common } from '#/app/services/common';
import { type TextKey, useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { BelowTheFold } from '#/ui/BelowTheFold';
import { CheckBox } from '#/ui/forms/CheckBox';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { Press } from '#/ui/Press';
import { FilterModal } from '#/ui/sheets/FilterModal';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import { type Choice, textOf } from '../tables';
import {
  type Filters,
  isChosen,
  type ListName,
  NO_FILTERS,
  PRICE_NAMES,
  PRICES,
  TABLES,
  toggled,
} from './filters';

/**
 * The order here is the order on the sheet: the first group is drawn directly, and those after it
 * are put off by `BelowTheFold`. Each list name serves as the key both in `TABLES`, for all rows,
 * and in `filters`, for the chosen ones.
 */
const GROUPS: [ListName, TextKey][] = [
  ['genres', 'genres'],
  ['regions', 'regions'],
  ['tags', 'type'],
  ['platforms', 'platforms'],
];

/** What is changed here stays, however the sheet is closed; only its two buttons apply it. */
export function FilterSheet({
  isVisible,
  setIsVisible,
  filters,
  onChange,
  onApply,
}: {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  /**
   * The draft under edit, which may differ from what was last applied.
   */
  filters: Filters;
  /**
   * Called at each change of a price or a box with the full set, not just the changed part.
   */
  onChange: (filters: Filters) => void;
  onApply: (filters: Filters) => void;
}) {
  const t = useText();
  // Takes the filters as an argument because clearing applies `NO_FILTERS` in the same press,
  // while `filters` still holds the old draft. Clearing doesn't call `onChange`, so the owner
  // learns of it through `onApply` alone.
  const closeWith = (chosen: Filters) => {
    setIsVisible(false);
    onApply(chosen);
  };
  // Prices stay text in the draft. Each goes through `onlyMonetaryAsString` before it is stored,
  // and as the field shows the stored value, the user sees the result of that and not the raw
  // input.
  return (
    <FilterModal
      isVisible={isVisible}
      setIsVisible={setIsVisible}
      onClearPress={() => closeWith(NO_FILTERS)}
      onFilterPress={() => closeWith(filters)}
    >
      <View style={styles.prices}>
        {PRICE_NAMES.map((price) => (
          <View key={price} style={styles.fill}>
            <FormTextInput
              aria-label={t(PRICES[price])}
              placeholder={t(PRICES[price])}
              keyboardType="decimal-pad"
              maxLength={8}
              value={filters[price]}
              onChangeText={(text) => onChange({ ...filters, [price]: Common.onlyMonetaryAsString(text) })}
            />
          </View>
        ))}
      </View>
      {GROUPS.map(([list, label], at) => (
        <BelowTheFold key={list} when={at > 0}>
          <FilterGroup
            groupLabel={t(label)}
            filterData={TABLES[list]}
            filteredData={filters[list]}
            onFilterPress={(row) => onChange(toggled(filters, list, row))}
          />
        </BelowTheFold>
      ))}
    </FilterModal>
  );
}

/**
 * Boxes take their tick from `filteredData`, and a press reports only its row. The new value that
 * the box offers is ignored, since `toggled` works out the next filters from the current ones.
 */
function FilterGroup({
  groupLabel,
  filterData,
  filteredData,
  onFilterPress,
}: {
  groupLabel: string;
  filterData: Choice[];
  filteredData: Choice[];
  onFilterPress: (row: Choice) => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  // Closing a group removes its boxes but loses no choice, as the choices live in `filters`.
  const [isOpen, setIsOpen] = useState(true);
  return (
    <View role="group" aria-label={groupLabel} style={styles.group}>
      <Press aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.heading}>
        <Text style={[font(18, 'semiBold'), styles.fill, { color: neutral.darkGray }]}>{groupLabel}</Text>
        <Glyph name={isOpen ? 'chevron-up' : 'chevron-down'} />
      </Press>
      {isOpen && (
        <View style={styles.boxes}>
          {filterData.map((row) => (
            <CheckBox
              key={row.id}
              label={textOf(row.label, t)}
              value={isChosen(filteredData, row)}
              onChangeValue={() => onFilterPress(row)}
              fontSize={12}
              style={styles.box}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  prices: { flexDirection: 'row', gap: 10, paddingHorizontal: 10 },
  group: { paddingHorizontal: 10, paddingBottom: 10 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    borderBottomWidth: 1,
    borderColor: EDGE_COLOR,
  },
  boxes: { flexDirection: 'row', flexWrap: 'wrap' },
  box: { width: '50%', paddingVertical: 2 },
});
