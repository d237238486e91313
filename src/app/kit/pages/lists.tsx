/*
 * Simulates a slow, paged data source and shows a list fed by it beside lists fixed in the
 * loading, empty and failed states. The hook shows a busy state at once and the result 800 ms
 * later.
 */
import { useCallback, useRef, useState } from 'react';
import { View } from 'react-native';
import { clock } from '#/app/services/clock';
import { type ListData, RefreshList } from '#/ui/RefreshList';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { Case } from '../Case';

type Row = { id: number; drawn: { times: number } };
/**
 * Makes count rows with ids from the given start, so some(13, 12) gives 13 to 24. Each row gets
 * its own counter object.
 */
const some = (from: number, count: number): Row[] =>
  Array.from({ length: count }, (_, index) => ({ id: from + index, drawn: { times: 0 } }));

/** A list that takes a moment for everything; its third page fails once. */
function useSlowList(): ListData<Row> {
  const [state, setState] = useState<Omit<ListData<Row>, 'reload'>>({ rows: some(1, 12) });
  // A ref and not state, because it has to change at once: a second call before the next render is
  // then dropped.
  const isWaiting = useRef(false);
  const hasFailed = useRef(false);
  // Takes both states up front, so the result is fixed at the time of the call and not when the
  // timer ends.
  const change = (now: typeof state, later: typeof state) => {
    if (isWaiting.current) return;
    isWaiting.current = true;
    setState(now);
    clock.after(800, () => {
      isWaiting.current = false;
      setState(later);
    });
  };
  const { rows } = state;
  return {
    ...state,
    // Keeps the old rows visible while waiting, then swaps in 12 new ones whose draw counters
    // start at 0.
    reload: () => change({ rows, isReloading: true }, { rows: some(1, 12) }),
    loadMore: () => {
      // The pages go 12, 24, 36, and at 36 there is nothing more to load.
      if (rows.length >= 36) return;
      // At 24 rows the first try keeps the rows and sets isMoreFailed; a later one adds 25 to 36.
      const fails = rows.length === 24 && !hasFailed.current;
      if (fails) hasFailed.current = true;
      change(
        { rows, isLoadingMore: true },
        fails ? { rows, isMoreFailed: true } : { rows: [...rows, ...some(rows.length + 1, 12)] },
      );
    },
  };
}

export default function Lists() {
  const { neutral } = usePalette();
  const list = useSlowList();
  const empty = { rows: [], reload: () => {} };
  // Counts draws by raising the number in the row object during render, so it changes without
  // causing a render. The stable callback matters here: a new function each time could make rows
  // draw again and spoil the count.
  const renderRow = useCallback(
    ({ id, drawn }: Row) => (
      <Text style={[font(14), { padding: 12, color: neutral.darkGray }]}>
        Row {id}, drawn {++drawn.times}
      </Text>
    ),
    [neutral],
  );
  const shared = { rowKey: ({ id }: Row) => id, renderRow };
  return (
    <>
      <Case title="RefreshList">
        <View style={{ height: 300 }}>
          <RefreshList {...shared} list={list} />
        </View>
      </Case>
      <Case title="Loading">
        <RefreshList {...shared} list={{ ...empty, isLoading: true }} />
      </Case>
      <Case title="Empty">
        <RefreshList {...shared} list={empty} emptyText="You have no cards yet" />
      </Case>
      <Case title="Failed">
        <RefreshList {...shared} list={{ ...empty, isFailed: true }} />
      </Case>
    </>
  );
}
