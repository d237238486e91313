/*
 * Puts a confirming and, if wanted, a cancelling button into `BottomSheetModal`. A press only
 * notes the answer in `isConfirmed` and closes; the answer is read in `onModalHide`. It is a ref
 * because nothing drawn depends on it.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { Settled } from '#/ui/Settled';
import { BottomSheetModal, type SheetProps } from './BottomSheetModal';

/**
 * Asks a question. `onConfirm` runs once the sheet has gone, and only after a press on the confirming
 * button; without a cancel button every way of closing confirms.
 */
export function ConfirmModal({
  isVisible,
  setIsVisible = () => {},
  iconName = 'alarm',
  onConfirm = () => {},
  onConfirmLabel = 'Ok',
  onConfirmDisabled = false,
  onCancel = () => setIsVisible(false),
  onCancelLabel,
  hideCancelButton = false,
  ...sheet
}: SheetProps & {
  onConfirm?: () => void;
  onConfirmLabel?: string;
  onConfirmDisabled?: boolean;
  /** Runs at once. */
  onCancel?: () => void;
  onCancelLabel?: string;
  hideCancelButton?: boolean;
}) {
  const t = useText();
  const isConfirmed = useRef(false);
  // Each opening forgets the last answer. Otherwise a sheet confirmed once, then opened again and
  // left by the back key, would confirm again.
  useEffect(() => {
    if (isVisible) isConfirmed.current = false;
  }, [isVisible]);
  return (
    <BottomSheetModal
      {...sheet}
      isVisible={isVisible}
      setIsVisible={setIsVisible}
      iconName={iconName}
      onModalHide={() => {
        if (isConfirmed.current || hideCancelButton) onConfirm();
      }}
    >
      {({ onClose }) => (
        <>
          <Settled>
            <ButtonNext
              inverted
              label={onConfirmLabel}
              disabled={onConfirmDisabled}
              onPress={() => {
                // Noted before closing, for `onModalHide` to read. A second press notes the same
                // again, so `onConfirm` doesn't run twice.
                isConfirmed.current = true;
                onClose();
              }}
              style={styles.button}
            />
          </Settled>
          {!hideCancelButton && (
            <ButtonNext
              label={onCancelLabel ?? t('cancel')}
              onPress={() => {
                // Takes back a confirming press made just before, while the sheet was still going.
                isConfirmed.current = false;
                onCancel();
                onClose();
              }}
              style={styles.button}
            />
          )}
        </>
      )}
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({ button: { height: 45, marginTop: 0, marginBottom: 10 } });
