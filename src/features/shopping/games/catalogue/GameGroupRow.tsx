/*
 * Shows one group of games as columns of up to three that snap into place sideways, with the edge
 * of the next in view. Products arrive in pages, are cut into columns at each render, and more are
 * asked for near the end. Scrolling notes the current column in a ref, from which the web arrows
 * reckon their target. One `width` serves as column size, snap interval, list layout and divisor
 * for that column number, so these must stay equal.
 */
import { useRef } from 'react';
import { FlatList, Platform, StyleSheet, View } from 'react-native';
import { usePagedList } from '#/app/services/pagedList';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { BelowTheFold } from '#/ui/BelowTheFold';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { useReducedMotion } from '#/ui/motion';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { font } from '#/ui/theme';
import { type GameProductGroup, groupProducts, type ListedProduct } from '../requests';
import { GameProductBar } from './GameProductBar';

const IN_COLUMN = 3;
/** Columns: one, and the edge of the next. */
const IN_VIEW = 2;
const PADDING = 10;
/** So much of the next column shows. */
const PEEK = 25;

const ARROWS = [
  { by: -1, label: 'previous', glyph: 'chevron-left' },
  { by: 1, label: 'next', glyph: 'chevron-right' },
] as const;

/**
 * Seven products give ceil(7 / 3) = 3 columns of 3, 3 and 1, as `slice` stops at the end by
 * itself. No products give no columns, so a column is never empty and `keyExtractor` can rely on
 * its first product.
 */
const columnsOf = (products: ListedProduct[]) =>
  Array.from({ length: Math.ceil(products.length / IN_COLUMN) }, (_, at) =>
    products.slice(at * IN_COLUMN, (at + 1) * IN_COLUMN),
  );

/** One group of the catalogue, in columns to swipe through. A mouse can't swipe: browsers have arrows too. */
export function GameGroupRow({ group, filters }: { group: GameProductGroup; filters: string }) {
  const t = useText();
  // In a frame 375 wide a column gets 375 - 20 - 25 = 330, which leaves 45 for the next.
  const width = useFrameSize().width - 2 * PADDING - PEEK;
  const isStill = useReducedMotion();
  const products = usePagedList(groupProducts(group, filters));
  const columns = columnsOf(products.rows);

  const list = useRef<FlatList>(null);
  // A ref and not state: it changes while scrolling and nothing drawn depends on it, so it needs
  // no render.
  const shown = useRef(0);
  const turn = (by: number) => {
    // Held within the columns, because `scrollToIndex` throws beyond them. Of three columns, a
    // step on from 2 gives min(2, 3) = 2, and a step back from 0 gives max(0, -1) = 0.
    const index = Math.max(0, Math.min(columns.length - 1, shown.current + by));
    list.current?.scrollToIndex({ index, animated: !isStill });
  };

  // The footer is as wide as what a column leaves of the frame, 45 in the example above; without
  // it the last column couldn't scroll to the start and snap there. `getItemLayout` lets the
  // arrows reach a column that hasn't been measured yet.
  return (
    <View role="group" aria-label={group.name}>
      <View style={styles.heading}>
        <View style={styles.title}>
          <SectionLabel label={group.name} labelStyle={font(16, 'semiBold')} />
        </View>
        {Platform.OS === 'web' &&
          columns.length > 1 &&
          ARROWS.map(({ by, label, glyph }) => (
            <Press
              key={by}
              aria-label={`${t(label)}: ${group.name}`}
              onPress={() => turn(by)}
              style={styles.arrow}
            >
              <Glyph name={glyph} />
            </Press>
          ))}
      </View>
      <FlatList
        ref={list}
        horizontal
        data={columns}
        keyExtractor={([first]) => String(first.product_id)}
        renderItem={({ item, index }: { item: ListedProduct[]; index: number }) => (
          <View style={[styles.column, { width }]}>
            <BelowTheFold when={index >= IN_VIEW}>
              {item.map((product) => (
                <GameProductBar key={product.product_id} product={product} />
              ))}
            </BelowTheFold>
          </View>
        )}
        getItemLayout={(_columns, index) => ({ length: width, offset: width * index, index })}
        ListFooterComponent={<View style={{ width: PEEK + 2 * PADDING }} />}
        snapToInterval={width}
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        initialNumToRender={6}
        onScroll={({ nativeEvent }) => {
          // Rounds to the nearest column: at a width of 330, an offset of 500 is 1.52 columns and
          // counts as 2. `Math.abs` keeps a negative offset from giving a negative column.
          shown.current = Math.round(Math.abs(nativeEvent.contentOffset.x) / width);
        }}
        onEndReachedThreshold={0.5}
        onEndReached={products.loadMore}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', paddingStart: PADDING },
  title: { flex: 1 },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  column: { paddingStart: PADDING },
});
