/*
 * Draws one row of the city list in one of two forms, decided by comparing the city's text with
 * the picked one. A city that can be chosen is a pressable row with a link-coloured hint, while
 * the chosen one is plain pulsing text that takes no press.
 */
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { usePulse } from '#/ui/buttons/usePulse';
import { Press } from '#/ui/Press';
import { AnimatedText, Text } from '#/ui/Text';
import { font, useLinkText, usePalette } from '#/ui/theme';

/** A city to choose, or the one that is chosen. */
export function CityPickBar({
  city,
  pickedCity,
  onPress,
}: {
  city: string;
  pickedCity?: string;
  onPress: () => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const link = useLinkText();
  if (city === pickedCity) return <PickedCity city={city} />;
  return (
    <Press aria-label={city} onPress={onPress} style={styles.row}>
      <Text style={[font(16), { flexShrink: 1, color: neutral.darkGray }]}>{city}</Text>
      <Text style={[font(12), link]}>{t('more__choose').toLowerCase()}</Text>
    </Press>
  );
}

/**
 * A component of its own, so that the pulse hook runs just for the chosen city and the early
 * return above skips no hook.
 */
function PickedCity({ city }: { city: string }) {
  const { color } = useLinkText();
  const pulse = usePulse(1.05);
  return (
    <View style={styles.row}>
      <AnimatedText style={[font(16, 'semiBold'), { color }, pulse]}>{city}</AnimatedText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 44,
    paddingHorizontal: 4,
  },
});
