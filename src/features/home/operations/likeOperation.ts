import { toast, toastText } from '#/app/services/notices';
import { t } from '#/i18n';
import { sendLike } from './requests';
import type { UserOperation } from './userOperation';

/** Thanks the sender of a transfer. The mark is set at once; a like can't be taken back. */
export function likeOperation(
  { operationId, userPrivateSender }: UserOperation,
  isLiked = false,
  setMark: (isLiked: boolean) => void = () => {},
): void {
  if (isLiked) return;
  setMark(true);
  const sent = sendLike(operationId, {
    onStatus200: () =>
      toast(
        [t('fundraising__thanked_1'), userPrivateSender, t('fundraising__thanked_2')]
          .filter(Boolean)
          .join(' '),
        'long',
      ),
    onStatus400: () => toastText('something_was_wrong', 'long'),
  });
  void sent.then((answer) => {
    // A 400 says that it was liked before. Otherwise nobody has been thanked, and the user can try again.
    if (answer?.status !== 200 && answer?.status !== 400) setMark(false);
  });
}
