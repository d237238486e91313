/*
 * The requests behind the openings of links and pushes: looking up a moneybox, joining a group of
 * feeders, reporting a push as shown. An answer without success comes back from the first two as
 * undefined or as a word for the caller to act on.
 */
import { APINames, DataSource } from '#/app/services/dataSource';
import type { ParamsOf } from '#/app/services/navigation';

type Moneybox = ParamsOf<'FundraisingPayUp'>['fundraisingData'];

export const PAY_BILL = '/wallet/users-operations/dovrin/pay-for-order';

const ALREADY_IN_A_GROUP = 1106;
const NO_SUCH_GROUP = 1109;

/**
 * encodeURIComponent throws on a lone surrogate; the dispatcher catches that and opens nothing.
 */
export async function fetchMoneybox(id: string): Promise<Moneybox | undefined> {
  const answer = await DataSource.use(APINames.MONEYBOX).get<{ data?: Moneybox }>(
    `/v2/wallet/moneyboxes/${encodeURIComponent(id)}`,
  );
  return answer?.status === 200 ? answer.data.data : undefined;
}

export async function joinFeeders(
  groupId: string,
): Promise<'joined' | 'inAGroup' | 'noSuchGroup' | 'failed'> {
  const answer = await DataSource.use(APINames.LARAVEL_WALLET).post<{ code?: number } | undefined>(
    '/wallet/campaignsAnimalFeeders/assign-feeder-to-group',
    { body: { group_id: groupId }, statusOnly: true },
  );
  if (answer?.status === 200) return 'joined';
  // The code is read only from a 400; other failures, or no answer, end as failed.
  const code = answer?.status === 400 && answer.data?.code;
  if (code === ALREADY_IN_A_GROUP) return 'inAGroup';
  return code === NO_SUCH_GROUP ? 'noSuchGroup' : 'failed';
}

/**
 * The push doesn't await this, so what it opens needn't wait for the report.
 */
export const markPushShown = (id: string | number) =>
  DataSource.use(APINames.CM).post(`/wallet/send-contents/${encodeURIComponent(id)}/show`);
