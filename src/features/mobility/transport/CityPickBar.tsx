import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, View } from 'react-native';
import { useText } from '#/i18n';
import { nativeDriver, useReducedMotion } from '#/ui/motion';
import { Press } from '#/ui/Press';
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

function PickedCity({ city }: { city: string }) {
  const { color } = useLinkText();
  const isStill = useReducedMotion();
  const [beat] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isStill) return;
    const pulse = Animated.loop(
      Animated.timing(beat, {
        toValue: 1,
        duration: 1000,
        easing: Easing.out(Easing.ease),
        useNativeDriver: nativeDriver,
      }),
      // A browser would run a script for every frame as long as the page is open.
      { iterations: nativeDriver ? -1 : 2 },
    );
    pulse.start();
    return () => pulse.stop();
  }, [beat, isStill]);
  const scale = beat.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 1.05, 1] });
  return (
    <View style={styles.row}>
      <Animated.Text style={[font(16, 'semiBold'), { color, transform: [{ scale }] }]}>{city}</Animated.Text>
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
