import { StyleSheet } from 'react-native';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** What a screen of an application has to say, in one or two sentences. */
export function Message({ children }: { children: string }) {
  const { neutral } = usePalette();
  return (
    <Text role="heading" aria-level={2} style={[styles.message, { color: neutral.black }]}>
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  message: { ...font(17, 'medium'), marginVertical: 10, textAlign: 'center' },
});
