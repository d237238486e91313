/*
 * Draws a heading and a row of shop tiles that scrolls sideways, used for each category as well as
 * for the recommended shops. The caller owns the paged list; this row only reads it and calls its
 * `loadMore` near the end. Pressing a tile sends the whole shop along with its `uuid`, so the
 * detail screen can draw it without asking for it.
 */
import { FlatList, Image, Platform, StyleSheet, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { useCard } from '#/ui/cards/useCard';
import { ListIndicator } from '#/ui/ListIndicator';
import { Press } from '#/ui/Press';
import type { ListData } from '#/ui/RefreshList';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { type CashbackShop, shareText } from './requests';

/** Shops side by side under a heading; more come at the end of the row. */
export function ShopRow({ label, shops }: { label: string; shops: ListData<CashbackShop> }) {
  const t = useText();
  const { navigate } = useNavigation();
  // Rows are tested before `isLoading`, so shops that are there stay in view while more load, and
  // the indicator stands only in an empty row. The threshold of 0.5 counts in visible lengths: in
  // a row 400 wide, `loadMore` is called about 200 before the end.
  return (
    <View>
      <View style={styles.label}>
        <SectionLabel label={label} labelStyle={font(16, 'semiBold')} />
      </View>
      {shops.rows.length ? (
        <FlatList
          horizontal
          data={shops.rows}
          keyExtractor={({ uuid }) => uuid}
          renderItem={({ item }) => (
            <CashbackShopTile item={item} onPress={(uuid) => navigate('CashbackDetail', { item, uuid })} />
          )}
          initialNumToRender={3}
          onEndReached={shops.loadMore}
          onEndReachedThreshold={0.5}
          keyboardShouldPersistTaps="handled"
          // A mouse needs the bar.
          showsHorizontalScrollIndicator={Platform.OS === 'web'}
          contentContainerStyle={styles.shops}
        />
      ) : (
        <ListIndicator show={Boolean(shops.isLoading)} text={t('no_cashbacks')} />
      )}
    </View>
  );
}

/**
 * The spoken label joins only the parts that exist: "Name, 5%", or just "Name" where `shareText`
 * is empty, with no comma left over.
 */
function CashbackShopTile({ item, onPress }: { item: CashbackShop; onPress: (uuid: string) => void }) {
  const { neutral, immutable } = usePalette();
  const card = useCard();
  return (
    <Press
      aria-label={[item.name, shareText(item)].filter(Boolean).join(', ')}
      onPress={() => onPress(item.uuid)}
      style={[card, styles.tile]}
    >
      <Image
        source={{ uri: item.image_url }}
        resizeMode="contain"
        style={{ flex: 3, backgroundColor: immutable.white }}
      />
      <View style={styles.share}>
        <Text style={[font(18, 'semiBold'), { color: neutral.darkGray }]}>{shareText(item)}</Text>
      </View>
    </Press>
  );
}

/**
 * The picture's `flex: 3` and the `flex: 2` of `share` divide the tile's height: of 100, about 60
 * go to the picture and 40 to the percentage.
 */
const styles = StyleSheet.create({
  label: { paddingHorizontal: 15 },
  shops: { paddingHorizontal: 10, paddingBottom: 8 },
  tile: { width: 140, height: 100, marginHorizontal: 5, padding: 1, overflow: 'hidden' },
  share: { flex: 2, alignItems: 'center', justifyContent: 'center' },
});
