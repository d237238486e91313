import { useState } from 'react';
import { type Form, newForm, outcomeOf, type Refused, useForm } from '#/app/services/changes';
import type { FormAnswer } from '#/app/services/dataSource';
import { useNavigation } from '#/app/services/navigation';
import { showFailure, showUnknown, toast } from '#/app/services/notices';
import { useGuard } from '#/app/services/paymentGuard';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import type { SheetProps } from '#/ui/sheets/BottomSheetModal';
import { InfoModal } from '#/ui/sheets/InfoModal';

/**
 * Ends a form: what it makes is made once, the user learns how it ended, also after leaving, and is led on when it
 * is done.
 */
export function SaveButton<Body>({
  label,
  disabled,
  save,
  corrects = false,
  success,
  onSaved,
  onRefused,
}: {
  label: string;
  disabled?: boolean;
  /** Sends the request, which takes `form` along and tells the user nothing. */
  save: (form: Form) => FormAnswer<Body>;
  /** It changes what exists already, so the last press holds, not the first. */
  corrects?: boolean;
  /** The sheet that says so when it is done. Without one, `onSaved` follows at once and shows it. */
  success?: Pick<SheetProps, 'iconName' | 'content'> & { label: string };
  onSaved: (body: Body) => void;
  /** Says why. Unless there is more to say, the user reads that something went wrong. */
  onRefused?: (refused: Refused) => void;
}) {
  const t = useText();
  const { isFocused } = useNavigation();
  const form = useForm();
  const guard = useGuard();
  const [isBusy, setIsBusy] = useState(false);
  const [saved, setSaved] = useState<{ body: Body; isTold: boolean }>();

  const send = async () => {
    if (!guard.take()) return;
    setIsBusy(true);
    const outcome = outcomeOf(await save(corrects ? newForm() : form));
    setIsBusy(false);
    const isHere = isFocused();
    if (outcome.kind === 'done') {
      if (!success) return onSaved(outcome.body);
      if (!isHere) toast(success.label, 'long');
      return setSaved({ body: outcome.body, isTold: false });
    }
    guard.release();
    if (outcome.kind === 'refused' && onRefused) return onRefused(outcome);
    const isUnknown = outcome.kind === 'unknown';
    if (isHere && isUnknown) return showUnknown();
    const text = t(isUnknown ? 'more__left_unknown' : 'something_was_wrong');
    if (isHere) showFailure(text);
    else toast(text, 'long');
  };

  return (
    <>
      <ButtonNext inverted label={label} disabled={disabled} isLoading={isBusy} onPress={send} />
      {saved && (
        <InfoModal
          {...success}
          isVisible={!saved.isTold}
          setIsVisible={() => setSaved({ ...saved, isTold: true })}
          onConfirm={() => {
            guard.release();
            onSaved(saved.body);
          }}
        />
      )}
    </>
  );
}
