/*
 * Draws a list row that slides in on mount and offers up to two actions, by swiping or through a
 * sheet opened by a press. Both ways are built from the same edit and remove options, so they stay
 * in step. A row with neither handler is a plain card that can't be swiped or pressed.
 */
import { type ReactNode, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { SwipeRow } from '#/ui/blocks/SwipeRow';
import { SwipeRowAction } from '#/ui/blocks/SwipeRowAction';
import { useCard } from '#/ui/cards/useCard';
import { useEntrance } from '#/ui/motion';
import { Press } from '#/ui/Press';
import { themes } from '#/ui/palettes';
import { type Option, OptionsSheet } from '#/ui/sheets/OptionsSheet';

const ACTION_WIDTH = 62;

/** A row of a list. Its actions lie behind it, and a press offers them too. */
export function SwipeCard({
  onEdit,
  onRemove,
  showHint,
  children,
}: {
  onEdit?: () => void;
  /**
   * Leaving out both this and onEdit also makes showHint idle, since only the swipeable branch
   * reads it.
   */
  onRemove?: () => void;
  /** Slides aside for a moment. */
  showHint?: boolean;
  children: ReactNode;
}) {
  const t = useText();
  const card = [useCard(), styles.card];
  const entrance = useEntrance({ x: 10 }, 600);
  const [isOffering, setIsOffering] = useState(false);
  const edit: Option | undefined = onEdit && { icon: 'edit', label: t('edit'), onPress: onEdit };
  const remove: Option | undefined = onRemove && { icon: 'trash-alt', label: t('delete'), onPress: onRemove };
  // Editing takes the end side and pushes removal to the start. With both handlers atEnd is edit
  // and atStart is remove; with onRemove alone atEnd is remove and atStart stays undefined.
  const [atEnd, atStart] = edit ? [edit, remove] : [remove];

  // Gives undefined for a missing option, so that side gets no action. The options are compared by
  // identity, which is how removal gets its own colour on whichever side it lies.
  const behind = (option: Option | undefined) =>
    option &&
    ((close: () => void) => (
      <SwipeRowAction
        rightIcon={option.icon}
        rightLabel={option.label}
        color={option === remove ? themes.default.amount.out : undefined}
        barStyles={option === atStart ? styles.start : styles.end}
        onPress={() => {
          // The row is told to close before the action runs, as the action may open a sheet or
          // leave the screen.
          close();
          option.onPress();
        }}
      />
    ));

  return (
    <Animated.View style={[styles.row, entrance]}>
      {atEnd ? (
        <SwipeRow
          action={behind(atEnd)}
          width={ACTION_WIDTH}
          startAction={behind(atStart)}
          startWidth={ACTION_WIDTH}
          showPreview={showHint}
        >
          <Press dims={false} aria-haspopup="menu" onPress={() => setIsOffering(true)} style={card}>
            {children}
          </Press>
        </SwipeRow>
      ) : (
        <View style={card}>{children}</View>
      )}
      <OptionsSheet
        isVisible={isOffering}
        onClose={() => setIsOffering(false)}
        options={[edit ?? false, remove ?? false]}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { marginBottom: 8 },
  card: {
    minHeight: 70,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 4,
  },
  start: { alignItems: 'flex-start' },
  end: { paddingEnd: 0 },
});
