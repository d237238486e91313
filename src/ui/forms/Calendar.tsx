/*
 * Draws one month as a grid of days, and lets the user jump through a list of years and then the
 * twelve months of the year taken. The view and the month on show are state of the calendar; the
 * chosen day belongs to the owner and comes back as a prop after `onPick`. Days, months and years
 * are drawn by the same cell function, which the year list receives as its child. Paging and
 * choosing a year or month only move the view, and nothing is reported until a day is pressed.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { languageTag, useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { isDayAllowed, isSpanAllowed, weeksOf } from './pickedDate';

interface CalendarProps {
  /**
   * Marks a day but doesn't decide which month opens; that is up to `start`.
   */
  chosen?: Date;
  /** The last day of a range that begins with `chosen`. */
  until?: Date;
  /** The month that is shown first. */
  start: Date;
  minimum?: Date;
  maximum?: Date;
  /** For a form that is written in one language, whatever the app's. The week begins on Monday. */
  words?: { language: string; weekdays: string[]; pickYear: string; pickMonth: string };
  /**
   * Gets the day at midnight in local time, so a caller that cares about the hour has to add it.
   */
  onPick: (day: Date) => void;
}

/**
 * Where the list of years begins when there is no minimum.
 */
const FIRST_YEAR = 1900;
/**
 * How far the list of years runs beyond the current one when there is no maximum.
 */
const YEARS_AHEAD = 30;
/**
 * The full height of a row of years. A cell is 4 lower and has a margin of 2 above and below,
 * which adds up to 52 again; the scroll position in Years relies on that sum.
 */
const YEAR_ROW = 52;
/**
 * Sets both the width of a year's cell and the row that Years scrolls to, so the two can't drift
 * apart.
 */
const IN_ROW = 4;

/** A month to pick a day from. Its title leads to all years, and from there to the months. */
export function Calendar({ chosen, until, start, minimum, maximum, words, onPick }: CalendarProps) {
  const t = useText();
  const { neutral, primary } = usePalette();
  // Nobody pages back thirty years to a birthday.
  const isPast = !chosen && !minimum && maximum && !isDayAllowed(new Date(clock.now()), minimum, maximum);
  // The state takes its first value from the props once. A `start` or limit that changes later
  // doesn't move a calendar that is already mounted.
  const [view, setView] = useState<'days' | 'months' | 'years'>(isPast ? 'years' : 'days');
  // `isGuess` says that the year comes from `start` and not from the user. The list of years then
  // marks none and scrolls to thirty years earlier. Later calls of `setShown` leave the flag out,
  // which ends the guess.
  const [shown, setShown] = useState<{ year: number; month: number; isGuess?: boolean }>({
    year: start.getFullYear(),
    month: start.getMonth(),
    isGuess: Boolean(isPast),
  });
  const { year, month, isGuess } = shown;

  // Plain "en" is then narrowed to British English, which puts the day before the month, as in "5
  // March 2024".
  const language = words?.language ?? languageTag();
  const locale = language === 'en' ? 'en-GB' : language;
  // Making a format takes far longer than using it: one serves a whole page.
  const writer = (options: Intl.DateTimeFormatOptions) => {
    // Latin digits are forced so that titles and spoken names match the day numbers, which are
    // written with String in any language.
    const format = new Intl.DateTimeFormat(locale, { ...options, numberingSystem: 'latn' });
    return (day: Date) => format.format(day);
  };
  const dayName = writer({ day: 'numeric', month: 'long', year: 'numeric' });
  const weekdayName = writer({ weekday: 'short' });
  const monthName = writer({ month: 'long' });
  const titleOf = writer({ month: 'long', year: 'numeric' });
  // Tests the month as a span from its first midnight to 23:59 on its last day. Day 0 of the next
  // month is that last day: for `at` = 1 in 2024 it is 29 February. The arrows may pass -1 or 12,
  // which Date carries into the neighbouring year.
  const isMonthAllowed = (at: number) =>
    isSpanAllowed(new Date(year, at, 1), new Date(year, at + 1, 0, 23, 59), minimum, maximum);
  // Reduced to the date's text, because a day cell stands at midnight and would hardly ever equal
  // the current moment.
  const today = new Date(clock.now()).toDateString();
  // Date carries the month over the year's end: December 2024 is month 11, and 11 + 1 gives
  // January 2025. Day 1 exists in every month, so nothing spills into the one after.
  const step = (by: number) => {
    const next = new Date(year, month + by, 1);
    setShown({ year: next.getFullYear(), month: next.getMonth() });
  };

  // The width also picks the shape: a cell as wide as DAY gets the round mark, others get the wide
  // one.
  const cell = (key: string | number, label: string, { width, isOn, isOff, isToday, name, press }: Cell) => (
    <Press
      key={key}
      aria-label={name}
      aria-pressed={isOn}
      accessibilityState={{ selected: isOn }}
      disabled={isOff}
      onPress={press}
      style={[styles.cell, { width }]}
    >
      <View
        style={[
          styles.mark,
          width !== DAY && styles.wide,
          isToday && { borderWidth: 1, borderColor: primary.secondary },
          isOn && { backgroundColor: primary.main },
        ]}
      >
        <Text
          style={[
            font(15, isOn ? 'semiBold' : 'regular'),
            {
              color: isOn ? '#000' : neutral.darkGray,
              opacity: isOff ? 0.35 : 1,
              textTransform: 'capitalize',
            },
          ]}
        >
          {label}
        </Text>
      </View>
    </Press>
  );

  return (
    <View style={styles.calendar}>
      <View style={styles.head}>
        <Arrow
          name="chevron-left"
          label={t('more__previous_month')}
          isOff={view !== 'days' || !isMonthAllowed(month - 1)}
          onPress={() => step(-1)}
        />
        <Press
          aria-expanded={view !== 'days'}
          onPress={() => setView(view === 'days' ? 'years' : 'days')}
          style={styles.title}
        >
          <Text style={[font(16, 'medium'), { color: neutral.darkGray, textTransform: 'capitalize' }]}>
            {view === 'months' ? year : titleOf(new Date(year, month, 1))}
          </Text>
          <Glyph name={view === 'days' ? 'caretdown' : 'chevron-up'} size={20} color={neutral.darkGray} />
        </Press>
        <Arrow
          name="chevron-right"
          label={t('more__next_month')}
          isOff={view !== 'days' || !isMonthAllowed(month + 1)}
          onPress={() => step(1)}
        />
      </View>

      {view === 'days' && (
        <>
          <View style={styles.week} aria-hidden>
            {/* The first of January 2024 was a Monday. */}
            {[1, 2, 3, 4, 5, 6, 7].map((day) => (
              <Text key={day} style={[font(12), styles.weekday, { color: neutral.infoGray }]}>
                {words?.weekdays[day - 1] ?? weekdayName(new Date(2024, 0, day))}
              </Text>
            ))}
          </View>
          {weeksOf(year, month).map((week, index) => (
            <View key={`${year}-${month}-${index}`} style={styles.week}>
              {week.map((number, at) => {
                // A place without a day still takes up its column; otherwise the days of a partly
                // filled week would slide under the wrong weekdays.
                if (!number) return <View key={`gap${at}`} style={{ width: DAY }} />;
                const day = new Date(year, month, number);
                // The limit check doubles as the test for the marked range, with `chosen` as
                // minimum and `until` as maximum. Without `until`, both ends are the chosen day
                // and it alone is marked.
                return cell(number, String(number), {
                  width: DAY,
                  name: dayName(day),
                  isOn: !!chosen && isDayAllowed(day, chosen, until ?? chosen),
                  isToday: day.toDateString() === today,
                  isOff: !isDayAllowed(day, minimum, maximum),
                  press: () => onPick(day),
                });
              })}
            </View>
          ))}
        </>
      )}
      {view !== 'days' && words && (
        <Text style={[font(14), { color: neutral.infoGray, textAlign: 'center' }]}>
          {view === 'years' ? words.pickYear : words.pickMonth}
        </Text>
      )}
      {view === 'months' && (
        <View style={styles.grid}>
          {Array.from({ length: 12 }, (_, at) =>
            cell(at, monthName(new Date(year, at, 1)), {
              width: '33.33%',
              isOn: at === month,
              isOff: !isMonthAllowed(at),
              press: () => {
                setShown({ year, month: at });
                setView('days');
              },
            }),
          )}
        </View>
      )}
      {view === 'years' && (
        <Years year={isGuess ? year - 30 : year} minimum={minimum} maximum={maximum}>
          {(at) =>
            cell(at, String(at), {
              width: `${100 / IN_ROW}%`,
              isOn: !isGuess && at === year,
              // Keeps the month for now, since the list of months follows and marks it.
              press: () => {
                setShown({ year: at, month });
                setView('months');
              },
            })
          }
        </Years>
      )}
    </View>
  );
}

interface Cell {
  /**
   * Has to be the very string DAY for a day, because `cell` compares the two.
   */
  width: `${number}%`;
  isOn?: boolean;
  isOff?: boolean;
  isToday?: boolean;
  name?: string;
  press: () => void;
}

/**
 * Lists the years between the limits, both ends included, and leaves the drawing of each to its
 * child function.
 */
function Years({
  year,
  minimum,
  maximum,
  children,
}: {
  /**
   * The year to scroll to, which need not be the one that is marked.
   */
  year: number;
  minimum?: Date;
  maximum?: Date;
  children: (year: number) => React.ReactNode;
}) {
  // The list can only be scrolled once it has a size, hence the call in `onLayout` and not during
  // rendering.
  const list = useRef<ScrollView>(null);
  const first = minimum?.getFullYear() ?? FIRST_YEAR;
  const last = maximum?.getFullYear() ?? new Date(clock.now()).getFullYear() + YEARS_AHEAD;
  // Counted from 0. For 2024 in a list from 1900 it is 124 / 4 = 31, and the list scrolls to (31 -
  // 2) * 52 = 1508, which leaves two rows in view above the year.
  const row = Math.floor((year - first) / IN_ROW);
  return (
    <ScrollView
      ref={list}
      style={styles.years}
      onLayout={() => list.current?.scrollTo({ y: (row - 2) * YEAR_ROW, animated: false })}
    >
      <View style={styles.grid}>
        {Array.from({ length: last - first + 1 }, (_, at) => children(first + at))}
      </View>
    </ScrollView>
  );
}

function Arrow({
  name,
  label,
  isOff,
  onPress,
}: {
  name: 'chevron-left' | 'chevron-right';
  label: string;
  isOff: boolean;
  onPress: () => void;
}) {
  const { neutral } = usePalette();
  return (
    <Press
      aria-label={label}
      disabled={isOff}
      onPress={onPress}
      style={[styles.arrow, isOff && { opacity: 0.2 }]}
    >
      <Glyph name={name} color={neutral.darkGray} />
    </Press>
  );
}

/**
 * Slightly less than a seventh: seven of them make 99.96%, so rounding doesn't push the last day
 * out of its week.
 */
const DAY = '14.28%';

const styles = StyleSheet.create({
  calendar: { paddingHorizontal: 12, minHeight: 370 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44, paddingHorizontal: 12 },
  arrow: { width: 48, height: 44, alignItems: 'center', justifyContent: 'center' },
  week: { flexDirection: 'row' },
  weekday: { width: DAY, textAlign: 'center', paddingVertical: 6 },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  years: { height: 320 },
  cell: { height: YEAR_ROW - 4, marginVertical: 2, alignItems: 'center', justifyContent: 'center' },
  mark: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  wide: { width: '90%' },
});
