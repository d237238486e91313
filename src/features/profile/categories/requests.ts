import { outcomeOf } from '#/app/services/changes';
import { APINames, DataSource } from '#/app/services/dataSource';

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

/** Tells whether it is known what has become of it: that shows in the list. */
async function change(action: string, body: object): Promise<boolean> {
  const options = { body, statusOnly: true, fromPress: true };
  const answer = await wallet().post(`/wallet/user/category/${action}`, options, { onStatus400: () => {} });
  return outcomeOf(answer).kind !== 'unknown';
}

export const addCategory = (groupName: string, name: string) => change('add', { name, groupName });
export const renameCategory = ({ uuid }: UserCategory, newName: string) =>
  change('change', { uuid, newName });
export const removeCategory = ({ uuid }: UserCategory) => change('remove', { uuid });
