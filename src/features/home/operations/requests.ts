import { APINames, DataSource, type Handlers } from '#/app/services/dataSource';
import type { ServedPage } from '#/app/services/paging';
import { isYes } from '#/app/services/rows';
import type { UserOperation } from './userOperation';

export const readOperation = (sent: UserOperation): UserOperation => ({
  ...sent,
  hidden: isYes(sent.hidden),
});

/** A page of a search for operations. */
export const readOperations = ({ data: page }: { data: ServedPage<UserOperation> }) =>
  page && { ...page, data: page.data?.map(readOperation) };

/** Whether an operation stands in the lists of its user. */
export const STATUSES = { HIDE: 'hide', SHOW: 'show' } as const;

type Status = (typeof STATUSES)[keyof typeof STATUSES];

/** Lists change at once and don't wait for the answer. When it fails, the user is told: the next load undoes it. */
export const hideShowOperation = (status: Status = STATUSES.HIDE, operationId: number) =>
  DataSource.use(APINames.LARAVEL_WALLET).post('/wallet/user-operations/visibility/update', {
    body: { status, user_operation_ids: [operationId] },
    fromPress: true,
    statusOnly: true,
  });

export const sendLike = (operationId: number, handlers: Handlers<unknown>) =>
  DataSource.use(APINames.LARAVEL_WALLET).post(
    '/wallet/user-operation-likes/store',
    { body: { user_operation_id: operationId, content: '👍' }, fromPress: true, statusOnly: true },
    handlers,
  );
