/*
 * Lets the user change a number by one between two round buttons, within fixed limits. It keeps no
 * state: each press reports the new count as text, and the display follows when the owner passes
 * that back as `value`.
 */
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { RoundIconButton } from '#/ui/buttons/RoundIconButton';
import { LiveText } from '#/ui/LiveText';
import { EDGE, font, usePalette } from '#/ui/theme';
import { EdgeLabelled } from '../EdgeLabelled';

/**
 * Both limits can be reached: at 1 the minus is disabled, at 5 the plus.
 */
const [FEWEST, MOST] = [1, 5];

/** How many tickets. Its owner keeps the count. */
export function QuantityStepper({
  value = FEWEST,
  onValueChange,
}: {
  value?: number | string;
  onValueChange: (value: string) => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  // Parsed first, because adding to the text would join it: "2" + 1 is "21", while the parsed 2
  // gives 3.
  const count = Number.parseInt(String(value), 10);
  const step = (by: 1 | -1) => (
    <RoundIconButton
      aria-label={`${t('amount_of')} ${by > 0 ? '+1' : '-1'}`}
      iconName={by > 0 ? 'plus' : 'minus'}
      iconColor={neutral.infoGray}
      disabled={by > 0 ? count >= MOST : count <= FEWEST}
      onPress={() => onValueChange(String(count + by))}
      style={styles.button}
    />
  );
  return (
    <View style={styles.row}>
      {step(-1)}
      <EdgeLabelled label={t('amount_of')} style={styles.box}>
        <LiveText style={[styles.count, { color: neutral.darkGray }]}>{String(value)}</LiveText>
      </EdgeLabelled>
      {step(1)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  button: { width: 50, height: 50, marginTop: 8, borderRadius: 25, boxShadow: EDGE },
  box: { flex: 1, minHeight: 56 },
  count: { ...font(25, 'semiBold'), textAlign: 'center' },
});
