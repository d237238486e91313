/*
 * Reads the daily limit and saves a limit of the given type. A save is judged by the body of the
 * answer, which `onlyOk` reads.
 */
import { type Form, onlyOk } from '#/app/services/changes';
import { APINames, DataSource } from '#/app/services/dataSource';
import type { UserOperationLimit } from './limit';

const wallet = () => DataSource.use(APINames.LARAVEL_WALLET);

export async function loadDailyLimit(): Promise<UserOperationLimit | undefined> {
  const answer = await wallet().read<{ data?: UserOperationLimit[] }>(
    '/wallet/user-operations/limits/index',
    {
      body: { limitType: 'daily' },
    },
  );
  // No entry in the list means a limit that isn't set and becomes an empty object; undefined is
  // kept for a failed load.
  return answer?.status === 200 ? (answer.data.data?.[0] ?? {}) : undefined;
}

export const saveLimit = (form: Form, limitType: string, limitAmount: string) =>
  wallet().save(form, '/wallet/user-operations/limits/update', {
    corrects: true,
    name: `${limitAmount} PLN`,
    body: { limitType, limitAmount },
    read: onlyOk,
  });
