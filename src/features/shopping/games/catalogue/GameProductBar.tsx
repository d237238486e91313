/*
 * Draws one product as a pressable card: the cover, the name, a line of genres or an alert, a
 * price tag in the bottom corner and the platform on the top edge. The search results and the
 * watch list both draw their rows with it, and the presence of an alert price decides which of the
 * two middle lines appears. Being memoised, a row is not drawn again when its list renders with
 * the same product object and the same alert price. A press records the click and then opens the
 * product's own screen.
 */
import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { isAmount, sumText } from '#/app/services/money';
import { navigate } from '#/app/services/navigation';
import { ACTION_SUB_NAMES, recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { useCard } from '#/ui/cards/useCard';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { GameTagBadge } from '../GameTagBadge';
import type { ListedProduct, Price } from '../requests';

/** Below this width there is room for two genres only. */
const WIDE = 385;

/**
 * The same product_id goes to the recorded action and to the detail screen, where it is called
 * productId. The name travels along as the screen's title.
 */
function openProduct({ product_id, name }: ListedProduct): void {
  recordAction('GAMES_AND_SOFTWARE', ACTION_SUB_NAMES.PRODUCT_CLICK, product_id);
  navigate('GamesAndSoftwareDetail', { productId: product_id, screenTitle: name });
}

/** A product in a list. On the watch list its alert stands in place of its genres. */
export const GameProductBar = memo(function GameProductBar({
  product,
  notificationPrice,
}: {
  product: ListedProduct;
  notificationPrice?: Price;
}) {
  const t = useText();
  const { neutral, primary, immutable } = usePalette();
  const card = useCard();
  // useFrameSize is a hook, so this expression has to run on every render and must not move behind
  // a condition. A frame 384 wide gives two genres, one of 385 gives three, and a product without
  // genres gives an empty list.
  const genres = (product.genres ?? []).slice(0, useFrameSize().width < WIDE ? 2 : 3);
  const { name, cover_image: cover, our_price_currency: currency, biggest_price: biggest } = product;
  // An empty platform also becomes 'Other', which ?? would let through.
  const platform = product.platform || 'Other';
  const price = sumText(product.our_price, currency);
  // This is false when there is no amount to show. The label below then drops it, and the genres
  // are drawn instead of the alert line.
  const alert =
    isAmount(notificationPrice) &&
    `${t('games_and_software__notification_alert')} ${sumText(notificationPrice)}`;
  return (
    <Press
      aria-label={[name, platform, price, alert].filter(Boolean).join(', ')}
      onPress={() => openProduct(product)}
      style={[card, styles.card]}
    >
      <View style={[styles.cover, { backgroundColor: neutral.light }]}>
        {cover ? <Image source={{ uri: cover }} resizeMode="contain" style={styles.picture} /> : null}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[font(14, 'semiBold'), { color: neutral.darkGray }]}>
          {name}
        </Text>
        {alert ? (
          <Text numberOfLines={1} style={[font(12), { color: neutral.darkGray }]}>{`${alert} 🔔`}</Text>
        ) : (
          <View style={styles.genres}>
            {genres.map((genre) => (
              <GameTagBadge key={genre.name} name={genre.name} />
            ))}
          </View>
        )}
      </View>
      <View style={[styles.tag, { backgroundColor: primary.main }]}>
        <Text style={[font(14, 'semiBold'), { color: immutable.darkGray }]}>{price}</Text>
        {isAmount(biggest) && (
          <Text style={[styles.before, { color: immutable.darkGray }]}>{sumText(biggest, currency)}</Text>
        )}
      </View>
      <View style={styles.edge}>
        <Text numberOfLines={1} style={[card, styles.platform, { color: neutral.darkGray }]}>
          {platform}
        </Text>
      </View>
    </Press>
  );
});

/**
 * Two elements are laid over the card, so the flow has to leave them room: the bottom padding of
 * 22 in texts keeps the words above the price tag, and the card's top margin of 12 holds the
 * platform label, which rises 10 above the edge.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 10, minHeight: 110, marginTop: 12, marginBottom: 4, padding: 8 },
  cover: { width: 69, height: 92, borderRadius: 4, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  texts: { flex: 1, justifyContent: 'center', gap: 4, paddingTop: 4, paddingBottom: 22 },
  // A genre that finds no room on the line is left out rather than cut.
  genres: { flexDirection: 'row', flexWrap: 'wrap', gap: 4, maxHeight: 22, overflow: 'hidden' },
  tag: {
    position: 'absolute',
    end: -1,
    bottom: -1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderTopStartRadius: 12,
    borderBottomEndRadius: 6,
  },
  before: { ...font(11), textDecorationLine: 'line-through' },
  edge: { position: 'absolute', top: -10, start: 0, end: 0, alignItems: 'center' },
  platform: { ...font(11), paddingHorizontal: 8, paddingVertical: 1 },
});
