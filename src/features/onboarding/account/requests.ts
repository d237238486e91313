import { APINames, DataSource, serviceHeaders } from '#/app/services/dataSource';
import { refusalText, showFailure } from '#/app/services/notices';

export type Reason = 'pin' | 'phone' | 'unblock';

const DATA_DO_NOT_MATCH = 1065;

/** Has the owner of an account sent the link that lets them in again. Every failure but a mismatch is shown. */
export const askRecovery = (
  body: { reason: Reason; mobilePhone: string; newMobilePhone?: string; email?: string },
  {
    onSent,
    onMismatch,
    onEnd,
  }: { onSent: () => void; onMismatch: (attemptsLeft: number) => void; onEnd: () => void },
) =>
  DataSource.use(APINames.LARAVEL_WALLET).post<
    { code?: number; data: { attempts_left: number } } | undefined
  >(
    '/users/recover',
    { headers: serviceHeaders(), body, fromPress: true, statusOnly: true },
    {
      onStatus200: onSent,
      onStatus400: ({ status, data: refusal }) => {
        if (refusal?.code === DATA_DO_NOT_MATCH) onMismatch(refusal.data.attempts_left);
        else showFailure(refusalText(status));
      },
      onEnd,
    },
  );
