import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** A setting that opens a choice; what is chosen stands at its end, in line with the switches. */
export function SettingRow({
  label,
  chosen,
  onPress,
  children,
}: {
  label: string;
  /** In words, for screen readers. */
  chosen?: string;
  onPress: () => void;
  children: ReactNode;
}) {
  const { neutral } = usePalette();
  return (
    <Press aria-label={chosen ? `${label}: ${chosen}` : label} onPress={onPress} style={styles.row}>
      <Text style={[font(14), { flex: 1, color: neutral.darkGray }]}>{label}</Text>
      {children}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    marginVertical: 3,
    paddingStart: 15,
    paddingEnd: 20,
  },
});
