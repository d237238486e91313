import { APINames, DataSource, serviceHeaders } from '#/app/services/dataSource';
import { refusalText, showFailure } from '#/app/services/notices';
import { settingsStorage } from '#/app/services/storage';
import { type TextKey, t } from '#/i18n';
import { NOT_NOW } from '../phone/requests';

export type Reason = 'pin' | 'phone' | 'unblock';

const DATA_DO_NOT_MATCH = 1065;
const REFUSALS: Record<number, TextKey> = {
  [NOT_NOW]: 'the_service_is_temporarily_unavailable',
  1062: 'the_new_phone_number_is_already_in_the_system',
};

/** Has the owner of an account sent the link that lets them in again. Every failure but a mismatch is shown. */
export const askRecovery = async (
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
    {
      headers: serviceHeaders(),
      // Strangers who ask for the same number don't hold up a phone that the operator knows.
      body: { ...body, deviceToken: await settingsStorage.read<string>('deviceToken') },
      fromPress: true,
      statusOnly: true,
    },
    {
      onStatus200: onSent,
      onStatus400: ({ status, data: refusal }) => {
        if (refusal?.code === DATA_DO_NOT_MATCH) return onMismatch(refusal.data.attempts_left);
        const reason = REFUSALS[refusal?.code ?? 0];
        showFailure(reason ? t(reason) : refusalText(status));
      },
      onEnd,
    },
  );
