import { type ComponentProps, useState } from 'react';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { useBusy } from './useBusy';

/** Ends a form: saves it once, says that it is saved, and leads on however that sheet is closed. */
export function SaveButton({
  label,
  disabled,
  save,
  success,
  onSaved,
}: {
  label: string;
  disabled?: boolean;
  /** Tells whether it worked, and has told the user why not. */
  save: () => Promise<boolean>;
  success: Pick<ComponentProps<typeof ConfirmModal>, 'iconName' | 'label' | 'content'>;
  onSaved: () => void;
}) {
  const [isBusy, run] = useBusy();
  const [isSaved, setIsSaved] = useState(false);
  return (
    <>
      <ButtonNext
        inverted
        label={label}
        disabled={disabled}
        isLoading={isBusy}
        onPress={() => run(async () => setIsSaved(await save()))}
      />
      <ConfirmModal
        hideCancelButton
        iconName="successInfo"
        {...success}
        isVisible={isSaved}
        setIsVisible={setIsSaved}
        onConfirm={onSaved}
      />
    </>
  );
}
