/*
 * Shows one row with the translated words at the start and the price at the end. A price of
 * exactly 0 is written here as "0 PLN"; other values, `null` too, are left to `inCurrency` to put
 * into words.
 */
import { StyleSheet, View } from 'react-native';
import { inCurrency, type Money } from '#/app/services/money';
import { useText } from '#/i18n';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** What there is to pay, under a line. */
export function PriceSumUp({ price }: { price: Money | null }) {
  const t = useText();
  const { neutral } = usePalette();
  const text = [font(16, 'semiBold'), { color: neutral.darkGray }];
  return (
    <View style={[styles.row, { borderColor: neutral.lightGray }]}>
      <Text style={text}>{t('to_pay')}:</Text>
      <Text style={text}>{price === 0 ? '0 PLN' : inCurrency(price)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    width: '100%',
    paddingVertical: 10,
    borderTopWidth: 1,
  },
});
