/*
 * Joins the search field, the totals, the two tabs and the filter sheet around one `useHistory`.
 * Typed text becomes the search phrase after a pause, and a new phrase starts a search by itself,
 * while edited filters wait for `load`. The list and the totals come from that search; the
 * categories tab makes its own request from the same filters and phrase.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useScreenProps } from '#/app/services/screenProps';
import { useAfterPause } from '#/app/services/useAfterPause';
import { useText } from '#/i18n';
import { SearchHeader } from '#/ui/forms/SearchHeader';
import { useInsets } from '#/ui/insets';
import { Text } from '#/ui/Text';
import { Tabs } from '#/ui/tabs/Tabs';
import { font, usePalette } from '#/ui/theme';
import { HistoryFilters } from './HistoryFilters';
import { RecentAllScreen } from './RecentAllScreen';
import { RecentCategoryScreen } from './RecentCategoryScreen';
import type { Total, Totals } from './requests';
import { hasFilters } from './search';
import { useHistory } from './useHistory';

/** Who is sent here to find something gives a new `wantedAt`, so that no earlier search hides it. */
export default function MemberRecentScreen({ wantedAt }: { wantedAt?: number }) {
  // Another key makes React mount `History` anew, which drops the typed text, the filters and the
  // open sheet. The same value, or none again, keeps them.
  return <History key={wantedAt} />;
}

/** All operations of a period, and what was spent in it by categories. */
function History() {
  const t = useText();
  const { top } = useInsets();
  const hasBanner = useScreenProps(({ status }) => status === 'active');
  const [typed, setTyped] = useState('');
  const [isFilterOpen, setIsFilterOpen] = useState(false);
  const phrase = useAfterPause(typed);
  // `filters` are the ones being edited and may be ahead of what `list` and `totals` show until
  // `load` runs. The sheet edits them through `setFilters` and confirms them through `load`.
  const { filters, setFilters, load, list, totals } = useHistory(phrase);

  // The badge appears once the sheet is closed and an amount, type or direction is set. A changed
  // period alone doesn't bring it up.
  return (
    <View style={[styles.screen, { paddingTop: hasBanner ? 0 : top }]}>
      <SearchHeader
        placeholder={t('find_operation')}
        filterList={setTyped}
        filterButton
        filterActiveBadge={!isFilterOpen && hasFilters(filters)}
        onFilterPress={() => setIsFilterOpen(!isFilterOpen)}
      />
      <TotalsStrip totals={totals} />
      <Tabs
        pages={[
          { name: 'RecentAll', label: t('recent'), content: <RecentAllScreen list={list} load={load} /> },
          {
            name: 'RecentCategory',
            label: t('categories'),
            content: <RecentCategoryScreen period={filters} phrase={phrase} />,
          },
        ]}
      />
      <HistoryFilters
        isVisible={isFilterOpen}
        setIsVisible={setIsFilterOpen}
        filters={filters}
        phrase={phrase}
        onChange={setFilters}
        onConfirm={load}
      />
    </View>
  );
}

/**
 * Until the totals are known the strip is empty, but its `minHeight` keeps the place, so the tabs
 * below don't jump when one line of figures arrives.
 */
function TotalsStrip({ totals }: { totals?: Totals }) {
  const t = useText();
  const { amount } = usePalette();
  // A side that the answer leaves out or gives as null reads as 0 without a currency.
  const side = (label: string, total: Total | null | undefined, color: string) => (
    <Text style={[font(12, 'medium'), { color }]}>
      {`${label}: ${total?.amount || 0} ${total?.currency ?? ''}`}
    </Text>
  );
  return (
    <View style={styles.totals}>
      {totals && side(t('income'), totals.income, amount.in)}
      {totals && side(t('expenses'), totals.expenses, amount.out)}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // Where one line is too short, a second is better than a sum that is cut.
  totals: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-around',
    alignContent: 'center',
    columnGap: 10,
    minHeight: 25,
    paddingHorizontal: 10,
  },
});
