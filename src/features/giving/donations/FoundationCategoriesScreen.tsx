/*
 * Shows foundations as tiles, two to a line, grouped by category. The search text goes to the
 * category request, the typing flag then filters the resulting list, and the refreshable list
 * draws one animated grid per category. A press on a tile opens that foundation by its id, which
 * is all that the next screen is given.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { HELP_ROOM } from '#/ui/insets';
import { useEntrance } from '#/ui/motion';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { RefreshList } from '#/ui/RefreshList';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import { FoundationLogo } from './FoundationLogo';
import { type FoundationCategory, useCategories } from './requests';
import { type Searched, unlessTyping } from './search';

/**
 * `useCategories` is a hook and runs on every render, also while the user types. `unlessTyping`
 * only works on its result, so the order of hooks stays the same.
 */
export function FoundationCategoriesScreen({ search, isTyping }: Searched) {
  const t = useText();
  return (
    <RefreshList
      list={unlessTyping(useCategories(search), isTyping)}
      rowKey={({ id }) => id}
      renderRow={drawCategory}
      emptyText={t('no_foundations')}
      hasReloadButton={false}
      contentContainerStyle={styles.list}
    />
  );
}

/**
 * Kept outside the component so that the list gets the same function on every render.
 */
const drawCategory = (category: FoundationCategory) => <FoundationCategoryGrid category={category} />;

/**
 * Columns are half the width and wrap, so five foundations fill two lines and leave one tile on a
 * third. A category without foundations draws an empty grid.
 */
function FoundationCategoryGrid({ category }: { category: FoundationCategory }) {
  const entrance = useEntrance({ y: 40 }, 1_000);
  return (
    <Animated.View style={[styles.grid, entrance]}>
      {category.foundations?.map((foundation) => (
        <View key={foundation.id} style={styles.column}>
          <FoundationTile {...foundation} />
        </View>
      ))}
    </Animated.View>
  );
}

function FoundationTile({ id, name, logo }: NonNullable<FoundationCategory['foundations']>[number]) {
  const { navigate } = useNavigation();
  const { neutral, immutable } = usePalette();
  // A tile takes 40% of the frame, which fits in its 50% column with space around it. The logo is
  // the tile's width less 20, but at most 110: a frame of 400 gives a tile of 160 and a logo of
  // 110, and a frame of 300 gives 120 and 100.
  const width = useFrameSize().width / 2.5;
  return (
    <Press
      aria-label={name}
      onPress={() => navigate('FoundationContainer', { id })}
      style={[styles.tile, { width, backgroundColor: neutral.white }]}
    >
      <View style={[styles.logo, { backgroundColor: immutable.white }]}>
        <FoundationLogo logo={logo} size={Math.min(110, width - 20)} />
      </View>
      <View style={styles.name}>
        <Text
          numberOfLines={2}
          style={[font(13, 'medium'), { textAlign: 'center', color: neutral.darkGray }]}
        >
          {name}
        </Text>
      </View>
    </Press>
  );
}

/**
 * The tile's height is fixed and the logo area takes 70% of it, about 140, which holds the largest
 * logo of 110. The name gets the rest and is cut after two lines.
 */
const styles = StyleSheet.create({
  list: { paddingTop: 5, paddingBottom: HELP_ROOM },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  column: { width: '50%', alignItems: 'center', paddingVertical: 10 },
  tile: { height: 200, borderWidth: 1, borderColor: EDGE_COLOR, borderRadius: 10, overflow: 'hidden' },
  logo: { height: '70%', alignItems: 'center', justifyContent: 'center' },
  name: { flex: 1, justifyContent: 'center', paddingHorizontal: 6 },
});
