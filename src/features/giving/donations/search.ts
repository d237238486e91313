import type { ListData } from '#/ui/RefreshList';

export interface Searched {
  /** The phrase as it stood at the last pause. */
  search: string;
  isTyping: boolean;
}

/** While the user types, what was found before is no answer any more. */
export const unlessTyping = <Row>(list: ListData<Row>, isTyping: boolean): ListData<Row> =>
  isTyping ? { rows: [], isLoading: true, reload: list.reload } : list;
