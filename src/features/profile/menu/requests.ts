import { APINames, DataSource } from '#/app/services/dataSource';
import { webAddress } from '#/app/services/openAddress';
import { screenProps } from '#/app/services/screenProps';

/** Where the terms stand that hold for this user; nothing when the operator names no page of the web. */
export async function loadRegulationsAddress(): Promise<string | undefined> {
  const answer = await DataSource.use(APINames.LARAVEL_WALLET).read<{
    data?: { name: string; value: string }[];
  }>('/wallet/configs/index');
  if (answer?.status !== 200) return undefined;
  const isSocial = screenProps().loginMode === 'social';
  const wanted = isSocial ? 'root_regulations_global_url' : 'root_regulations_pl_url';
  return webAddress(answer.data.data?.find(({ name }) => name === wanted)?.value);
}
