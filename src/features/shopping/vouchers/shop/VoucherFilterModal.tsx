/*
 * Lets the user edit a copy of the search filter and hands it over only on a search. Edits gather
 * in changes and are laid over the filter from the props to form the draft that the fields show.
 * Searching, clearing and closing all end in close, which drops the edits, so the next opening
 * starts from the applied filter again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { SelectField } from '#/ui/forms/SelectField';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { FilterModal } from '#/ui/sheets/FilterModal';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { fetchCities, type OfferSearch } from '../requests';
import { SortOptionRow } from './SortOptionRow';

/**
 * Required makes all four fields present, so "no choice" has to be written out, as null for the
 * city and the order.
 */
export type Filter = Required<Pick<OfferSearch, 'search' | 'city' | 'radius' | 'sort'>>;

export const NO_FILTER: Filter = { search: '', city: null, radius: 0, sort: null };

/**
 * The radius doesn't count, as it only widens a chosen city.
 */
export const isFiltered = ({ search, city, sort }: Filter) => Boolean(search || city || sort);

const RADII = [0, 10, 25, 50, 100].map((value) => ({ value, label: `+ ${value} km` }));
/**
 * Each value is both what the search sends and the key of its label.
 */
const SORTS = ['price_asc', 'price_desc'] as const;

/** What to look for, where and in which order. Closed without a search, it forgets what was changed. */
export function VoucherFilterModal({
  isVisible,
  setIsVisible,
  filter,
  onSearch,
}: {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  filter: Filter;
  onSearch: (filter: Filter) => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  // Holds only the fields touched since opening, so the others keep following the filter in the
  // props.
  const [changes, setChanges] = useState<Partial<Filter>>({});
  // Later fields win: a filter with Gdynia and radius 10, changed to radius 25, gives Gdynia with
  // 25. A null in changes wins too, which is how a city or an order is taken back.
  const draft = { ...filter, ...changes };
  // Builds on the previous state, so two changes before the next render both survive.
  const change = (part: Partial<Filter>) => setChanges((before) => ({ ...before, ...part }));
  const sorts = SORTS.map((sort) => ({ sort, name: t(sort) }));

  // FilterModal gets this as its setIsVisible too. The argument is ignored: any call closes.
  const close = () => {
    setIsVisible(false);
    setChanges({});
  };
  // The filter comes as an argument, so clearing can search with NO_FILTER at once instead of
  // waiting for a state change. The text is trimmed: " tea " is searched as "tea".
  const searchFor = (wanted: Filter) => {
    onSearch({ ...wanted, search: wanted.search.trim() });
    close();
  };

  // Only the city field waits for the list of cities; the rest can be used meanwhile. The radius
  // field appears once a city is chosen. The entry for the whole country is stored as null.
  return (
    <FilterModal
      isVisible={isVisible}
      setIsVisible={close}
      filterLabel={t('search')}
      onFilterPress={() => searchFor(draft)}
      onClearPress={() => searchFor(NO_FILTER)}
    >
      <View style={styles.fields}>
        <FormTextInput
          label={t('search')}
          value={draft.search}
          onChangeText={(search) => change({ search })}
          returnKeyType="search"
          onSubmitEditing={() => searchFor(draft)}
        />
        <Loaded load={fetchCities} waiting={<ListIndicator />}>
          {(cities) => (
            <SelectField
              label={t('city')}
              items={[
                { value: '', label: t('whole_poland') },
                ...cities.map(({ name }) => ({ value: name, label: name })),
              ]}
              selectedValue={draft.city ?? ''}
              onValueChange={(city) => change({ city: city || null })}
            />
          )}
        </Loaded>
        {draft.city ? (
          <SelectField
            label={t('radius')}
            items={RADII}
            selectedValue={draft.radius}
            onValueChange={(radius) => change({ radius })}
          />
        ) : null}
        <Text role="heading" aria-level={2} style={[styles.heading, { color: neutral.darkGray }]}>
          {t('sort')}
        </Text>
        {sorts.map((option) => (
          <SortOptionRow
            key={option.sort}
            data={option}
            pickedSort={sorts.find(({ sort }) => sort === draft.sort) ?? null}
            onPress={(choice) => change({ sort: choice?.sort ?? null })}
          />
        ))}
      </View>
    </FilterModal>
  );
}

const styles = StyleSheet.create({
  fields: { paddingHorizontal: 20 },
  heading: { ...font(16, 'semiBold'), marginTop: 20 },
});
