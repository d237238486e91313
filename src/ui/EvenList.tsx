import {
  memo,
  type ReactElement,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { Platform, ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { useAfterPause } from '#/app/services/useAfterPause';
import { useFrameSize } from './PhoneFrame';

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
}

const Cell = memo(({ row, index, height, draw }: CellProps) => (
  <View style={[styles.cell, { height, transform: [{ translateY: index * height }] }]}>{draw(row)}</View>
));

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
  const view = useRef<{ showFrom: (row: number) => void }>(null);
  return (
    <ScrollView
      {...scroll}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
        // A browser's last event can come when another screen hides the list, and would lead back to the top.
        if (layoutMeasurement.height === 0) return;
        view.current?.showFrom(Math.floor((contentOffset.y - headerHeight.current) / rowHeight));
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
          <RowsInView ref={view} {...{ rows, rowHeight, rowKey, renderRow, onEndReached }} />
        </View>
      )}
      {footer}
    </ScrollView>
  );
}

/** All that is drawn anew while the list scrolls. */
function RowsInView<Row>({
  ref,
  rows,
  rowHeight,
  rowKey,
  renderRow,
  onEndReached,
}: RowsProps<Row> & { ref: Ref<{ showFrom: (row: number) => void }> }) {
  const inView = Math.ceil(useFrameSize().height / rowHeight);
  const [slotsOf] = useState(createSlots);
  const [topRow, showFrom] = useState(0);
  useImperativeHandle(ref, () => ({ showFrom }), []);

  const wantsMore = Boolean(onEndReached) && topRow + inView + SPARE >= rows.length;
  const reachEnd = useEffectEvent(() => onEndReached?.());
  useEffect(() => {
    if (wantsMore) reachEnd();
  }, [wantsMore, rows]);

  const count = inView + 2 * SPARE;
  const first = Math.max(0, Math.min(topRow - SPARE, rows.length - count));
  const drawn = rows.slice(first, first + count);
  const keys = drawn.map((row, at) => String(rowKey(row, first + at)));
  const slots = slotsOf(keys);
  const cells = drawn.map((row, at) => ({ row, index: first + at, slot: slots.get(keys[at])! }));
  // Keyboards and screen readers need the views in the rows' order, but putting them so can wait for a rest.
  const isMoving = useAfterPause(first, REST) !== first;
  if (isMoving) cells.sort((one, other) => one.slot - other.slot);

  return cells.map(({ slot, row, index }) => (
    <Cell key={slot} row={row} index={index} height={rowHeight} draw={renderRow} />
  ));
}

/** Tells browsers that a change in one row moves no other. */
const ON_ITS_OWN: object = Platform.OS === 'web' ? { contain: 'layout size' } : {};

const styles = StyleSheet.create({ cell: { position: 'absolute', top: 0, width: '100%', ...ON_ITS_OWN } });
