/*
 * Holds one message and a flag in a store, so that code outside the components can raise the
 * alert. `ValidationAlertPartial` sets both, and a call while the alert is open replaces its text.
 */
import { StyleSheet, View } from 'react-native';
import { create } from 'zustand';
import { onSessionEnd } from '#/app/services/endSession';
import { useText } from '#/i18n';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { Floating } from './Floating';

const useAlert = create<{ message: string; isVisible: boolean }>(() => ({ message: '', isVisible: false }));

/**
 * The message stays in the store; the next call overwrites it.
 */
const close = () => useAlert.setState({ isVisible: false });
// At the end of a session the layer empties its list and asks owners to close through
// `onRequestClose`. This alert passes none, so without this line its flag would stay up.
onSessionEnd(close);

/** Says what is wrong with something that was typed. Only its button closes it. */
export const ValidationAlertPartial = (message: string): void =>
  useAlert.setState({ message, isVisible: true });

/** Where the alert is drawn, above all screens. */
export function ValidationAlert() {
  const t = useText();
  const { neutral } = usePalette();
  const { message, isVisible } = useAlert();
  // With no `onRequestClose`, the back key still counts as used while the alert is on top, but
  // closes nothing.
  return (
    <Floating isVisible={isVisible} label={t('attention')}>
      <View role="alert" style={[styles.card, { backgroundColor: neutral.white }]}>
        <Text role="heading" style={[font(20, 'semiBold'), { color: neutral.darkGray }]}>
          {t('attention')}
        </Text>
        <Text style={[font(16), styles.message, { color: neutral.darkGray }]}>{message}</Text>
        <PrimaryButton inverted label={t('correct')} onPress={close} style={styles.button} />
      </View>
    </Floating>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 12, padding: 24, borderRadius: 16 },
  message: { textAlign: 'center' },
  button: { width: '100%', marginTop: 8 },
});
