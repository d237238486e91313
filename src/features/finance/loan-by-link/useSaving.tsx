/*
 * Runs one save at a time and shows its result in a sheet. `save` takes the guard, sends, and
 * records the answer, and `result` has to be rendered by the caller, since closing its sheet frees
 * the guard and calls the matching callback. Until then another `save` returns at once.
 */
import { useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { useGuard } from '#/app/services/paymentGuard';
import { type TextKey, useText } from '#/i18n';
import { InfoModal } from '#/ui/sheets/InfoModal';
import type { Answer } from './requests';

/** One press saves once. `result` tells how it went, and the way goes on when that has been closed. */
export function useSaving<Saved>(
  success: TextKey,
  afterSuccess: (saved: Saved | undefined) => void,
  afterFailure = () => {},
) {
  const t = useText();
  const { isFocused } = useNavigation();
  const guard = useGuard();
  const [isBusy, setIsBusy] = useState(false);
  const [isShown, setIsShown] = useState(false);
  // The object around `saved` marks success by itself, so a 200 without data still counts as done.
  const [done, setDone] = useState<{ saved?: Saved }>();

  async function save(send: () => Answer<Saved>) {
    if (!guard.take()) return;
    setIsBusy(true);
    const answer = await send();
    const isSaved = answer?.status === 200;
    // A form that was closed meanwhile shows no sheet.
    if (!isFocused()) toastText(isSaved ? success : 'something_was_wrong', 'long');
    setDone(isSaved ? { saved: answer.data?.data } : undefined);
    setIsBusy(false);
    setIsShown(true);
  }

  const result = (
    <InfoModal
      isVisible={isShown}
      setIsVisible={setIsShown}
      isSuccess={!!done}
      label={t(done ? success : 'something_was_wrong')}
      onConfirm={() => {
        // Freed before the callbacks, so either of them may start a new save.
        guard.release();
        if (done) afterSuccess(done.saved);
        else afterFailure();
      }}
    />
  );
  return { save, isBusy, result };
}
