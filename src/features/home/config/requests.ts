/*
 * Asks for the raw configuration entries; any status but 200 gives undefined, on which loadConfig
 * returns false and leaves the present settings alone.
 */
import { APINames, DataSource } from '#/app/services/dataSource';
import { listIn } from '#/app/services/rows';
import type { RemoteConfig } from './configList';

export async function fetchConfigs(): Promise<RemoteConfig[] | undefined> {
  const answer = await DataSource.use(APINames.LARAVEL_WALLET).read<{ data: RemoteConfig[] }>(
    '/wallet/configs/index',
  );
  return answer?.status === 200 ? listIn(answer.data?.data) : undefined;
}
