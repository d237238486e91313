/*
 * Shows the product groups, and over them the search results while there is a phrase. Both lists,
 * with their paging and reloading, come from useProductLists, and this component decides only
 * which one is in view. The groups stay mounted during a search, whereas the result list exists
 * only as long as the phrase does.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { covered, OUT_OF_VIEW } from '#/ui/covered';
import { HELP_ROOM } from '#/ui/insets';
import { RefreshList } from '#/ui/RefreshList';
import type { GameProductGroup, ListedProduct } from '../requests';
import { GameGroupRow } from './GameGroupRow';
import { GameProductBar } from './GameProductBar';
import { useProductLists, type Wishes } from './useProductLists';

/**
 * Kept outside the component so that the list gets the same function on each render.
 */
const drawProduct = (product: ListedProduct) => <GameProductBar product={product} />;

/** The catalogue's groups. While a phrase is typed they wait, as they are, behind what it finds. */
export function ProductsTab(wishes: Wishes) {
  const t = useText();
  const { groups, groupFilters, found } = useProductLists(wishes);
  // Goes by the phrase as typed, not by the one last searched, so the groups give way at the first
  // letter. Until the typing pause is over, the result list reports that it is loading.
  const isSearching = wishes.phrase !== '';
  // The rows take the filters that the groups were loaded with, not the newest wishes. A filter
  // that is chosen but not yet applied therefore leaves them alone. The same string is the list's
  // key below, so applying other filters mounts a fresh list.
  const drawGroup = useCallback(
    (group: GameProductGroup) => <GameGroupRow group={group} filters={groupFilters} />,
    [groupFilters],
  );
  return (
    <>
      <View style={[styles.fill, isSearching && OUT_OF_VIEW]} {...covered(isSearching)}>
        <RefreshList
          key={groupFilters}
          list={groups}
          rowKey={({ id }) => id}
          renderRow={drawGroup}
          emptyText={t('no_products')}
          initialNumToRender={2}
          windowSize={5}
          onEndReachedThreshold={1.2}
          contentContainerStyle={styles.groups}
        />
      </View>
      {isSearching && (
        <RefreshList
          list={found}
          rowKey={({ kinguin_id }) => kinguin_id}
          renderRow={drawProduct}
          emptyText={t('no_products')}
          onEndReachedThreshold={1}
          contentContainerStyle={styles.found}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  groups: { paddingTop: 10, paddingBottom: HELP_ROOM },
  found: { padding: 10, paddingBottom: HELP_ROOM },
});
