/*
 * Loads one order and shows its news, its products with their keys, a summary and, if payment is
 * still due, a button to pay. While the order is being processed it is loaded again at intervals,
 * so the page follows the shop's progress without the user's help. What may be shown is decided in
 * one place, standingOf, and the parts below only obey its answers.
 */
import { useCallback } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { copyText } from '#/app/services/clipboard';
import { clock } from '#/app/services/clock';
import { sumText } from '#/app/services/money';
import { useFocus, useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { ImageHeader } from '#/ui/cards/ImageHeader';
import { InfoSumUp } from '#/ui/cards/InfoSumUp';
import { useCard } from '#/ui/cards/useCard';
import { HELP_ROOM } from '#/ui/insets';
import { LiveText } from '#/ui/LiveText';
import { Loaded } from '#/ui/Loaded';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { localTime } from '../localTime';
import { fetchOrder, type Id, type OrderedProduct, type WholeOrder } from '../requests';
import { ORDER_STATUSES } from '../tables';
import { followOrder } from './followOrder';
import { standingOf } from './status';

/**
 * Milliseconds between two loads of an order in processing. Once a load brings another status, the
 * focus effect runs again for it and starts no new timer.
 */
const ASKING_PAUSE = 3_000;

/** An order with its status and, once it is paid, its keys. */
export default function GamesAndSoftwareHistoryDetailScreen({
  orderId,
  justBought = false,
}: {
  orderId: Id;
  justBought?: boolean;
  screenTitle?: string;
}) {
  // The function changes only with the order, so a mere render of this screen hands Loaded the
  // same one.
  const load = useCallback(() => fetchOrder(orderId), [orderId]);
  return <Loaded load={load}>{(order, reload) => <Order {...{ order, reload, justBought }} />}</Loaded>;
}

function Order({
  order,
  reload,
  justBought,
}: {
  order: WholeOrder;
  reload: () => void;
  justBought: boolean;
}) {
  const t = useText();
  const navigation = useNavigation();
  const { neutral, amount } = usePalette();
  const { order_id: orderId, payment_link, status } = order;
  // The shop works on it meanwhile.
  useFocus(
    () => (status === ORDER_STATUSES.PROCESSING ? clock.every(ASKING_PAUSE, reload) : undefined),
    [status],
  );
  // The standing depends on the status, on is_paid and on whether the user has just bought. A
  // completed order that was just bought, for example, gives the news of success and hasKeys,
  // while an unpaid one in processing gives the label for waiting and no news.
  const { label, news, isUnpaid, hasKeys } = standingOf(order, justBought);
  // A status not named here, such as a canceled or refunded one, takes amount.out in the summary.
  const colors: Record<string, string> = {
    [ORDER_STATUSES.PROCESSING]: amount.request,
    [ORDER_STATUSES.COMPLETED]: amount.in,
  };
  // The products are keyed by position, which suffices because Goods keeps no state of its own. A
  // status without a label is shown as the shop sent it. The button needs both an unpaid order and
  // a payment link, since followOrder is given that link.
  return (
    <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
      {news && (
        <LiveText
          role="alert"
          style={[styles.news, { color: neutral.darkGray, backgroundColor: neutral.light }]}
        >
          {t(news)}
        </LiveText>
      )}
      {order.products.map((product, at) => (
        <Goods key={at} product={product} hasKeys={hasKeys} />
      ))}
      <InfoSumUp
        wrapperStyle={styles.facts}
        sumUpData={[
          {
            label: t('status'),
            description: label ? t(label) : status,
            statusColor: colors[status] ?? amount.out,
          },
          { label: t('order_number'), description: String(orderId ?? '') },
          { label: t('date'), description: localTime(order.created_at, 'YYYY-MM-DD HH:mm') },
          { label: t('price'), description: sumText(order.our_price) },
        ]}
      />
      {isUnpaid && payment_link ? (
        <View style={styles.block}>
          <ButtonNext
            inverted
            label={t('pay_with_paypal')}
            onPress={() => followOrder(navigation, { orderId, payment_link })}
          />
        </View>
      ) : null}
    </ScrollView>
  );
}

/**
 * Both the keys and the activation details wait for hasKeys, even if the order already carries
 * them. A product without a list of keys simply shows none. Each key also serves as the React key
 * of its row, so the keys of one product have to differ.
 */
function Goods({ product, hasKeys }: { product: OrderedProduct; hasKeys: boolean }) {
  const t = useText();
  const { neutral } = usePalette();
  const card = useCard();
  const ink = { color: neutral.darkGray };
  return (
    <View style={styles.block}>
      <ImageHeader
        imageUrl={product.cover_image ?? undefined}
        imageStyles={styles.cover}
        label={product.name}
        descriptionData={product.platform ? [product.platform] : []}
      />
      {hasKeys &&
        product.keys?.map((key) => (
          <Press
            key={key}
            aria-label={`${t('code')}: ${key}`}
            onPress={() => copyText(key, t('copied'))}
            style={[card, styles.key]}
          >
            <View style={styles.fill}>
              <Text style={[font(12), { color: neutral.infoGray }]}>{t('code')}</Text>
              <Text style={[font(18, 'semiBold'), ink]}>{key}</Text>
            </View>
            <SvgIcon name="copy" size={24} color={neutral.darkGray} />
          </Press>
        ))}
      {hasKeys && product.activation_details ? (
        <View>
          <Text role="heading" aria-level={3} style={[font(15, 'semiBold'), ink]}>
            {t('games_and_software__activation_details')}
          </Text>
          <Text style={[font(14), ink]}>{product.activation_details}</Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * The news has side margins where block has side padding: its coloured background would otherwise
 * run to the edges of the page.
 */
const styles = StyleSheet.create({
  page: { paddingTop: 10, paddingBottom: HELP_ROOM },
  fill: { flex: 1 },
  block: { paddingHorizontal: 20, gap: 12 },
  news: { ...font(14, 'medium'), marginHorizontal: 20, padding: 12, borderRadius: 6, textAlign: 'center' },
  cover: { width: 90, paddingHorizontal: 0, backgroundColor: 'transparent' },
  key: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 14 },
  facts: { paddingHorizontal: 0 },
});
