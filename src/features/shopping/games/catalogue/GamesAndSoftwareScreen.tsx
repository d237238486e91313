/*
 * Reads the saved filters first and only then mounts the shop, which owns the phrase, the filters
 * and the open state of the sheet. The phrase goes to the products and to the orders, while the
 * filters go to the products as a ready query string. Filters can change in two ways: a plain
 * change is shown and saved, and an applied one also makes the products load again.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { campaignTypes } from '#/app/services/campaignCheck';
import { useFeatureCampaign, useGlobalData } from '#/app/services/globalData';
import { useText } from '#/i18n';
import { SearchHeader } from '#/ui/forms/SearchHeader';
import { useInsets } from '#/ui/insets';
import { Loaded } from '#/ui/Loaded';
import { Tabs } from '#/ui/tabs/Tabs';
import { GameTagBadge } from '../GameTagBadge';
import { OrdersTab } from '../orders/OrdersTab';
import { FilterSheet } from './FilterSheet';
import { badgesOf, type Filters, filterQuery, loadFilters, saveSoon } from './filters';
import { ProductsTab } from './ProductsTab';
import { WatchlistTab } from './WatchlistTab';

/** The shop of keys for games and software: a search, filters, and the three lists that they work on. */
export default function GamesAndSoftwareScreen() {
  const { top } = useInsets();
  const campaignData = useFeatureCampaign({
    type: campaignTypes.GAMES_SOFTWARE,
    promotion: campaignTypes.GAMES_SOFTWARE_PROMOTION,
    navigateTo: 'GamesAndSoftwareCampaign',
  });
  useGlobalData({ campaignData });
  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <Loaded load={loadFilters}>{(saved) => <Shop saved={saved} />}</Loaded>
    </View>
  );
}

/**
 * The loaded filters only seed the state. After mounting, the state here is what counts, and a
 * different `saved` would not replace it.
 */
function Shop({ saved }: { saved: Filters }) {
  const t = useText();
  const [phrase, setPhrase] = useState('');
  const [filters, setFilters] = useState(saved);
  // A counter and not a flag, so that applying the same filters twice still counts as a new event.
  // At 0 nothing has been applied yet and the product lists start no reload.
  const [filterEvents, setFilterEvents] = useState(0);
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const badges = badgesOf(filters, t);

  // For choices still being made: the new query reaches the products tab at once but loads nothing
  // by itself. Each call restarts the pause before saving.
  const change = (next: Filters) => {
    setFilters(next);
    saveSoon(next);
  };
  // Both updates land in one render, so the reload that the counter sets off sees the new filters.
  // Three badges closed in quick succession lead to one reload, half a second after the last.
  const apply = (next: Filters) => {
    change(next);
    setFilterEvents((count) => count + 1);
  };

  return (
    <>
      <SearchHeader
        backButton
        placeholder={t('search')}
        filterList={setPhrase}
        filterButton
        onFilterPress={() => setIsSheetOpen(!isSheetOpen)}
        filterActiveBadge={!isSheetOpen && badges.length > 0}
      />
      {badges.length > 0 && (
        <ScrollView
          keyboardShouldPersistTaps="handled"
          style={styles.strip}
          contentContainerStyle={styles.badges}
        >
          {badges.map(({ key, name, without }) => (
            <GameTagBadge key={key} name={name} onClose={() => apply(without)} />
          ))}
        </ScrollView>
      )}
      <Tabs
        pages={[
          {
            name: 'GamesAndSoftware',
            label: t('products'),
            content: (
              <ProductsTab phrase={phrase} filters={filterQuery(filters)} filterEvents={filterEvents} />
            ),
          },
          { name: 'GamesAndSoftwareWatchlist', label: t('observed'), content: <WatchlistTab /> },
          { name: 'GamesAndSoftwareHistory', label: t('history'), content: <OrdersTab phrase={phrase} /> },
        ]}
      />
      <FilterSheet
        isVisible={isSheetOpen}
        setIsVisible={setIsSheetOpen}
        filters={filters}
        onChange={change}
        onApply={apply}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // Two and a half lines: many badges scroll, and leave the lists their room.
  strip: { flexGrow: 0, flexShrink: 0, maxHeight: 110, marginTop: -6 },
  badges: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 6, paddingHorizontal: 10 },
});
