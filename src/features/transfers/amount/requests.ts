import { APINames, DataSource } from '#/app/services/dataSource';
import { listIn } from '#/app/services/rows';

export interface Foundation {
  id: number | string;
  name: string;
}

/** Those of the first category; none when they can't be had. */
export async function fetchFoundations(): Promise<Foundation[]> {
  const answer = await DataSource.use(APINames.DONATIONS).read<{
    data?: { data?: { foundations?: Foundation[] }[] };
  }>('/category');
  return listIn(answer?.data?.data?.data?.[0]?.foundations) ?? [];
}
