import { STATUSES, TYPES } from '../constants';
import type { Moneybox } from '../requests';

type Grouped = Pick<Moneybox, 'type' | 'status'>;

function headingOf({ type, status }: Grouped): string {
  if (type !== TYPES.PUBLIC) return type === TYPES.PRIVATE ? 'fundraising__private' : type;
  if (status === STATUSES.ACTIVE) return 'fundraising__public';
  return status === STATUSES.USER_EDIT
    ? 'fundraising__status__user_edit'
    : 'loan_by_link__loan_status__in_processing';
}

/** The rows that open a run of one type and status, each with its heading: a text's key, or an unknown type. */
export const groupHeadings = <Row extends Grouped>(rows: Row[]): Map<Row, string> =>
  new Map(
    rows
      .filter((row, at) => row.type !== rows[at - 1]?.type || row.status !== rows[at - 1]?.status)
      .map((row) => [row, headingOf(row)]),
  );
