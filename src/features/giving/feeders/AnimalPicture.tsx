/*
 * Draws an animal's icon on a round plate whose full width is `size`: at 100 the icon takes 64 and
 * the padding 18 on either side, which makes 100 again.
 */
import { View } from 'react-native';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { usePalette } from '#/ui/theme';
import type { Animal } from './requests';

export function AnimalPicture({ name, size }: { name: Animal | 'animals'; size: number }) {
  const { primary, immutable } = usePalette();
  return (
    <View
      style={{
        alignSelf: 'center',
        padding: size * 0.18,
        borderRadius: size / 2,
        backgroundColor: primary.main,
      }}
    >
      <SvgIcon name={name} size={size * 0.64} color={immutable.darkGray} />
    </View>
  );
}
