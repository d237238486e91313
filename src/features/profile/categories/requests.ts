import { APINames, DataSource } from '#/app/services/dataSource';
import { showFailure } from '#/app/services/notices';

export interface UserCategory {
  uuid: string;
  name: string;
  /** The key of its group. */
  group: string;
}

const wallet = () => DataSource.use(APINames.WALLET);

/** Group after group. The service sends them by group, and an empty list when there is none. */
export async function loadCategories(): Promise<UserCategory[] | undefined> {
  const answer = await wallet().read<{ categories?: Record<string, UserCategory[]> | [] }>(
    '/wallet/categories/get',
    { body: { type: 'user' } },
  );
  return answer?.status === 200
    ? Object.values(answer.data.categories ?? {}).flatMap((group) => group ?? [])
    : undefined;
}

/** Tells whether an answer came. What it says shows in the list that is loaded then. */
const change = async (action: string, body: object): Promise<boolean> =>
  Boolean(
    await wallet().post(
      `/wallet/user/category/${action}`,
      { body, statusOnly: true },
      { onError: () => showFailure() },
    ),
  );

export const addCategory = (groupName: string, name: string) => change('add', { name, groupName });
export const renameCategory = ({ uuid }: UserCategory, newName: string) =>
  change('change', { uuid, newName });
export const removeCategory = ({ uuid }: UserCategory) => change('remove', { uuid });
