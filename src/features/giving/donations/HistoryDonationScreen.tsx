/*
 * Shows the user's donations as numbered cards under a summary of their count and sum. A single
 * list object, blanked while the user types, feeds both the rows and the header, so the two
 * describe the same search. The list's loading and failure flags also decide whether the header
 * may state a count.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { sumText } from '#/app/services/money';
import { useText } from '#/i18n';
import { useCard } from '#/ui/cards/useCard';
import { HELP_ROOM } from '#/ui/insets';
import { useEntrance } from '#/ui/motion';
import { type ListData, RefreshList } from '#/ui/RefreshList';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { givenBy } from './donations';
import { FoundationLogo } from './FoundationLogo';
import { GiftBox } from './GiftBox';
import { type NumberedDonation, useDonations } from './requests';
import { type Searched, unlessTyping } from './search';

export function HistoryDonationScreen({ search, isTyping }: Searched) {
  // The hook is called on every render, and only its result is swapped while typing. Calling it
  // under a condition would break React's rule that hooks run in a fixed order.
  const list = unlessTyping(useDonations({ search }), isTyping);
  return (
    <RefreshList
      list={list}
      header={<Summary {...list} />}
      rowKey={({ ordinal }) => ordinal}
      renderRow={drawDonation}
      tabIndex={0}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
    />
  );
}

/**
 * Count and sum are worked out from the rows handed in, so a search narrows both.
 */
function Summary({ rows, isLoading, isFailed }: ListData<NumberedDonation>) {
  const t = useText();
  const { neutral, irregular } = usePalette();
  // An empty list counts as an answer only when it is neither loading nor failed: then the summary
  // shows 0. With no rows during a load or after a failure the number stays blank, while rows
  // already there are counted even during a reload.
  const isKnown = rows.length > 0 || !(isLoading || isFailed);
  const line = [font(13), { color: neutral.darkGray }];
  const large = [font(22, 'semiBold'), { color: irregular.primaryToWhiteColor }];
  return (
    <View style={styles.summary}>
      <View style={styles.picture}>
        <GiftBox />
      </View>
      <View style={styles.fill}>
        <Text role="heading" aria-level={2} style={large}>
          {t('your_donation')}
        </Text>
        <Text style={line}>
          {t('you_have')} <Text style={large}>{isKnown ? rows.length : ''}</Text> {t('donations')}
        </Text>
        <Text style={line}>
          {t('for_the_sum')} <Text style={large}>{givenBy(rows)}</Text> PLN
        </Text>
      </View>
    </View>
  );
}

/**
 * Kept outside the screen, so the list gets the same function on each render. It returns an
 * element instead of drawing the row itself, because the row uses hooks and needs to be a
 * component of its own.
 */
const drawDonation = (donation: NumberedDonation) => <DonationHistoryRow {...donation} />;

/**
 * A deleted operation is null, so the amount is read with `?.` and may reach sumText as undefined.
 */
function DonationHistoryRow({ ordinal, foundation, user_operation }: NumberedDonation) {
  const { neutral, irregular } = usePalette();
  const card = useCard();
  const entrance = useEntrance({ y: 40 }, 1_000);
  return (
    <Animated.View style={[styles.row, entrance]}>
      <Text style={[font(20), styles.ordinal, { color: neutral.infoGray }]}>{ordinal}</Text>
      <View style={[card, styles.card]}>
        <FoundationLogo logo={foundation.logo} size={56} />
        <Text numberOfLines={4} style={[font(13), styles.fill, { color: neutral.darkGray }]}>
          {foundation.name}
        </Text>
        <Text style={[font(16, 'medium'), { color: irregular.primaryToWhiteColor }]}>
          {sumText(user_operation?.amount_operation)}
        </Text>
      </View>
    </Animated.View>
  );
}

/**
 * The ordinals share a minimum width of a tenth of the row, so the cards start at the same edge
 * whether the number is 1 or 12.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: HELP_ROOM },
  fill: { flex: 1 },
  summary: { flexDirection: 'row', alignItems: 'center', paddingVertical: 15 },
  picture: { width: '40%', alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, marginVertical: 5 },
  ordinal: { minWidth: '10%', textAlign: 'center' },
  card: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 80,
    paddingHorizontal: 10,
  },
});
