/*
 * Loads one of the lists for a phrase and draws its rows as tiles that open the details. The rows
 * of 'mine' can carry a heading above them, and those of 'history' lie in a swipe row with an
 * action to renew.
 */
import { StyleSheet, View } from 'react-native';
import { navigate } from '#/app/services/navigation';
import { tLabel, useText } from '#/i18n';
import { SwipeRow } from '#/ui/blocks/SwipeRow';
import { SwipeRowAction } from '#/ui/blocks/SwipeRowAction';
import { RisingList } from '#/ui/RisingList';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { renewalOf } from '../form/draft';
import { idOf, type ListName, type Moneybox, useMoneyboxes } from '../requests';
import { FundraisingTile, TILE_HEIGHT } from './FundraisingTile';
import { groupHeadings } from './groups';

/** One tab of the moneyboxes: the user's own stand under headings, the finished ones slide open to be renewed. */
export function MoneyboxList({ name, phrase }: { name: ListName; phrase: string }) {
  const t = useText();
  const { neutral } = usePalette();
  const list = useMoneyboxes(name, phrase);
  // The map's keys are the row objects themselves, so `renderRow` must get the same objects as
  // `list.rows`, not copies. Only the first row of a run has an entry: private, private, public,
  // all active, gives headings to the first and the third. The other lists pass no rows and get
  // none.
  const headings = groupHeadings(name === 'mine' ? list.rows : []);

  const renderRow = (moneybox: Moneybox) => {
    const heading = headings.get(moneybox);
    const tile = (
      <FundraisingTile
        moneybox={moneybox}
        onPress={() => navigate('FundraisingDetail', { fundraisingData: moneybox })}
      />
    );
    return (
      <View style={styles.row}>
        {!!heading && (
          <View style={[styles.heading, { borderColor: neutral.lightGray }]}>
            <Text role="heading" aria-level={2} style={[font(18, 'medium'), { color: neutral.darkGray }]}>
              {tLabel(heading)}
            </Text>
          </View>
        )}
        {name === 'history' ? (
          <SwipeRow
            width={55}
            action={(close) => (
              <SwipeRowAction
                rightIcon="redo"
                rightLabel={t('renew')}
                barStyles={styles.action}
                onPress={() => {
                  // `renewalOf` leaves out the id, photo, last day and documents, so the form
                  // opens as a new moneybox with only the texts, amounts, type and emoji filled
                  // in.
                  navigate('FundraisingCreate', renewalOf(moneybox));
                  close();
                }}
              />
            )}
          >
            {tile}
          </SwipeRow>
        ) : (
          tile
        )}
      </View>
    );
  };

  return (
    <RisingList
      list={list}
      rowKey={idOf}
      renderRow={renderRow}
      emptyText={t('fundraising__no_fundraisings')}
    />
  );
}

/**
 * The action takes the height of the tile, not of the whole row, which has a margin below.
 */
const styles = StyleSheet.create({
  row: { marginBottom: 15 },
  heading: { marginHorizontal: 10, marginBottom: 10, paddingStart: 5, borderBottomWidth: 1 },
  action: { height: TILE_HEIGHT, paddingEnd: 1 },
});
