/*
 * Draws one offer as a card to press, with a heart for the favourites. The prices take two steps:
 * atLowestPrice puts those of the cheapest active variant into the offer, then shownPrices decides
 * by the present time which of them appear. The heart is a sibling of the pressable part, laid
 * over the picture's lower edge, so it has a press of its own.
 */
import { Image, StyleSheet, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { session } from '#/app/services/session';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { useCard } from '#/ui/cards/useCard';
import { plainText } from '#/ui/html/readHtml';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { FavoriteButton, HEART_SIZE } from '../FavoriteButton';
import { bareAmount, OldPriceTag, PriceTag } from '../PriceTag';
import type { ListedOffer } from '../requests';
import { atLowestPrice, shownPrices } from './offerPrices';

/**
 * Sets both the picture's height and the heart's place. The heart begins at 160 less half its
 * size, which centres it on the picture's lower edge.
 */
const PICTURE = 160;

export function VoucherOfferCard({
  data,
  handlePress,
  horizontal,
}: {
  data: ListedOffer;
  /**
   * Gets the offer as the card shows it, perhaps with a variant's prices in place of its own; the
   * uuid is still that of the offer.
   */
  handlePress: (offer: ListedOffer) => void;
  /** It stands in a row, where the next one looks in from the side. */
  horizontal?: boolean;
}) {
  const t = useText();
  const card = useCard();
  const { neutral, other, primary, amount } = usePalette();
  const { width } = useFrameSize();
  // With active variants at 100 and 25, the fields below carry the prices of the one at 25, while
  // title, texts and variants stay the offer's own.
  const offer = atLowestPrice(data);
  // A discount that has ended, or one equal to the price, leaves before and lowest undefined, and
  // their texts are not drawn.
  const { price, currency, before, lowest } = shownPrices(offer, clock.now());
  // Nationwide wins over any address. Otherwise the first address gives the city, and with no
  // address the whole line is left out.
  const place = offer.is_nationwide ? t('whole_poland') : offer.addresses?.[0]?.city;
  const small = [font(12), { color: neutral.infoGray }];
  return (
    <View style={horizontal ? { width: width * 0.8 } : styles.inColumn}>
      <Press
        onPress={() => handlePress(offer)}
        style={[
          card,
          styles.card,
          Boolean(offer.highlighted) && { borderColor: other.talvekYellow, borderWidth: 2 },
        ]}
      >
        <View style={[styles.picture, { backgroundColor: neutral.light }]}>
          {offer.image ? <Image aria-hidden source={{ uri: offer.image }} style={styles.picture} /> : null}
        </View>
        <View style={styles.texts}>
          <Text
            numberOfLines={2}
            style={[font(17, 'semiBold'), { color: offer.highlighted ? amount.request : primary.secondary }]}
          >
            {offer.title}
          </Text>
          <Text numberOfLines={3} style={[font(13), styles.description, { color: neutral.darkGray }]}>
            {offer.heading || plainText(offer.description)}
          </Text>
          {offer.variants?.length ? <Text style={small}>{t('price_from')}</Text> : null}
          <View style={styles.prices}>
            {before ? <OldPriceTag price={before} size={15} /> : null}
            <PriceTag price={price} currency={currency} size={15} />
          </View>
          {place ? (
            <View style={styles.place}>
              <SvgIcon name="pin" size={14} />
              <Text style={small}>{place}</Text>
            </View>
          ) : null}
          {lowest ? (
            <Text style={[small, styles.lowest]}>{`${t('lowest_price_30_days')} ${bareAmount(lowest)}`}</Text>
          ) : null}
        </View>
      </Press>
      <FavoriteButton
        offer={offer}
        isMarked={Boolean(offer.favorites_users?.includes(session.getUuid()))}
        style={styles.heart}
      />
    </View>
  );
}

/**
 * The texts begin half a heart plus 8 below the picture, which keeps the title clear of the heart.
 * The automatic margin under the description pushes the prices to the bottom when a card is taller
 * than its texts.
 */
const styles = StyleSheet.create({
  inColumn: { margin: 10 },
  card: { flexGrow: 1, borderRadius: 12, overflow: 'hidden' },
  picture: { width: '100%', height: PICTURE },
  heart: { position: 'absolute', top: PICTURE - HEART_SIZE / 2, start: 15 },
  texts: { flexGrow: 1, gap: 6, padding: 15, paddingTop: HEART_SIZE / 2 + 8 },
  description: { marginBottom: 'auto' },
  prices: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  place: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  lowest: { fontSize: 11, textAlign: 'center' },
});
