/*
 * Asks for an optional message before a voucher is given away. The text and the visibility both
 * belong to the caller: each keystroke goes up through `setMessage`, and closing goes up through
 * `setShowModal`. Sending registers `onSend` and then closes, while cancelling only closes;
 * neither clears the text.
 */
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { Floating } from '#/ui/layer/Floating';
import { useChosen } from '#/ui/layer/useChosen';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** A few words that go with a gift. They belong to the owner, so they are still there when it is opened again. */
export function VoucherMessageModal({
  showModal,
  setShowModal,
  message,
  setMessage,
  onSend,
}: {
  showModal: boolean;
  /**
   * Takes nothing but `false`: the modal can close itself, but opening it is left to the owner.
   */
  setShowModal: (isShown: false) => void;
  message: string;
  setMessage: (message: string) => void;
  /** Runs once it has gone. */
  onSend: () => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  // The two belong together: what `choose` is given waits until `Floating` reports through
  // `onHidden` that the modal has gone. Without that handler on `Floating` the choice would never
  // run.
  const { choose, onHidden } = useChosen(showModal);
  const close = () => setShowModal(false);
  return (
    <Floating
      isVisible={showModal}
      onRequestClose={close}
      onHidden={onHidden}
      label={t('type_message')}
      place="fill"
    >
      <View style={styles.layer}>
        {/* A press beside the card puts the keyboard away, and nothing else. */}
        <Pressable aria-hidden tabIndex={-1} onPress={Keyboard.dismiss} style={StyleSheet.absoluteFill} />
        <View style={[styles.card, { backgroundColor: neutral.white }]}>
          <Text role="heading" style={[font(20, 'semiBold'), styles.text, { color: neutral.darkGray }]}>
            {t('type_message')}
          </Text>
          <Text style={[font(15), styles.text, { color: neutral.infoGray }]}>
            {t('type_message_or_leave_empty')}
          </Text>
          <FormTextInput
            multiline
            aria-label={t('type_message')}
            placeholder={t('type_message')}
            value={message}
            onChangeText={setMessage}
          />
          <PrimaryButton
            inverted
            label={t('send_to')}
            onPress={() => {
              // `onSend` is passed on, not called, so whatever it opens doesn't meet this modal
              // still on the screen. An empty message is accepted too.
              choose(onSend);
              close();
            }}
          />
          <PrimaryButton label={t('cancel')} onPress={close} />
        </View>
      </View>
    </Floating>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: { width: '90%', gap: 10, padding: 25, borderRadius: 45 },
  text: { textAlign: 'center' },
});
