import { useState } from 'react';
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
  const guard = useGuard();
  const [isBusy, setIsBusy] = useState(false);
  const [isShown, setIsShown] = useState(false);
  const [done, setDone] = useState<{ saved?: Saved }>();

  async function save(send: () => Answer<Saved>) {
    if (!guard.take()) return;
    setIsBusy(true);
    const answer = await send();
    setDone(answer?.status === 200 ? { saved: answer.data?.data } : undefined);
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
        guard.release();
        if (done) afterSuccess(done.saved);
        else afterFailure();
      }}
    />
  );
  return { save, isBusy, result };
}
