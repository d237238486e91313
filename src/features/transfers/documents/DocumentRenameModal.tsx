/*
 * Shows a bottom sheet with a name field, a save button and a cancel button. What is typed lives
 * here until the sheet is hidden; saving hands it to `buttonPressed` and leaves the sheet open, so
 * the owner can show progress through `showIndication` and then set `isVisible` to false.
 */
import { useState } from 'react';
import { navigate } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { ListIndicator } from '#/ui/ListIndicator';
import { useChosen } from '#/ui/layer/useChosen';
import { BottomSheetModal } from '#/ui/sheets/BottomSheetModal';

const LONGEST_NAME = 20;

/** Asks for a document's new name. Its owner saves that, and closes it. */
export function DocumentRenameModal({
  isVisible,
  setIsVisible,
  label,
  content,
  name,
  showIndication = false,
  buttonLabel,
  buttonPressed,
  onConfirmLabel,
  onConfirm = () => navigate('MemberMenu'),
}: {
  isVisible: boolean;
  setIsVisible?: (isVisible: boolean) => void;
  label: string;
  content?: string;
  /**
   * The current name: it fills the field at first, and saving stays disabled while the text equals
   * it.
   */
  name: string;
  /** The name is being saved. */
  showIndication?: boolean;
  buttonLabel?: string;
  buttonPressed: (name: string) => void;
  /** Of the button that cancels. */
  onConfirmLabel?: string;
  /** Runs once that button has closed it. */
  onConfirm?: () => void;
}) {
  const t = useText();
  const { choose, onHidden } = useChosen(isVisible);
  // Undefined until the user types, so the field follows `name` even if that arrives or changes
  // later.
  const [typed, setTyped] = useState<string>();
  // Only undefined falls back to `name`. With `||` a cleared field would at once fill with the old
  // name again.
  const text = typed ?? name;
  return (
    <BottomSheetModal
      isVisible={isVisible}
      setIsVisible={setIsVisible}
      iconName="edit"
      label={label}
      content={content}
      onModalHide={() => {
        // Cleared once the sheet is hidden, so the next opening starts from the current name and
        // not from abandoned typing.
        setTyped(undefined);
        onHidden();
      }}
    >
      {({ onClose }) => (
        <>
          {showIndication ? (
            <ListIndicator />
          ) : (
            <FormTextInput
              autoFocus
              aria-label={label}
              maxLength={LONGEST_NAME}
              value={text}
              onChangeText={setTyped}
            />
          )}
          <ButtonNext
            inverted
            label={buttonLabel ?? t('save')}
            disabled={showIndication || text === name || text.trim() === ''}
            onPress={() => buttonPressed(text)}
          />
          <ButtonNext
            label={onConfirmLabel ?? t('cancel')}
            disabled={showIndication}
            onPress={() => {
              // Chosen before closing, so that it is in place when `onHidden` runs. An owner that
              // passes no `onConfirm` gets the navigation to MemberMenu here.
              choose(onConfirm);
              onClose();
            }}
          />
        </>
      )}
    </BottomSheetModal>
  );
}
