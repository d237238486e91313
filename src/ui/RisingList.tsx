import type { ComponentProps } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { HELP_ROOM } from './insets';
import { useEntrance } from './motion';
import { RefreshList } from './RefreshList';

/** A list of cards that fills its screen and comes in from below, as a whole: rows that come later stand still. */
export function RisingList<Row>(props: ComponentProps<typeof RefreshList<Row>>) {
  const entrance = useEntrance({ y: 60 }, 1_000);
  return (
    <Animated.View style={[styles.fill, entrance]}>
      <RefreshList contentContainerStyle={styles.list} {...props} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingHorizontal: 10, paddingTop: 6, paddingBottom: HELP_ROOM },
});
