import { useScreenProps } from '#/app/services/screenProps';
import { usePalette } from '#/ui/theme';

/** The colours of the rings that stand for money, from the accent colour to a dark one that shows on the page. */
export function useGradient(): [from: string, to: string] {
  const { primary, irregular } = usePalette();
  const isDark = useScreenProps((props) => props.theme === 'dark');
  return [primary.main, isDark ? primary.additionalBlue : irregular.linearDarkColor];
}
