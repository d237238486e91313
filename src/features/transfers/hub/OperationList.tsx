import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { searchedUntil } from '#/app/services/dates';
import { useScreenProps } from '#/app/services/screenProps';
import { HideableOperation, OPERATION_HEIGHT, type UserOperation } from '#/features/home';
import { useText } from '#/i18n';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { ListIndicator } from '#/ui/ListIndicator';
import { RisingList } from '#/ui/RisingList';
import { useOperations } from './requests';

/** The operations that a search finds, each with its action to hide it. */
export function OperationList({
  search,
  untilToday = false,
  emptyHint,
  start,
}: {
  search: object;
  /** Read anew at each drawing: a list may stay open past midnight. */
  untilToday?: boolean;
  /** What a list without operations says besides. */
  emptyHint?: string;
  /** The button in it, which leads to the first one. */
  start?: { label: string; onPress: () => void };
}) {
  const t = useText();
  const hidden = useScreenProps((props) => props.showHiddenOperations);
  const list = useOperations({ ...search, ...(untilToday && { dateTo: searchedUntil() }) }, hidden);

  const { change } = list;
  const renderRow = useCallback(
    (item: UserOperation) => <HideableOperation item={item} change={change} navigateTo="PreviewOperation" />,
    [change],
  );
  return (
    <RisingList
      list={list}
      rowKey={({ operationUuid }) => operationUuid}
      renderRow={renderRow}
      rowHeight={OPERATION_HEIGHT}
      emptyText={t('no_transaction')}
      empty={
        (emptyHint !== undefined || start !== undefined) && (
          <View style={styles.empty}>
            <ListIndicator
              show={false}
              text={t('no_transaction')}
              componentData={emptyHint ? [{ label: t('no_transaction'), description: emptyHint }] : undefined}
            />
            {start && <PrimaryButton inverted {...start} style={styles.start} />}
          </View>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: 6 },
  start: { paddingHorizontal: 40 },
});
