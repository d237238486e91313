import { APINames, DataSource } from '#/app/services/dataSource';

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

/** What a press on a row's action does to the row: it goes, or stays and is marked. */
export function toggleVisibility<Row extends { operationId: number; hidden?: boolean }>(
  { operationId, hidden }: Row,
  isShowingHidden: boolean,
): (row: Row) => Row | undefined {
  void hideShowOperation(isShowingHidden && hidden ? STATUSES.SHOW : STATUSES.HIDE, operationId);
  return (row) => {
    if (row.operationId !== operationId) return row;
    return isShowingHidden ? { ...row, hidden: !hidden } : undefined;
  };
}
