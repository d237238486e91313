import { hideShowOperation, STATUSES } from './requests';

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
