/*
 * Shows a window in which one junction is picked, either as the entry or as the exit of a
 * motorway. The parent owns the visibility and the list, while the direction of the list is kept
 * here. A press on a row first stores the choice and then closes the window, and the parent hears
 * of it through `onSelect` after that.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { Floating } from '#/ui/layer/Floating';
import { useChosen } from '#/ui/layer/useChosen';
import { useFrameSize } from '#/ui/PhoneFrame';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { EDGE, EDGE_COLOR, font, usePalette } from '#/ui/theme';
import type { Junction } from '../requests';

/**
 * The keys equal the names of the junction fields in `Plan`, so that `EtollJunctionStep` can use
 * an `End` directly as the field to change. `as const` keeps the icon and text names as literals.
 */
export const ENDS = {
  entry: {
    icon: 'motorwayEnter',
    label: 'etoll__motorway_enter',
    title: 'etoll__motorway_enter_pick',
    action: 'StartJunctionPick',
  },
  exit: {
    icon: 'motorwayExit',
    label: 'etoll__motorway_exit',
    title: 'etoll__motorway_exit_pick',
    action: 'EndJunctionPick',
  },
} as const;

export type End = keyof typeof ENDS;

/** The junctions along the road, in either direction. `onSelect` runs once it has gone. */
export function JunctionPickerModal({
  isVisible,
  setIsVisible,
  end,
  junctionData,
  onSelect,
}: {
  isVisible: boolean;
  setIsVisible: (isVisible: boolean) => void;
  /**
   * Changes only the icon and the title; which junctions are on offer is up to `junctionData`.
   */
  end: End;
  /**
   * In the order along the road, since the rows are joined by a drawn line.
   */
  junctionData: Junction[];
  onSelect: (junction: Junction) => void;
}) {
  const t = useText();
  const { background, neutral, primary } = usePalette();
  const { height } = useFrameSize();
  // Outlives a closed window, because the parent keeps this component mounted: a list turned round
  // for the entry is still turned round for the exit.
  const [isReversed, setIsReversed] = useState(false);
  const { choose, onHidden } = useChosen(isVisible);
  const close = () => setIsVisible(false);
  // `reverse` works in place, so it gets a copy and the parent's array keeps its order. The swap
  // button is labelled from the last row to the first: rows A, B, C read "C - A", the direction a
  // press leads to.
  const rows = isReversed ? [...junctionData].reverse() : junctionData;
  const title = t(ENDS[end].title);
  // Between half and 70% of the frame: 400 to 560 for a height of 800.
  const size = { minHeight: height * 0.5, maxHeight: height * 0.7 };

  return (
    <Floating isVisible={isVisible} onRequestClose={close} onHidden={onHidden} label={title} place="center">
      <View style={[styles.window, size, { backgroundColor: background.main }]}>
        <View style={styles.head}>
          <Press aria-label={t('close_modal')} onPress={close} style={styles.button}>
            <Glyph name="arrowleft" />
          </Press>
          <SvgIcon name={ENDS[end].icon} size={22} color={primary.main} />
          <Text role="heading" style={[font(16, 'semiBold'), { flex: 1, color: neutral.darkGray }]}>
            {title}
          </Text>
          <Press
            aria-label={`${rows.at(-1)?.name} - ${rows[0]?.name}`}
            onPress={() => setIsReversed(!isReversed)}
            style={styles.button}
          >
            <Glyph name="arrowup" size={18} />
            <Glyph name="arrowdown" size={18} style={styles.swap} />
          </Press>
        </View>
        <ScrollView contentContainerStyle={styles.rows}>
          {rows.map((junction, place) => (
            <Press
              key={junction.id}
              onPress={() => {
                // The choice is stored before closing starts and `onSelect` waits for the window
                // to go. Called at once, it could ask for the exit by making the picker visible,
                // and `close` would undo that straight away.
                choose(() => onSelect(junction));
                close();
              }}
              style={styles.row}
            >
              <View style={styles.stop}>
                <View style={[styles.road, place > 0 && { backgroundColor: primary.main }]} />
                <View style={[styles.dot, { borderColor: primary.main }]} />
                <View style={[styles.road, place < rows.length - 1 && { backgroundColor: primary.main }]} />
              </View>
              <Text style={[font(16), { flex: 1, color: neutral.darkGray }]}>{junction.name}</Text>
            </Press>
          ))}
        </ScrollView>
      </View>
    </Floating>
  );
}

/**
 * `stop` stretches over the full row, so the `road` pieces above and below each dot meet those of
 * the neighbouring rows. The outer pieces of the first and the last row get no colour but still
 * take up space, which keeps the dots centred.
 */
const styles = StyleSheet.create({
  window: { borderRadius: 20, overflow: 'hidden', boxShadow: EDGE },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 6,
    borderBottomWidth: 1,
    borderColor: EDGE_COLOR,
  },
  button: { flexDirection: 'row', width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  swap: { marginStart: -6 },
  rows: { paddingVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20, minHeight: 48, paddingHorizontal: 20 },
  stop: { alignSelf: 'stretch', alignItems: 'center' },
  road: { flex: 1, width: 3 },
  dot: { width: 16, height: 16, borderRadius: 8, borderWidth: 3 },
});
