/*
 * Draws a controlled on/off row in which the row itself is pressed and announced, while the switch
 * inside only shows the state. Nothing is stored here, so the row changes only once the parent
 * passes a new `value`.
 */
import { StyleSheet, Switch, View } from 'react-native';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** Browsers would draw it teal while it is on. */
const THUMB = { thumbColor: '#fff', activeThumbColor: '#fff' };

/** A setting that is on or off; the whole row switches it. */
export function SwitchRow({
  label,
  value = false,
  onValueChange,
}: {
  label?: string;
  value?: boolean;
  /**
   * Receives the wanted state: with `value` false, a press calls it with true.
   */
  onValueChange?: (value: boolean) => void;
}) {
  const { neutral, primary } = usePalette();
  // The inner switch is hidden, inert and without pointer events; otherwise it would be a second
  // control for the same setting.
  return (
    <Press
      role="switch"
      aria-label={label}
      aria-checked={value}
      onPress={() => onValueChange?.(!value)}
      style={styles.row}
    >
      <Text style={[font(14), { flex: 1, color: neutral.darkGray }]}>{label}</Text>
      <View aria-hidden pointerEvents="none" {...({ inert: true } as object)}>
        <Switch value={value} trackColor={{ true: primary.main, false: '#8A8A8A' }} {...THUMB} />
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    width: '100%',
    minHeight: 44,
    marginVertical: 3,
    paddingHorizontal: 15,
  },
});
