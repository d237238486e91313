/*
 * Lays the filters, given as children, on a card between a closing cross and a row of two buttons.
 * It keeps no state: the flag and the chosen filters are the owner's, and the buttons only call
 * back. The cross and the close request of `Floating` take the same way, `close`.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { useInsets } from '#/ui/insets';
import { Floating } from '#/ui/layer/Floating';
import { usePalette } from '#/ui/theme';
import { ModalCloseButton } from './ModalCloseButton';

/** The card with the filters of a list. Its two buttons leave it open: the owner closes it. */
export function FilterModal({
  isVisible = false,
  setIsVisible = () => {},
  children,
  clearLabel,
  filterLabel,
  onClearPress = () => {},
  onFilterPress = () => {},
}: {
  isVisible?: boolean;
  setIsVisible?: (isVisible: boolean) => void;
  children?: ReactNode;
  clearLabel?: string;
  /**
   * Also names the whole card for screen readers. An empty string is kept as given; only a missing
   * label is replaced by the translation.
   */
  filterLabel?: string;
  onClearPress?: () => void;
  /**
   * Runs on the press, with the card still open, so an owner that wants it gone lowers `isVisible`
   * here.
   */
  onFilterPress?: () => void;
}) {
  const t = useText();
  const insets = useInsets();
  const { neutral } = usePalette();
  const close = () => setIsVisible(false);
  return (
    <Floating isVisible={isVisible} onRequestClose={close} label={filterLabel ?? t('filter')}>
      <View
        style={[
          styles.card,
          { backgroundColor: neutral.white, marginTop: insets.top, marginBottom: insets.bottom },
        ]}
      >
        <View style={styles.top}>
          <ModalCloseButton onPress={close} />
        </View>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          {children}
        </ScrollView>
        <View style={styles.buttons}>
          <PrimaryButton
            label={clearLabel ?? t('clear_filters')}
            onPress={onClearPress}
            style={styles.button}
          />
          <PrimaryButton
            inverted
            label={filterLabel ?? t('filter')}
            onPress={onFilterPress}
            style={styles.button}
          />
        </View>
      </View>
    </Floating>
  );
}

/**
 * Two buttons of 48% leave a gap of 4% between them.
 */
const styles = StyleSheet.create({
  card: { flex: 1, borderRadius: 15 },
  top: { padding: 5, alignItems: 'flex-end' },
  content: { flexGrow: 1 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', padding: 10 },
  button: { width: '48%' },
});
