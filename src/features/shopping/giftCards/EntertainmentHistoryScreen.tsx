/*
 * Lists the gift cards that the user has bought, page by page, and opens the detail screen of the
 * one pressed. The row is drawn from the nested `card_service`, but navigation uses the outer
 * `id`, which names the purchase: two purchases of the same card are two rows.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { useCard } from '#/ui/cards/useCard';
import { HELP_ROOM } from '#/ui/insets';
import { Press } from '#/ui/Press';
import { RefreshList } from '#/ui/RefreshList';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { type BoughtCard, useBoughtCards } from './requests';

export function EntertainmentHistoryScreen() {
  const t = useText();
  const { navigate } = useNavigation();
  const list = useBoughtCards();
  return (
    <RefreshList
      list={list}
      rowKey={({ id }) => id}
      renderRow={({ id, card_service: card }) => (
        <GiftCardHistoryRow
          card={card}
          onPress={() => navigate('EntertainmentHistoryDetail', { couponId: id, screenTitle: card.name })}
        />
      )}
      emptyText={t('no_history')}
      initialNumToRender={6}
      contentContainerStyle={styles.list}
    />
  );
}

/**
 * The fallbacks step in for null or undefined, not for an empty string. A purchase whose card was
 * deleted arrives with a name alone, so its row shows "0.00 PLN" and "01.01.2000" as placeholders
 * and not as facts about the purchase.
 */
function GiftCardHistoryRow({ card, onPress }: { card: BoughtCard['card_service']; onPress: () => void }) {
  const t = useText();
  const { neutral, amount } = usePalette();
  const look = useCard();
  return (
    <Press onPress={onPress} style={[look, styles.row]}>
      <Image source={{ uri: card.thumb_url }} style={styles.picture} />
      <Text numberOfLines={1} style={[font(14), { flex: 1, color: neutral.darkGray }]}>
        {card.name ?? t('the_amount_of_the_operation')}
      </Text>
      <View style={styles.facts}>
        <Text numberOfLines={1} style={[font(15, 'semiBold'), { color: amount.out }]}>
          {card.value_formatted ?? '0.00 PLN'}
        </Text>
        <Text numberOfLines={1} style={[font(12), { color: neutral.infoGray }]}>
          {card.created_at ?? '01.01.2000'}
        </Text>
      </View>
    </Press>
  );
}

/**
 * `flex: 1` on the name and none on the facts lets a long name be cut before the amount.
 */
const styles = StyleSheet.create({
  list: { paddingTop: 10, paddingBottom: HELP_ROOM },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 15, marginVertical: 7.5 },
  picture: { width: 50, height: 40, borderRadius: 2 },
  facts: { alignItems: 'flex-end' },
});
