/*
 * Asks the wallet service for the categories by group and gives undefined unless the answer has
 * status 200.
 */
import { APINames, DataSource } from '#/app/services/dataSource';

/** The names of the categories, by their group. */
export type Categories = Record<string, string[]>;

export async function loadCategories(): Promise<Categories | undefined> {
  const answer = await DataSource.use(APINames.WALLET).read<{ categories?: Categories }>(
    '/wallet/categories/get',
  );
  const categories = answer?.status === 200 ? answer.data?.categories : undefined;
  // Groups without a list are dropped; an empty list is truthy and stays.
  return categories && Object.fromEntries(Object.entries(categories).filter(([, names]) => names));
}
