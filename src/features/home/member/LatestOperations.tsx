/*
 * Shows the newest operations on the home screen and, the first few times, hints that a row can be
 * slid aside. Loading belongs to the `list` it is given; the heading's button and the retry share
 * one reload control. The count of hints lives in `settingsStorage`, so it outlasts the app's
 * being closed.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { settingsStorage } from '#/app/services/storage';
import { useText } from '#/i18n';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { ListIndicator } from '#/ui/ListIndicator';
import { LoadFailure } from '#/ui/LoadFailure';
import { useEntrance } from '#/ui/motion';
import { type ListData, ReloadButton, useReloadControl } from '#/ui/RefreshList';
import { HideableOperation } from '../operations/HideableOperation';
import type { UserOperation } from '../operations/userOperation';
import type { LatestOperations as List } from './useLatestOperations';

/** So often the first row shows by itself that it can be slid aside. */
const HINTS = 6;

/** The row that gives the hint, on the first screens that have operations to show. No other follows it. */
function useSwipeHint(rows: UserOperation[]): UserOperation['operationUuid'] | undefined {
  const [hinting, setHinting] = useState<UserOperation['operationUuid']>();
  // The stored count arrives later than the effect began. As an effect event this reads the rows
  // of the latest render, without making them a dependency that would start the effect again.
  const begin = useEffectEvent((amount: number) => {
    // Stored counts 0 to 5 give a hint, which makes six. The sixth stores 6, and from then on this
    // returns early.
    if (amount >= HINTS) return;
    setHinting(rows[0]?.operationUuid);
    void settingsStorage.keep('appOpenTimes', { amount: amount + 1 });
  });
  // Just whether there are rows matters to the effect. A reload that brings other rows doesn't use
  // up another hint, and an empty list uses none.
  const hasRows = rows.length > 0;
  useEffect(() => {
    if (!hasRows) return;
    void settingsStorage.read<{ amount: number }>('appOpenTimes').then((times) => begin(times?.amount ?? 0));
  }, [hasRows]);
  // Holds the operation's id, not its position, so the hint stays with its row when newer
  // operations come in above it.
  return hinting;
}

/** The five latest operations, or what is said in their place. */
export function LatestOperations({ list }: { list: ListData<UserOperation> & Pick<List, 'change'> }) {
  const t = useText();
  // A failure is told only in place of an empty list; rows that are already there stay when a
  // reload fails.
  const { rows, isFailed = false, isReloading, change } = list;
  const hinting = useSwipeHint(rows);
  const entrance = useEntrance({ y: 40 }, 600);
  const control = useReloadControl(list);
  return (
    <Animated.View style={entrance}>
      <View style={styles.heading}>
        <SectionLabel label={t('recent_transactions')} labelStyle={styles.title} />
        <ReloadButton {...control} style={styles.reload} />
      </View>
      {rows.map((row) => (
        <HideableOperation
          key={row.operationUuid}
          item={row}
          change={change}
          navigateTo="Home_PreviewOperation"
          showPreview={row.operationUuid === hinting}
        />
      ))}
      {rows.length === 0 &&
        (isFailed && !isReloading ? (
          <LoadFailure onRetry={control.onRefresh} />
        ) : (
          <ListIndicator
            show={isFailed}
            componentData={[
              {
                label: t('no_recent_transactions'),
                description: t('no_recent_transactions__description'),
              },
            ]}
          />
        ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center' },
  title: { marginEnd: 40 },
  reload: { position: 'absolute', end: -8 },
});
