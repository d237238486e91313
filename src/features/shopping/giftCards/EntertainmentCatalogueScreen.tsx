/*
 * Shows the gift cards on sale as a paged list of tiles, two to a row. Pressing an available tile
 * records the click and opens the card's detail screen with the whole offer, so that screen needs
 * no request to draw it. An unavailable tile stays in the list, faded, and answers a press with a
 * notice.
 */
import { Image, StyleSheet } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { ACTION_NAMES, ACTION_SUB_NAMES, recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { useCard } from '#/ui/cards/useCard';
import { HELP_ROOM } from '#/ui/insets';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { RefreshList } from '#/ui/RefreshList';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { type GiftCardOffer, useCatalogue } from './requests';

export function EntertainmentCatalogueScreen() {
  const t = useText();
  const { navigate } = useNavigation();
  const list = useCatalogue();
  // `item.name` goes along as the screen's title.
  const open = (item: GiftCardOffer) => {
    recordAction(ACTION_NAMES.ENTERTAINMENT, ACTION_SUB_NAMES.PRODUCT_CLICK, item.id);
    navigate('EntertainmentDetail', { item, screenTitle: item.name });
  };
  return (
    <RefreshList
      list={list}
      rowKey={({ id }) => id}
      renderRow={(item) => <GiftCardTile item={item} onPress={() => open(item)} />}
      emptyText={t('no_coupons')}
      numColumns={2}
      initialNumToRender={6}
      columnWrapperStyle={styles.pair}
      contentContainerStyle={styles.list}
    />
  );
}

/**
 * The spoken label joins name, value and, for an inactive card, the reason; `filter(Boolean)`
 * drops the parts that are empty or false, so no stray commas are read out.
 */
function GiftCardTile({ item, onPress }: { item: GiftCardOffer; onPress: () => void }) {
  const t = useText();
  const { immutable, irregular } = usePalette();
  const card = useCard();
  // Dividing by 2.3 and not 2 leaves room around a pair. In a frame 390 wide a tile is (390 - 20)
  // / 2.3, about 161 wide and 129 high.
  const width = (useFrameSize().width - 20) / 2.3;
  // `available` has no fixed type, so its truthiness decides: a missing, null or 0 value makes the
  // card inactive.
  const isActive = Boolean(item.available);
  return (
    <Press
      aria-label={[item.name, item.value_formatted, !isActive && t('top_ups__code_inactive')]
        .filter(Boolean)
        .join(', ')}
      onPress={isActive ? onPress : () => toastText('top_ups__code_inactive')}
      style={[card, styles.tile, { width, height: 0.8 * width }, !isActive && styles.inactive]}
    >
      <Image
        source={{ uri: item.thumb_url }}
        resizeMode="contain"
        style={{ flex: 1, backgroundColor: immutable.white }}
      />
      <Text
        aria-disabled={!isActive}
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[styles.value, { color: irregular.primaryToWhiteColor }]}
      >
        {item.value_formatted}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: 10, paddingBottom: HELP_ROOM },
  pair: { justifyContent: 'space-around' },
  tile: { marginVertical: 10, padding: 1, overflow: 'hidden' },
  inactive: { opacity: 0.2 },
  value: { ...font(22), textAlign: 'center' },
});
