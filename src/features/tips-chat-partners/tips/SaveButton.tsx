import { type ComponentProps, useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { toast } from '#/app/services/notices';
import { useWork } from '#/app/services/useWork';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { reportLateSave } from './lateSaves';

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
  success: Pick<ComponentProps<typeof ConfirmModal>, 'iconName' | 'content'> & { label: string };
  onSaved: () => void;
}) {
  const { isFocused } = useNavigation();
  const [isBusy, run] = useWork();
  const [isSaved, setIsSaved] = useState(false);
  const send = async () => {
    if (!(await save())) return;
    setIsSaved(true);
    if (isFocused()) return;
    toast(success.label);
    reportLateSave();
  };
  return (
    <>
      <ButtonNext inverted label={label} disabled={disabled} isLoading={isBusy} onPress={() => run(send)} />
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
