/*
 * Lists the offers of one category under its name.
 */
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import type { Category } from '../requests';
import { OfferList } from './OfferList';

export default function VoucherCategoryScreen({ id, name }: Pick<Category, 'id' | 'name'>) {
  const { neutral } = usePalette();
  // The name comes in with the props, so the heading needs no request of its own.
  const heading = (
    <Text
      role="heading"
      aria-level={2}
      style={[font(20, 'semiBold'), { color: neutral.darkGray, marginHorizontal: 20 }]}
    >
      {name}
    </Text>
  );
  return <OfferList search={{ categoryId: id }} header={heading} />;
}
