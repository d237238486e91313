import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** What a user should know before reading the consents. */
export const Notice = ({ size, children }: { size: number; children: string }) => {
  const { amount } = usePalette();
  return (
    <Text style={[font(size, 'semiBold'), { textAlign: 'center', paddingBottom: 6, color: amount.out }]}>
      {children}
    </Text>
  );
};
