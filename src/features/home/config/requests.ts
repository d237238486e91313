import { APINames, DataSource } from '#/app/services/dataSource';
import type { RemoteConfig } from './configList';

export async function fetchConfigs(): Promise<RemoteConfig[] | undefined> {
  const answer = await DataSource.use(APINames.LARAVEL_WALLET).read<{ data: RemoteConfig[] }>(
    '/wallet/configs/index',
  );
  const entries = answer?.status === 200 && answer.data.data;
  return Array.isArray(entries) ? entries : undefined;
}
