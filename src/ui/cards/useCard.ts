import type { ViewStyle } from 'react-native';
import { GlobalStyles } from '#/ui/GlobalStyles';
import { EDGE, usePalette } from '#/ui/theme';

/** The look of a card on the page. */
export function useCard(): ViewStyle {
  const { neutral } = usePalette();
  return {
    ...GlobalStyles.defaultBorder,
    borderColor: neutral.borderGray,
    backgroundColor: neutral.white,
    boxShadow: EDGE,
  };
}
