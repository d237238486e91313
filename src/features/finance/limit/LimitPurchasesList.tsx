/*
 * Lists purchases in one card, where a press on a row unfolds a button that leads to the details.
 * The list owns the only state, the id of the open row; rows just receive isActive and report
 * presses. The whole purchase travels to LimitsLoanDetails as the `item` parameter.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { AnimationLayout } from '#/ui/AnimationLayout';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { useCard } from '#/ui/cards/useCard';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import { Arrow } from './Arrow';
import type { LimitPurchase } from './requests';

/** What was bought on the limit; one row is unfolded at a time. */
export function LimitPurchasesList({ data }: { data: LimitPurchase[] }) {
  const t = useText();
  // One id rather than a flag per row: opening another row closes the former one, and undefined
  // means all are folded. Ids must be unique, as they also serve as the keys.
  const [openId, setOpenId] = useState<LimitPurchase['id']>();
  return (
    <View style={styles.block}>
      <SectionLabel label={`${t('purchases_history')}:`} />
      <View style={useCard()}>
        {data.map((purchase, index) => (
          <View key={purchase.id} style={[styles.purchase, index > 0 && styles.ruled]}>
            <LimitPurchaseRow
              purchase={purchase}
              isActive={purchase.id === openId}
              onExpandClick={() => {
                // Comes before the state change, because it is the layout caused by that change
                // that should be animated.
                AnimationLayout.easeInEaseOut();
                // A second press on the open row folds it again.
                setOpenId(purchase.id === openId ? undefined : purchase.id);
              }}
            />
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The details button stands beside the pressable row, not inside it, so pressing it doesn't fold
 * the row.
 */
function LimitPurchaseRow({
  purchase,
  isActive,
  onExpandClick,
}: {
  purchase: LimitPurchase;
  isActive: boolean;
  onExpandClick: () => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  // Undefined without order details and '' for an empty list. Both end as null in the ternary
  // below, since a bare string can't stand directly in a View.
  const products = purchase.order_details?.map(({ title }) => title).join(', ');
  const main = [font(14, 'medium'), { color: neutral.darkGray }];
  // Used for the products and for the date, of which only the first ten characters are shown.
  const soft = [font(12), { color: neutral.infoGray }];
  return (
    <>
      <Press aria-expanded={isActive} onPress={onExpandClick} style={styles.row}>
        <View style={styles.shop}>
          <Text numberOfLines={1} style={main}>
            {purchase.shop_name}
          </Text>
          {products ? <Text style={soft}>{products}</Text> : null}
        </View>
        <View style={styles.end}>
          <Text style={main}>{purchase.value_formated}</Text>
          <Text style={soft}>{purchase.date_add?.slice(0, 10)}</Text>
        </View>
        <Arrow isOpen={isActive} color={neutral.infoGray} />
      </Press>
      {isActive && (
        <ButtonNext
          inverted
          label={t('details')}
          onPress={() => navigate('LimitsLoanDetails', { item: purchase })}
          textStyle={styles.detailsText}
          style={styles.details}
        />
      )}
    </>
  );
}

/**
 * `shop` takes the width left over by the sum and the arrow, so a long shop name is cut to one
 * line instead of pushing them out.
 */
const styles = StyleSheet.create({
  block: { marginTop: 10 },
  purchase: { marginHorizontal: 12 },
  ruled: { borderTopWidth: 1, borderColor: EDGE_COLOR },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 60, paddingVertical: 8 },
  shop: { flex: 1 },
  end: { alignItems: 'flex-end' },
  details: { width: '60%', height: 44, alignSelf: 'center', marginTop: 0 },
  detailsText: { fontSize: 15 },
});
