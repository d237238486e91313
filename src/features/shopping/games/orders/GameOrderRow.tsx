/*
 * Draws one order of the history as a pressable row: a pulsing dot for the status, the first
 * product's name, the price, and the day and time. The status becomes a colour through DOTS and
 * words through STATUS_TEXTS. A press opens the order's own screen by its id.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { sumText } from '#/app/services/money';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { usePulse } from '#/ui/buttons/usePulse';
import { useCard } from '#/ui/cards/useCard';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { localTime } from '../localTime';
import type { GameOrder } from '../requests';
import { ORDER_STATUSES } from '../tables';
import { STATUS_TEXTS } from './status';

/**
 * A status that is not listed here gets a pink dot, through the fallback where the dot is drawn.
 */
const DOTS: Record<string, 'yellow' | 'green' | undefined> = {
  [ORDER_STATUSES.PROCESSING]: 'yellow',
  [ORDER_STATUSES.COMPLETED]: 'green',
};

export function GameOrderRow({ order }: { order: GameOrder }) {
  const t = useText();
  const { neutral, primary, other } = usePalette();
  const card = useCard();
  const pulse = usePulse(1.25);
  // An order of several products goes by the name of the first. Without any product the name is
  // empty and the row is still drawn.
  const name = order.products?.[0]?.name ?? '';
  const price = sumText(order.our_price);
  // A time that cannot be read gives an empty text, not an error.
  const day = localTime(order.created_at, 'YYYY-MM-DD');
  // On screen the dot's colour alone tells the status, so the label must say it in words. A status
  // without a text of its own is read out as the shop sent it.
  const status = STATUS_TEXTS[order.status];
  const small = [font(12), { color: neutral.infoGray }];
  return (
    <Press
      aria-label={[name, price, status ? t(status) : order.status, day].join(', ')}
      onPress={() => navigate('GamesAndSoftwareHistoryDetail', { orderId: order.order_id })}
      style={[card, styles.card]}
    >
      <Animated.View style={[styles.dot, pulse, { backgroundColor: other[DOTS[order.status] ?? 'pink'] }]} />
      <SvgIcon name="gamesAndSoftware" size={50} color={primary.main} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[font(14, 'semiBold'), { color: neutral.darkGray }]}>
          {name}
        </Text>
        <Text style={[font(14), { color: neutral.darkGray }]}>{price}</Text>
      </View>
      <View style={styles.time}>
        <Text style={small}>{day}</Text>
        <Text style={small}>{localTime(order.created_at, 'HH:mm')}</Text>
      </View>
    </Press>
  );
}

/**
 * The dot is 12 wide and starts 7 before the card, so it straddles the edge with 5 inside. The
 * margin at the start gives it some of that room.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginVertical: 5,
    marginStart: 4,
    padding: 10,
  },
  dot: { position: 'absolute', start: -7, width: 12, height: 12, borderRadius: 6 },
  texts: { flex: 1 },
  time: { alignItems: 'flex-end' },
});
