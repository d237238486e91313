/*
 * The frame for the panel's lists: search, status filter, the list and an add button. A screen
 * calls `useSearch` first, gives its `phrase` to `useFilter`, loads by the resulting `status` and
 * `phrase`, and hands the list and the filter to `PanelList`. The filter holds two statuses, the
 * one picked in the window and the one applied, so a pick alone does not change what the list is
 * loaded with.
 */
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAfterPause } from '#/app/services/useAfterPause';
import { useText } from '#/i18n';
import { FloatingActionButton } from '#/ui/buttons/FloatingActionButton';
import { useItems } from '#/ui/forms/Fields';
import { type Choices } from '#/ui/forms/questions';
import { SearchHeader } from '#/ui/forms/SearchHeader';
import { SelectField } from '#/ui/forms/SelectField';
import { HELP_ROOM, useInsets } from '#/ui/insets';
import { type ListData, RefreshList } from '#/ui/RefreshList';
import { FilterModal } from '#/ui/sheets/FilterModal';

/** `phrase` follows what is typed after a pause. */
export function useSearch() {
  const [typed, setTyped] = useState('');
  // The raw text stays in here. Callers get only the delayed phrase, so a list that depends on it
  // does not load for each letter.
  return { phrase: useAfterPause(typed, 500), setTyped };
}

/** A status is chosen in the window, and holds from its button or the next load on. */
export function useFilter(choices: Choices, first: string, phrase: string) {
  const [chosen, choose] = useState(first);
  // The phrase is kept beside the status only to notice when it changes.
  const [applied, setApplied] = useState({ status: first, phrase });
  const apply = () => setApplied({ status: chosen, phrase });
  // Setting state while rendering makes React run the component again right away, before its
  // children. A new phrase brings a new load anyway, so a pick not yet confirmed joins it: with
  // 'all' applied, 'reject' picked and the phrase going from 'a' to 'ab', the status becomes
  // 'reject'. `apply` stores the new phrase, which makes this condition false on the next pass and
  // ends the repetition.
  if (applied.phrase !== phrase) apply();
  // Both states must go back together. If `chosen` kept the old pick, it would differ from the
  // applied status and the next reload would bring it back.
  const clear = () => {
    choose(first);
    setApplied({ status: first, phrase });
  };
  return {
    items: useItems(choices),
    status: applied.status,
    isSet: applied.status !== first,
    chosen,
    choose,
    apply,
    clear,
  };
}

/** A list of the panel, under its search bar where it has one. */
export function PanelList<Row>({
  list,
  onSearch,
  filter,
  ...rows
}: {
  list: ListData<Row>;
  onSearch?: (typed: string) => void;
  filter?: ReturnType<typeof useFilter>;
  rowKey: (row: Row) => string | number;
  renderRow: (row: Row) => ReactElement;
  emptyText: string;
}) {
  const t = useText();
  const { top } = useInsets();
  const [isFiltering, setIsFiltering] = useState(false);
  // Wraps the actions of the window's two buttons, so that either one also closes it.
  const closing = (action: () => void) => () => {
    setIsFiltering(false);
    action();
  };
  // A status that was chosen in the window holds from the next load on, whatever closed the window.
  const reload = () => (filter && filter.chosen !== filter.status ? filter.apply() : list.reload());
  // The list gets `reload` in place of its own, with the rest of `list` unchanged. When a pick is
  // waiting, `reload` applies it instead of calling `list.reload`, since the new status gives the
  // screen's list hook new arguments.
  return (
    <View style={{ flex: 1, paddingTop: top }}>
      {onSearch && (
        <SearchHeader
          backButton
          placeholder={t('search')}
          filterList={onSearch}
          filterButton={!!filter}
          filterActiveBadge={filter?.isSet}
          onFilterPress={() => setIsFiltering(!isFiltering)}
        />
      )}
      <RefreshList
        list={{ ...list, reload }}
        {...rows}
        onEndReachedThreshold={0.1}
        contentContainerStyle={styles.list}
      />
      {filter && (
        <FilterModal
          isVisible={isFiltering}
          setIsVisible={setIsFiltering}
          onFilterPress={closing(filter.apply)}
          onClearPress={closing(filter.clear)}
        >
          <View style={styles.filter}>
            <SelectField
              label={t('status')}
              items={filter.items}
              selectedValue={filter.chosen}
              onValueChange={filter.choose}
            />
          </View>
        </FilterModal>
      )}
    </View>
  );
}

/**
 * The button shows only an icon, so the label is what a screen reader has to go by.
 */
export function AddButton({ onPress }: { onPress: () => void }) {
  return <FloatingActionButton aria-label={useText()('add')} icon="plus" iconSize={25} onPress={onPress} />;
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 10, paddingTop: 10, paddingBottom: HELP_ROOM },
  filter: { paddingHorizontal: 20 },
});
