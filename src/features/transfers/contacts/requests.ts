/*
 * Asks the wallet service which numbers belong to app users and what the user's affiliate link is.
 * Both functions can answer undefined, which callers have to tell from a real result.
 */
import { APINames, DataSource } from '#/app/services/dataSource';
import { listIn } from '#/app/services/rows';

/** Those of the numbers whose owners use the app. */
export async function findAppUsers(mobilePhones: string[]): Promise<string[] | undefined> {
  // With nothing to ask about, the answer is known without a request.
  if (!mobilePhones.length) return [];
  const answer = await DataSource.use(APINames.LARAVEL_WALLET).read<{ mobilePhones?: string[] }>(
    '/wallet/users/check-exist-mobile-phones/index',
    { body: { mobilePhones } },
  );
  return listIn(answer?.data?.mobilePhones);
}

export async function fetchAffiliateLink(): Promise<string | undefined> {
  const answer = await DataSource.use(APINames.LARAVEL_WALLET).read<{ data?: { link?: string } }>(
    '/wallet/affiliates/link',
  );
  // The first `data` is the body of the answer, the second a field within it.
  return answer?.status === 200 ? answer.data.data?.link : undefined;
}
