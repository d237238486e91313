/*
 * Lets the user pick a first and a last day in one calendar that floats above the form. The range
 * belongs to the parent: each press goes out through `onChange` and has to come back as `range`,
 * while only the open state is kept here. A range is empty, half (a first day alone) or full, and
 * the parent sees the half one while the calendar is open. Closing clears a half range, so none is
 * left behind.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { dayText } from '#/app/services/dates';
import { toastText } from '#/app/services/notices';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { Calendar } from '#/ui/forms/Calendar';
import { Field } from '#/ui/forms/Field';
import { PickerBox } from '#/ui/forms/PickerBox';
import { readPicked } from '#/ui/forms/pickedDate';
import { Floating } from '#/ui/layer/Floating';
import { ModalCloseButton } from '#/ui/sheets/ModalCloseButton';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

const POLISH = {
  language: 'pl',
  weekdays: ['Pon.', 'Wt.', 'Śr.', 'Czw.', 'Pt.', 'Sob.', 'Nd.'],
  pickYear: 'Wybierz rok',
  pickMonth: 'Wybierz miesiąc ',
};

/** Days as "YYYY-MM-DD", or empty. */
export interface DayRange {
  start: string;
  end: string;
}

/** The first press in its calendar picks the first day, the second the last one; a day before the first begins anew. */
export function CalendarRangePicker({
  label,
  minDate,
  range: { start, end },
  onChange,
}: {
  label: string;
  minDate: Date;
  range: DayRange;
  onChange: (range: DayRange) => void;
}) {
  const t = useText();
  const { neutral, primary } = usePalette();
  const [isOpen, setIsOpen] = useState(false);
  const isHalf = !!start && !end;
  const [first, last] = [readPicked(start, minDate), readPicked(end, minDate)];

  // Reached from the close button, from the layer's own close request and from OK. With a half
  // range OK doesn't get here: it asks for the last day with a toast and leaves the calendar open.
  const close = () => {
    // Half a range is none.
    if (isHalf) onChange({ start: '', end: '' });
    setIsOpen(false);
  };
  // Comparing texts is enough, as "YYYY-MM-DD" sorts by date. After 2024-05-10, a press on
  // 2024-05-12 completes the range, one on 2024-05-08 becomes the new first day, and the same day
  // again gives a range of one day. Once the range is full, any press starts a new one.
  const pick = (day: string) =>
    onChange(isHalf && day >= start ? { start, end: day } : { start: day, end: '' });

  // A half range shows its first day alone; an empty one gives an empty text, for which the box
  // shows its prompt in a paler colour.
  const shown = end ? `${start} - ${end}` : start;
  return (
    <Field label={label}>
      <PickerBox
        dims={false}
        label={label}
        shown={shown || t('pick_date')}
        color={shown ? neutral.darkGray : neutral.infoGray}
        border={neutral.borderGray}
        isOpen={isOpen}
        onPress={() => setIsOpen(true)}
      >
        <SvgIcon name="calendar" size={25} color={primary.main} />
      </PickerBox>
      <Floating isVisible={isOpen} onRequestClose={close} label={label} place="center">
        <View style={[styles.card, { backgroundColor: neutral.white }]}>
          <View style={styles.head}>
            <Text style={[styles.title, { color: neutral.darkGray }]}>{label}</Text>
            <ModalCloseButton onPress={close} />
          </View>
          <ScrollView>
            <Calendar
              words={POLISH}
              chosen={first}
              until={last}
              start={first ?? minDate}
              minimum={minDate}
              onPick={(day) => pick(dayText(day))}
            />
          </ScrollView>
          <ButtonNext
            inverted
            label="OK"
            onPress={() => (isHalf ? toastText('pick_end_date', 'long') : close())}
            style={styles.button}
          />
        </View>
      </Floating>
    </Field>
  );
}

const styles = StyleSheet.create({
  // Wider than other cards, so that each day has room for a finger.
  card: { flexShrink: 1, marginHorizontal: -8, paddingBottom: 5, borderRadius: 15 },
  head: { flexDirection: 'row', alignItems: 'center', padding: 10 },
  title: { ...font(18, 'semiBold'), flex: 1, paddingStart: 30, textAlign: 'center' },
  button: { width: '50%', alignSelf: 'center' },
});
