import { memo, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { settingsStorage } from '#/app/services/storage';
import { useText } from '#/i18n';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { SwipeRow } from '#/ui/blocks/SwipeRow';
import { SwipeRowAction } from '#/ui/blocks/SwipeRowAction';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { ListIndicator } from '#/ui/ListIndicator';
import { useEntrance } from '#/ui/motion';
import { ReloadButton } from '#/ui/RefreshList';
import { OperationRow } from '../operations/OperationRow';
import type { UserOperation } from '../operations/userOperation';
import { toggleVisibility } from '../operations/visibility';
import type { LatestOperations as List } from './useLatestOperations';

/** So often the first row shows by itself that it can be slid aside. */
const HINTS = 6;

/** Whether this screen still gives the hint; it counts the screens that had operations to show. */
function useSwipeHint(hasRows: boolean): boolean {
  const [isShown, setIsShown] = useState(false);
  useEffect(() => {
    if (!hasRows) return;
    void settingsStorage.read<{ amount: number }>('appOpenTimes').then((times) => {
      const amount = times?.amount ?? 0;
      if (amount >= HINTS) return;
      setIsShown(true);
      return settingsStorage.setItem('appOpenTimes', { amount: amount + 1 }).catch(() => {});
    });
  }, [hasRows]);
  return isShown;
}

/** The five latest operations, or what is said in their place. */
export function LatestOperations({
  rows,
  isFailed,
  isReloading,
  reload,
  change,
}: Pick<List, 'rows' | 'isFailed' | 'isReloading' | 'change'> & { reload: () => void }) {
  const t = useText();
  const hasHint = useSwipeHint(rows.length > 0);
  const entrance = useEntrance({ y: 40 }, 600);
  // What is reloaded by itself shows no sign of it.
  const [isAsked, setIsAsked] = useState(false);
  return (
    <Animated.View style={entrance}>
      <View style={styles.heading}>
        <SectionLabel label={t('recent_transactions')} />
        <ReloadButton
          refreshing={isAsked && isReloading}
          onRefresh={() => {
            setIsAsked(true);
            reload();
          }}
          style={styles.reload}
        />
      </View>
      {rows.map((row, index) => (
        <Row key={row.operationUuid} row={row} change={change} showPreview={hasHint && index === 0} />
      ))}
      {rows.length === 0 &&
        (isFailed ? (
          <View role="alert">
            <ListIndicator show={false} text={t('something_was_wrong')} />
            <ButtonNext label={t('try_again')} isLoading={isReloading} onPress={reload} />
          </View>
        ) : (
          <ListIndicator
            show={false}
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

/** Drawn anew only when the operation has changed, and not with each visit. */
const Row = memo(function Row({
  row,
  change,
  showPreview,
}: Pick<List, 'change'> & { row: UserOperation; showPreview: boolean }) {
  const t = useText();
  const { navigate } = useNavigation();
  const isShowingHidden = useScreenProps((props) => props.showHiddenOperations);
  return (
    <SwipeRow
      showPreview={showPreview}
      action={(close) => (
        <SwipeRowAction
          rightIcon={row.hidden ? 'eye' : 'eye-slash'}
          rightLabel={t(row.hidden ? 'show' : 'hide')}
          onPress={() => {
            change(toggleVisibility(row, isShowingHidden));
            close();
          }}
        />
      )}
    >
      <OperationRow item={row} navigate={navigate} navigateTo="Home_PreviewOperation" />
    </SwipeRow>
  );
});

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center' },
  reload: { position: 'absolute', end: -8 },
});
