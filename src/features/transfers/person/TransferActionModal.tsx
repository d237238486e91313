/*
 * Offers the actions for one person in a bottom sheet and hands the chosen one back to the caller.
 * The caller owns the visibility; a press stores the action through `useChosen` and closes the
 * sheet, and the sheet's hide event sets it off.
 */
import { StyleSheet } from 'react-native';
import { capitals, useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { useChosen } from '#/ui/layer/useChosen';
import { BottomSheetModal } from '#/ui/sheets/BottomSheetModal';

/** Send money or, to a user of the app, ask for it. What was chosen follows once the sheet has gone. */
export function TransferActionModal({
  isVisible = false,
  setIsVisible,
  person,
  isWalletUser,
  onSendPress,
  onAskPress,
}: {
  isVisible?: boolean;
  setIsVisible: (isVisible: boolean) => void;
  person?: string;
  isWalletUser?: boolean;
  onSendPress: () => void;
  onAskPress: () => void;
}) {
  const t = useText();
  const { choose, onHidden } = useChosen(isVisible);
  return (
    <BottomSheetModal
      isVisible={isVisible}
      setIsVisible={setIsVisible}
      iconName="transferMoney"
      label={t('transfer')}
      content={person}
      onModalHide={onHidden}
    >
      {({ onClose }) => {
        // Both buttons share this, so neither can run its action directly while the sheet is still
        // open.
        const button = (label: string, action: () => void) => (
          <ButtonNext
            inverted
            label={capitals(label)}
            onPress={() => {
              // The choice has to be stored before closing, because `onHidden` looks for it once
              // the sheet is hidden.
              choose(action);
              onClose();
            }}
            style={styles.button}
          />
        );
        return (
          <>
            {button(t('send'), onSendPress)}
            {isWalletUser && button(t('ask'), onAskPress)}
          </>
        );
      }}
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({ button: { height: 45, marginTop: 0, marginBottom: 10 } });
