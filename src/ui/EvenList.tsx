import {
  memo,
  type ReactElement,
  type ReactNode,
  useDeferredValue,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { Platform, ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { createStore, type StoreApi, useStore } from 'zustand';
import { clock } from '#/app/services/clock';
import { useFrameSize } from './PhoneFrame';
import { IsPassing } from './passing';
import { SafeRow } from './SafeRow';

/** Rows that wait beyond each edge of the view. */
const SPARE = 7;
/** Milliseconds without a new row. */
const REST = 200;

/** Gives each key a number: the one that it had, else one that has become free. */
function createSlots(): (keys: string[]) => Map<string, number> {
  let slots = new Map<string, number>();
  return (keys) => {
    const taken = new Set(keys.map((key) => slots.get(key)));
    let free = -1;
    const nextFree = () => {
      do free++;
      while (taken.has(free));
      return free;
    };
    slots = new Map(keys.map((key) => [key, slots.get(key) ?? nextFree()]));
    return slots;
  };
}

interface CellProps {
  row: any;
  index: number;
  height: number;
  draw: (row: any) => ReactElement;
  isMoving: boolean;
}

const Cell = memo(
  ({ row, index, height, draw, isMoving }: CellProps) => (
    <View style={[styles.cell, { height, transform: [{ translateY: index * height }] }]}>
      <IsPassing value={isMoving}>
        <SafeRow row={row} draw={draw} />
      </IsPassing>
    </View>
  ),
  // Rows that are there when the list begins to move stay as they are.
  (was, is) =>
    was.row === is.row &&
    was.index === is.index &&
    was.height === is.height &&
    was.draw === is.draw &&
    (is.isMoving || !was.isMoving),
);

interface Position {
  topRow: number;
  isMoving: boolean;
}

interface RowsProps<Row> {
  rows: Row[];
  rowHeight: number;
  rowKey: (row: Row, index: number) => string | number;
  renderRow: (row: Row) => ReactElement;
  /** Absent while no further page can be asked for. */
  onEndReached?: () => void;
}

/**
 * Any number of rows of one height. Only those around the view are drawn, and the views of a row that leaves show
 * the next one that comes, which takes a fraction of building them: what a row remembers must go by its record.
 */
export function EvenList<Row>({
  rows,
  rowHeight,
  rowKey,
  renderRow,
  onEndReached,
  header,
  empty,
  footer,
  ...scroll
}: ScrollViewProps & RowsProps<Row> & Record<'header' | 'empty' | 'footer', ReactNode>) {
  const headerHeight = useRef(0);
  // A store is drawn within the scroll event. A state would be drawn after the frame, and laid out in the next event.
  const [position] = useState(() => createStore<Position>(() => ({ topRow: 0, isMoving: false })));
  const cancelRest = useRef<() => void>(undefined);
  useEffect(() => () => cancelRest.current?.(), []);
  const moveTo = (topRow: number) => {
    if (topRow === position.getState().topRow) return;
    position.setState({ topRow, isMoving: true });
    cancelRest.current?.();
    cancelRest.current = clock.after(REST, () => position.setState({ isMoving: false }));
  };
  return (
    <ScrollView
      {...scroll}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
        // A browser's last event can come when another screen hides the list, and would lead back to the top.
        if (layoutMeasurement.height === 0) return;
        moveTo(Math.floor((contentOffset.y - headerHeight.current) / rowHeight));
      }}
    >
      <View
        onLayout={({ nativeEvent }) => {
          headerHeight.current = nativeEvent.layout.height;
        }}
      >
        {header}
      </View>
      {rows.length === 0 ? (
        empty
      ) : (
        <View style={{ height: rows.length * rowHeight }}>
          <RowsInView {...{ position, rows, rowHeight, rowKey, renderRow, onEndReached }} />
        </View>
      )}
      {footer}
    </ScrollView>
  );
}

/** All that is drawn anew while the list scrolls. */
function RowsInView<Row>({
  position,
  rows,
  rowHeight,
  rowKey,
  renderRow,
  onEndReached,
}: RowsProps<Row> & { position: StoreApi<Position> }) {
  const inView = Math.ceil(useFrameSize().height / rowHeight);
  const [slotsOf] = useState(createSlots);
  const { topRow, isMoving } = useStore(position);

  const wantsMore = Boolean(onEndReached) && topRow + inView + SPARE >= rows.length;
  const reachEnd = useEffectEvent(() => onEndReached?.());
  useEffect(() => {
    if (wantsMore) reachEnd();
  }, [wantsMore, rows]);

  // The rows in view come first.
  const spare = useDeferredValue(SPARE, 0);
  const count = inView + 2 * spare;
  const first = Math.max(0, Math.min(topRow - spare, rows.length - count));
  const drawn = rows.slice(first, first + count);
  const keys = drawn.map((row, at) => String(rowKey(row, first + at)));
  const slots = slotsOf(keys);
  const cells = drawn.map((row, at) => ({ row, index: first + at, slot: slots.get(keys[at])! }));
  // Keyboards and screen readers need the views in the rows' order, but putting them so can wait for a rest.
  if (isMoving) cells.sort((one, other) => one.slot - other.slot);

  return cells.map(({ slot, row, index }) => (
    <Cell key={slot} row={row} index={index} height={rowHeight} draw={renderRow} isMoving={isMoving} />
  ));
}

/** Tells browsers that a change in one row moves no other. */
const ON_ITS_OWN: object = Platform.OS === 'web' ? { contain: 'layout size' } : {};

const styles = StyleSheet.create({ cell: { position: 'absolute', top: 0, width: '100%', ...ON_ITS_OWN } });
