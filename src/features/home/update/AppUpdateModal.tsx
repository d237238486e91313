/*
 * Shows a card with a logo, a notice and two buttons, one to put the update off and one to start
 * it. It keeps no state: both buttons and a request to close from Floating go through
 * setIsVisible, and the parent decides. The update itself is left to handleUpdate.
 */
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { Floating } from '#/ui/layer/Floating';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** Asks the user to install the version that the operator wants by now. */
export function AppUpdateModal({
  isVisible,
  setIsVisible = () => {},
  handleUpdate = () => {},
}: {
  isVisible: boolean;
  /**
   * Without it closing has no effect, and the dialog stays for as long as isVisible is true.
   */
  setIsVisible?: (isVisible: boolean) => void;
  handleUpdate?: () => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const close = () => setIsVisible(false);
  return (
    <Floating isVisible={isVisible} onRequestClose={close} label={t('update')}>
      <View style={[styles.card, { backgroundColor: neutral.white }]}>
        <SvgIcon name="zelvoraLogo" size={150} />
        <Text role="heading" style={[font(22, 'semiBold'), styles.text, { color: neutral.darkGray }]}>
          {t('update')}
        </Text>
        <Text style={[font(18), styles.text, { color: neutral.darkGray }]}>
          {t('app_update_available_do_it_now')}
        </Text>
        <View style={styles.buttons}>
          <ButtonNext
            inverted
            label={t('later')}
            onPress={close}
            style={styles.button}
            textStyle={font(15, 'semiBold')}
          />
          <ButtonNext
            inverted
            label={t('update_now')}
            onPress={() => {
              // Closing is asked for first, so it happens even if handleUpdate throws.
              close();
              handleUpdate();
            }}
            style={styles.button}
            textStyle={font(15, 'semiBold')}
          />
        </View>
      </View>
    </Floating>
  );
}

/**
 * Two buttons of 48% leave 4% between them: in a row 300 wide, 144 each with a gap of 12.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 12, padding: 24, borderRadius: 45 },
  text: { textAlign: 'center' },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', width: '100%' },
  button: { width: '48%', height: 45 },
});
