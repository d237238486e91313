import { type ReactElement, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  FlatList,
  type FlatListProps,
  Platform,
  RefreshControl,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { toastText } from '#/app/services/notices';
import { useText } from '#/i18n';
import { Glyph } from './artwork/Glyph';
import { EvenList } from './EvenList';
import { ListIndicator } from './ListIndicator';
import { LoadFailure } from './LoadFailure';
import { Press } from './Press';
import { SafeRow } from './SafeRow';
import { Spinner } from './Spinner';
import { usePalette } from './theme';

/** What a list needs of its data; `usePagedList` gives all of it. */
export interface ListData<Row> {
  rows: Row[];
  /** The first rows are on their way. */
  isLoading?: boolean;
  isReloading?: boolean;
  isFailed?: boolean;
  reload: () => void;
  loadMore?: () => void;
  isLoadingMore?: boolean;
  isMoreFailed?: boolean;
  /** When it changes, the list goes back to its top. */
  searchKey?: string;
}

interface Shared<Row> extends Omit<FlatListProps<Row>, 'data' | 'renderItem' | 'keyExtractor'> {
  rowKey: (row: Row, index: number) => string | number;
  /** Keep it with `useCallback`, and only rows that have changed are drawn again. */
  renderRow: (row: Row) => ReactElement;
  /** With its margins, for lists that grow very long and whose rows are all alike: see `EvenList`. */
  rowHeight?: number;
  /** Above the rows. */
  header?: ReactElement | null;
  /** What a list without rows says: a text, blocks with titles, or something of its own. */
  emptyText?: string;
  emptyData?: { label?: string; description: string }[];
  empty?: ReactElement | false | null;
  /** False where the screen shows the `ReloadButton` among its own. */
  hasReloadButton?: boolean;
}

/** For the controls by which a user loads a list anew: only they are shown that it loads, or told that it failed. */
export function useReloadControl({
  rows,
  isLoading = false,
  isReloading = false,
  isFailed,
  reload,
}: ListData<unknown>) {
  const isBusy = isLoading || isReloading;
  const [isAsked, setIsAsked] = useState(false);
  const isToTell = useRef(false);
  const [wasBusy, setWasBusy] = useState(isBusy);
  if (wasBusy !== isBusy) {
    setWasBusy(isBusy);
    if (!isBusy) setIsAsked(false);
  }
  const end = useEffectEvent(() => {
    if (isToTell.current && isFailed && rows.length) toastText('the_service_is_temporarily_unavailable');
    isToTell.current = false;
  });
  useEffect(() => {
    if (!isBusy) end();
  }, [isBusy]);
  return {
    refreshing: isAsked && isReloading,
    onRefresh: () => {
      setIsAsked(true);
      isToTell.current = true;
      reload();
    },
  };
}

/**
 * The list of most screens. It says when it loads, has failed or is empty, and fetches the next page at its end.
 * Pulled down it loads anew; browsers have a button for that.
 */
export function RefreshList<Row>({
  list,
  rowKey,
  renderRow,
  rowHeight,
  header,
  emptyText,
  emptyData,
  empty,
  hasReloadButton = true,
  ...props
}: Shared<Row> & { list: ListData<Row> }) {
  const { primary } = usePalette();
  const { rows, isLoading = false, isReloading = false, isFailed = false, loadMore } = list;
  const isBusy = isLoading || isReloading;
  const control = useReloadControl(list);
  const flatList = useRef<FlatList<Row>>(null);
  // Else the results of a new search would be met at their end.
  useEffect(() => {
    if (list.searchKey) flatList.current?.scrollToOffset({ offset: 0, animated: false });
  }, [list.searchKey]);
  // A list that is too short to scroll doesn't always tell that its end is in sight.
  const heights = useRef({ frame: Number.NaN, content: Number.NaN });
  const goOn = () => {
    // A hidden list has no height, and takes that for its end.
    if (!Object.values(heights.current).includes(0)) loadMore?.();
  };
  const fillFrame = (measured: Partial<typeof heights.current>) => {
    const { frame, content } = Object.assign(heights.current, measured);
    if (rows.length > 0 && content <= frame && !list.isMoreFailed) goOn();
  };
  const scroll = {
    keyboardShouldPersistTaps: 'handled',
    automaticallyAdjustKeyboardInsets: true,
    ...props,
    refreshControl: <RefreshControl {...control} colors={[primary.main]} tintColor={primary.main} />,
  } as const;
  const parts = {
    header: (
      <>
        {header}
        {hasReloadButton && (rows.length > 0 || !(isLoading || isFailed)) && (
          <ReloadButton {...control} style={styles.reload} />
        )}
      </>
    ),
    empty:
      isFailed && !isBusy ? (
        <LoadFailure onRetry={control.onRefresh} />
      ) : (
        (!isLoading && !isFailed && empty) || (
          <ListIndicator show={isLoading || isFailed} text={emptyText} componentData={emptyData} />
        )
      ),
    footer: list.isLoadingMore ? (
      <ListIndicator />
    ) : list.isMoreFailed && loadMore ? (
      <LoadFailure onRetry={loadMore} />
    ) : null,
  };
  return rowHeight ? (
    <EvenList
      {...scroll}
      {...parts}
      onEndReached={isBusy ? undefined : loadMore}
      rows={rows}
      rowHeight={rowHeight}
      rowKey={rowKey}
      renderRow={renderRow}
    />
  ) : (
    <FlatList
      ref={flatList}
      onEndReachedThreshold={0.5}
      {...scroll}
      onEndReached={goOn}
      onLayout={(event) => {
        props.onLayout?.(event);
        fillFrame({ frame: event.nativeEvent.layout.height });
      }}
      onContentSizeChange={(width, content) => {
        props.onContentSizeChange?.(width, content);
        fillFrame({ content });
      }}
      data={rows}
      keyExtractor={(row, index) => String(rowKey(row, index))}
      renderItem={({ item }) => <SafeRow row={item} draw={renderRow} />}
      ListHeaderComponent={parts.header}
      ListEmptyComponent={parts.empty}
      ListFooterComponent={parts.footer}
    />
  );
}

/** Browsers can't pull a list down: there this button loads it anew. Phones show none. */
export function ReloadButton({
  refreshing = false,
  onRefresh,
  style,
}: {
  refreshing?: boolean;
  onRefresh: () => void;
  style?: StyleProp<ViewStyle>;
}) {
  const t = useText();
  const { neutral } = usePalette();
  if (Platform.OS !== 'web') return null;
  return (
    <Press
      aria-label={t('more__reload')}
      aria-busy={refreshing}
      disabled={refreshing}
      onPress={onRefresh}
      style={[styles.button, style]}
    >
      {refreshing ? (
        <Spinner size={20} color={neutral.infoGray} />
      ) : (
        <Glyph name="refresh" size={20} color={neutral.infoGray} />
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  // It takes no more room than its drawing, so that the rows start where they do on phones.
  reload: { alignSelf: 'flex-end', marginTop: -12, marginBottom: -8 },
});
