/*
 * Shows the time of a `Date` as two scrolling lists and reports a changed copy when a line is
 * pressed. `TimeColumns` does the date arithmetic and asks `isSpanAllowed` about each line;
 * `Column` knows only numbers and keeps the chosen one in view. The first placing happens on
 * layout without animation, later ones in an effect when the chosen number changes.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { isMotionReduced } from '#/ui/motion';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { isSpanAllowed } from './pickedDate';

const ROW = 44;

/** How far a list is scrolled with this line in its middle. */
const placeOf = (line: number, rows: number) => (line - (rows - 1) / 2) * ROW;

/** Hours and minutes of a 24-hour clock, in two lists. */
export function TimeColumns({
  value,
  minimum,
  maximum,
  rows = 5,
  onChange,
}: {
  value: Date;
  minimum?: Date;
  maximum?: Date;
  /** How many lines can be seen; an odd number keeps the chosen one in the middle. */
  rows?: number;
  /**
   * The new time is not brought within the limits here. With a minimum of 11:09 and 12:05 chosen,
   * picking hour 11 reports 11:05, and the caller has to correct it.
   */
  onChange: (value: Date) => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  // Works on a copy, because `setHours` changes the date it is called on and `value` belongs to
  // the caller. The day stays, and milliseconds become 0.
  const at = (hours: number, minutes: number, seconds = 0) => {
    const moment = new Date(value);
    moment.setHours(hours, minutes, seconds, 0);
    return moment;
  };
  // The minutes are checked within this hour, so choosing another hour can change which of them
  // are disabled. An hour is checked as a whole span, from its first second to its last.
  const hour = value.getHours();
  return (
    <View style={[styles.columns, { height: rows * ROW }]}>
      <Column
        label={t('more__hour')}
        count={24}
        rows={rows}
        chosen={hour}
        isAllowed={(hours) => isSpanAllowed(at(hours, 0), at(hours, 59, 59), minimum, maximum)}
        onPick={(hours) => onChange(at(hours, value.getMinutes()))}
      />
      <Text style={[font(24, 'medium'), { color: neutral.darkGray }]}>:</Text>
      <Column
        label={t('more__minute')}
        count={60}
        rows={rows}
        chosen={value.getMinutes()}
        isAllowed={(minutes) => isSpanAllowed(at(hour, minutes), at(hour, minutes, 59), minimum, maximum)}
        onPick={(minutes) => onChange(at(hour, minutes))}
      />
    </View>
  );
}

function Column({
  label,
  count,
  rows,
  chosen,
  isAllowed,
  onPick,
}: {
  label: string;
  count: number;
  rows: number;
  chosen: number;
  isAllowed: (number: number) => boolean;
  onPick: (number: number) => void;
}) {
  const { neutral, primary } = usePalette();
  const list = useRef<ScrollView>(null);
  // The number the list was last moved to. It starts as the chosen one, so the effect does nothing
  // on mount and leaves the first placing to `onLayout`.
  const shown = useRef(chosen);
  useEffect(() => {
    if (shown.current === chosen) return;
    shown.current = chosen;
    // The limits can change it, too, to one out of sight.
    list.current?.scrollTo({ y: placeOf(chosen, rows), animated: !isMotionReduced() });
  }, [chosen, rows]);
  return (
    <ScrollView
      ref={list}
      role="group"
      aria-label={label}
      showsVerticalScrollIndicator={false}
      style={[styles.column, { height: rows * ROW }]}
      onLayout={() => list.current?.scrollTo({ y: placeOf(chosen, rows), animated: false })}
    >
      {Array.from({ length: count }, (_, number) => {
        const isOn = number === chosen;
        // Independent of `isOn`: a number outside the limits stays in the list, dimmed and
        // disabled, and keeps its fill if it is the chosen one.
        const isOff = !isAllowed(number);
        return (
          <Press
            key={number}
            aria-label={`${label} ${number}`}
            aria-pressed={isOn}
            accessibilityState={{ selected: isOn }}
            disabled={isOff}
            onPress={() => onPick(number)}
            style={[styles.row, isOn && { backgroundColor: primary.main }]}
          >
            <Text
              style={[
                font(18, isOn ? 'semiBold' : 'regular'),
                { color: isOn ? '#000' : neutral.darkGray, opacity: isOff ? 0.35 : 1 },
              ]}
            >
              {String(number).padStart(2, '0')}
            </Text>
          </Press>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  column: { flexGrow: 0, width: 90 },
  row: { height: ROW, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
