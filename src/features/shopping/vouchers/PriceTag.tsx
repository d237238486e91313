/*
 * Draws a price as a coloured label, either the current one or the old one struck through. Both
 * take `size` for the font and hand the remaining props to `textOf`, so the two always write an
 * amount in the same way.
 */
import { StyleSheet } from 'react-native';
import { useText } from '#/i18n';
import { Text } from '#/ui/Text';
import { EDGE, font, usePalette } from '#/ui/theme';
import type { Amount } from './requests';

/** "49" for "49.00"; "49.50" stays. */
export const bareAmount = (price: Amount | null | undefined): string =>
  String(price ?? '').replace('.00', '');

interface TagProps {
  price: Amount | null | undefined;
  currency?: string;
  size?: number;
}

/**
 * Empty parts go together with their space: "49.00" and "PLN" give "49 PLN", and without a
 * currency just "49". A price of 0 stays, as it is text by then.
 */
const textOf = ({ price, currency }: TagProps) => [bareAmount(price), currency].filter(Boolean).join(' ');

export function PriceTag({ size = 18, ...tag }: TagProps) {
  const { primary, immutable } = usePalette();
  return (
    <Text
      style={[
        font(size, 'semiBold'),
        styles.tag,
        { color: immutable.darkGray, backgroundColor: primary.main },
      ]}
    >
      {textOf(tag)}
    </Text>
  );
}

export function OldPriceTag({ size = 18, ...tag }: TagProps) {
  const t = useText();
  const { neutral } = usePalette();
  return (
    <Text
      // Nobody hears that it is struck through.
      accessibilityLabel={`${t('old_price')}: ${textOf(tag)}`}
      style={[
        font(size),
        styles.tag,
        styles.old,
        { color: neutral.darkGray, backgroundColor: neutral.light },
      ]}
    >
      {textOf(tag)}
    </Text>
  );
}

/**
 * On iOS a text's background keeps to the round corners only with `overflow: 'hidden'`.
 */
const styles = StyleSheet.create({
  tag: {
    borderRadius: 10,
    overflow: 'hidden',
    paddingVertical: 6,
    paddingHorizontal: 14,
    textAlign: 'center',
  },
  old: { textDecorationLine: 'line-through', boxShadow: EDGE },
});
