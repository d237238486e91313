/*
 * Shows one category as a heading over a strip of its first offers that scrolls sideways. A press
 * on a card opens that offer, while the action beside the heading opens the whole category, taking
 * its id and name along.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { TextAction } from '#/ui/buttons/TextAction';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { Category } from '../requests';
import { openOffer } from '../ways';
import { VoucherOfferCard } from './VoucherOfferCard';

export function VoucherCategoryRow({ categoryData: { id, name, offers } }: { categoryData: Category }) {
  const t = useText();
  const { neutral } = usePalette();
  // The action's spoken label includes the category's name, because the visible words are the same
  // in every row and wouldn't tell them apart.
  return (
    <View style={styles.row}>
      <View style={styles.head}>
        <Text
          role="heading"
          aria-level={2}
          style={[font(18, 'semiBold'), styles.name, { color: neutral.darkGray }]}
        >
          {name}
        </Text>
        <TextAction
          label={t('see_all')}
          aria-label={`${t('see_all')}: ${name}`}
          fontSize={13}
          onPress={() => navigate('VoucherCategory', { id, name })}
        />
      </View>
      <FlatList
        horizontal
        data={offers}
        initialNumToRender={3}
        keyExtractor={({ uuid }) => uuid}
        renderItem={({ item }) => <VoucherOfferCard horizontal data={item} handlePress={openOffer} />}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.cards}
      />
    </View>
  );
}

/**
 * The side padding of the cards belongs to the scrolled content, not to the list around it, so
 * cards can move right up to the screen's edge.
 */
const styles = StyleSheet.create({
  row: { marginBottom: 15 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, paddingHorizontal: 15 },
  name: { flex: 1 },
  cards: { gap: 15, paddingHorizontal: 15 },
});
