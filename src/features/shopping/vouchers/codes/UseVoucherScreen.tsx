/*
 * Shows a voucher's code as a QR code and as text that can be selected, with a short instruction.
 * The QR code moves once when the screen opens: a single animated value drives both its scale and
 * its turn.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, ScrollView, StyleSheet } from 'react-native';
import { useText } from '#/i18n';
import { QrCode } from '#/ui/codes/QrCode';
import { HELP_ROOM } from '#/ui/insets';
import { moveTo } from '#/ui/motion';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** Shrinks, grows and wiggles, once. */
function useTada() {
  // Made once and kept: a new value on each draw would cut the movement off from the one that is
  // running.
  const [run] = useState(() => new Animated.Value(0));
  // Linear over one second, so the points below are shares of time: 0.2 comes after 200 ms.
  useEffect(() => moveTo(run, 1, 1_000, { easing: Easing.linear }), [run]);
  // Both output lists need seven entries to match these points. At 0.2 the code is at 0.9 and
  // turned by -3 degrees; from 0.35 to 0.8 it stays at 1.1 and swings between 3 and -3. Both end
  // where they began, so it comes to rest upright and in full size.
  const inputRange = [0, 0.2, 0.35, 0.5, 0.65, 0.8, 1];
  const scale = run.interpolate({ inputRange, outputRange: [1, 0.9, 1.1, 1.1, 1.1, 1.1, 1] });
  const rotate = run.interpolate({
    inputRange,
    outputRange: [0, -3, 3, -3, 3, -3, 0].map((turn) => `${turn}deg`),
  });
  return { transform: [{ scale }, { rotate }] };
}

export default function UseVoucherScreen({ code, title }: { code: string; title: string }) {
  const t = useText();
  const { neutral } = usePalette();
  const tada = useTada();
  const note = [font(14), styles.text, styles.apart, { color: neutral.darkGray }];
  return (
    <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
      <Text role="heading" aria-level={2} style={[font(20, 'medium'), styles.text, { color: neutral.black }]}>
        {t('your_voucher')}
      </Text>
      <Text style={[font(16, 'medium'), styles.text, { color: neutral.infoGray }]}>{title}</Text>
      <Animated.View style={[styles.apart, tada]}>
        <QrCode value={code} size={200} />
      </Animated.View>
      <Text selectable style={note}>{`${t('code')}: ${code}`}</Text>
      <Text style={note}>{t('use_voucher_instruction')}</Text>
    </ScrollView>
  );
}

/**
 * `flexGrow` lets a short page fill the screen and be centred, while a long one can still outgrow
 * it and scroll.
 */
const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: '10%',
    paddingBottom: HELP_ROOM,
  },
  text: { textAlign: 'center' },
  apart: { marginTop: 30 },
});
