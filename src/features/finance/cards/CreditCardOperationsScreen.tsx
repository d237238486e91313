/*
 * Lists the transactions of one card and opens the tapped one. `useTransactions` supplies the
 * pages, `RefreshList` lays them out, and each row becomes a tile with a picture, a title, an
 * amount and a time. A tile passes on just the id, and the details screen loads the rest itself.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { sumText } from '#/app/services/money';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { useCard } from '#/ui/cards/useCard';
import { HELP_ROOM } from '#/ui/insets';
import { Press } from '#/ui/Press';
import { RefreshList } from '#/ui/RefreshList';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { CardId } from './card';
import { type CardTransaction, transactionKey, useTransactions } from './requests';

/**
 * An amount with one of these statuses is struck through. The comparison is exact, so 'Rejected'
 * with a capital would not match.
 */
const FAILED = ['error', 'rejected', 'canceled'];

/**
 * Kept outside the component so that the list gets the same function on every render.
 */
const renderRow = (transaction: CardTransaction) => <CardTransactionTile transaction={transaction} />;

/** The transactions of one card, page by page. */
export default function CreditCardOperationsScreen({ cardId }: { cardId: CardId }) {
  const t = useText();
  const list = useTransactions(cardId);
  return (
    <RefreshList
      list={list}
      rowKey={transactionKey}
      renderRow={renderRow}
      initialNumToRender={8}
      emptyText={t('no_transaction')}
      contentContainerStyle={styles.list}
    />
  );
}

/**
 * The amount takes the incoming colour when `type` contains 'incoming' anywhere in it; everything
 * else, a missing type included, takes the outgoing one. The status has no say in the colour.
 */
function CardTransactionTile({ transaction }: { transaction: CardTransaction }) {
  const t = useText();
  const { neutral, amount } = usePalette();
  const card = useCard();
  const { id, title, type, status, amount_operation, currency, transaction_created_at } = transaction;
  // The first blank divides date from time: 'A B C' gives 'A' and 'B C'. A missing value becomes
  // an empty string, which leaves both lines blank instead of throwing.
  const [date, ...time] = (transaction_created_at ?? '').split(' ');
  const soft = [font(12), { color: neutral.infoGray }];
  return (
    <Press onPress={() => navigate('CreditCardOperationsDetails', { id })} style={[card, styles.tile]}>
      <View aria-hidden style={styles.edge}>
        <Text style={[card, font(10), styles.pill, { color: neutral.infoGray }]}>{t('operation')}</Text>
      </View>
      <MerchantPicture uri={transaction.merchant_icon_url} />
      <View style={styles.middle}>
        <Text numberOfLines={1} style={[font(13), { color: neutral.darkGray }]}>
          {title || t('the_amount_of_the_operation')}
        </Text>
        <Text
          numberOfLines={1}
          style={[
            font(16, 'semiBold'),
            { color: type?.includes('incoming') ? amount.in : amount.out },
            FAILED.includes(status) && styles.failed,
          ]}
        >
          {sumText(amount_operation, currency)}
        </Text>
      </View>
      <View style={styles.end}>
        <Text style={soft}>{date}</Text>
        <Text style={soft}>{time.join(' ')}</Text>
      </View>
    </Press>
  );
}

function MerchantPicture({ uri }: { uri?: string | null }) {
  const { primary } = usePalette();
  // After a failed load the icon stays for as long as this tile is mounted, so a bad address isn't
  // tried again on each render.
  const [isBroken, setIsBroken] = useState(false);
  // An empty address counts as none. The icon has the picture's 40 by 40 size, so the texts beside
  // it don't shift when one replaces the other.
  if (!uri || isBroken) return <SvgIcon name="cardTransfer" size={40} color={primary.main} />;
  return <Image aria-hidden source={{ uri }} onError={() => setIsBroken(true)} style={styles.picture} />;
}

/**
 * The label sits 9 above the tile's top edge and so lies across the border. The tile's wider top
 * padding, 16 against 12, keeps the content clear of it.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: 20, paddingTop: 10, paddingBottom: HELP_ROOM },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginVertical: 8,
    padding: 12,
    paddingTop: 16,
  },
  edge: { position: 'absolute', top: -9, start: 0, end: 0, alignItems: 'center' },
  pill: { paddingHorizontal: 12, paddingVertical: 1, borderRadius: 9 },
  picture: { width: 40, height: 40, borderRadius: 20 },
  middle: { flex: 1 },
  failed: { textDecorationLine: 'line-through' },
  end: { alignItems: 'flex-end' },
});
