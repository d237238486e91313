import type { Form } from '#/app/services/changes';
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

/** Adds one, or gives `renamed` another name. */
export const saveCategory = (form: Form, groupName: string, name: string, renamed?: UserCategory) =>
  wallet().save(form, `/wallet/user/category/${renamed ? 'change' : 'add'}`, {
    corrects: renamed !== undefined,
    name,
    body: renamed ? { uuid: renamed.uuid, newName: name } : { name, groupName },
    statusOnly: true,
  });

export const removeCategory = ({ uuid }: UserCategory) =>
  wallet().post('/wallet/user/category/remove', { body: { uuid }, statusOnly: true, fromPress: true });
