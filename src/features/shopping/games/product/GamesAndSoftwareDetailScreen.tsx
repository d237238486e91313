/*
 * Loads one product and draws its page, with the pay button in a foot below the scrolled part.
 * What `fetchProduct` answers is first sorted into a product, a product not on offer and no
 * answer, and `Loaded` passes the first two on to be drawn. The price history is fetched beside
 * the product, so the page doesn't wait for it.
 */
import { useCallback } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { sumText } from '#/app/services/money';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { ImageHeader } from '#/ui/cards/ImageHeader';
import { InfoSumUp } from '#/ui/cards/InfoSumUp';
import { FIXED_FOOT } from '#/ui/insets';
import { Loaded } from '#/ui/Loaded';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { GameTagBadge } from '../GameTagBadge';
import { fetchProduct, type GamePricePoint, type GameProduct, type Id } from '../requests';
import { AlertButton } from './AlertButton';
import { coverOf, factsOf } from './facts';
import { ProductLinkButtons, Videos } from './links';
import { PayButton } from './PayButton';
import { PriceChart, usePrices } from './PriceChart';
import { Screenshots } from './Screenshots';

export default function GamesAndSoftwareDetailScreen({ productId }: { productId: Id; screenTitle?: string }) {
  // Kept while `productId` is the same: the prices arriving draw the screen again, and `Loaded`
  // should then still get the same function.
  const load = useCallback(async () => {
    // A product passes as it is. `null`, not on offer, becomes `false` and leads to `Unavailable`;
    // `undefined`, no answer, stays `undefined`, so `Loaded` can tell the two apart.
    const product = await fetchProduct(productId);
    // That the shop doesn't offer it is an answer, and no failure.
    return product !== null && product;
  }, [productId]);
  // Asked here and not in `Product`, so the request starts with the screen instead of after the
  // product. Until it is answered the list is empty and `PriceChart` draws nothing.
  const prices = usePrices(productId);
  return (
    <Loaded load={load}>
      {(product) =>
        product ? <Product productId={productId} product={product} prices={prices} /> : <Unavailable />
      }
    </Loaded>
  );
}

function Product({
  productId,
  product,
  prices,
}: {
  productId: Id;
  product: GameProduct;
  prices: GamePricePoint[];
}) {
  const t = useText();
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.top}>
          <ImageHeader
            imageUrl={coverOf(product)}
            imageStyles={styles.cover}
            label={product.name}
            descriptionData={[sumText(product.ourPrice, product.ourPriceCurrency)]}
            descriptionFontSize={18}
          />
          <Screenshots product={product} />
          <View style={styles.row}>
            {product.genres?.map((genre) => (
              <GameTagBadge key={genre} name={genre} />
            ))}
          </View>
          <View style={styles.row}>
            <ProductLinkButtons product={product} />
            <AlertButton productId={productId} product={product} />
          </View>
          <Videos product={product} />
        </View>
        <InfoSumUp infoData={factsOf(product, t)} />
        <PriceChart points={prices} />
      </ScrollView>
      <View style={FIXED_FOOT}>
        <PayButton product={product} />
      </View>
    </>
  );
}

/**
 * Offers no second try, since the shop has given its answer; the button leads back to the first
 * screen of the stack.
 */
function Unavailable() {
  const t = useText();
  const { neutral } = usePalette();
  const { popToTop } = useNavigation();
  return (
    <View style={styles.unavailable}>
      <Text style={[font(16), { textAlign: 'center', color: neutral.darkGray }]}>
        {t('product_temporary_unavailable')}
      </Text>
      <ButtonNext inverted label={t('go_back_home')} onPress={() => popToTop()} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 20 },
  top: { paddingHorizontal: 20, gap: 8 },
  cover: { width: '60%', height: 180, paddingHorizontal: 0, backgroundColor: 'transparent' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  unavailable: { flex: 1, justifyContent: 'center', gap: 10, padding: 30 },
});
