/*
 * Shows a date, a time or both as text in a box, and opens a sheet to pick another. The text from
 * the owner is read into a Date for the picker, which works on a draft of its own, and the result
 * goes back as text or as a Date. The sheet is opened by the field itself or, when `show` is
 * given, by the owner. A day alone is reported on its press, while anything with a time waits for
 * the button.
 */
import { useState } from 'react';
import { Keyboard, ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { clock } from '#/app/services/clock';
import { writePicked } from '#/app/services/dates';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { useIsDark, usePalette } from '#/ui/theme';
import { Calendar } from './Calendar';
import { Field, PLACEHOLDER } from './Field';
import { PickerBox } from './PickerBox';
import { PickerSheet } from './PickerSheet';
import { readPicked, withinLimits } from './pickedDate';
import { TimeColumns } from './TimeColumns';
import { borderColor } from './validity';

/**
 * "countdown" gets the time columns without a calendar, just as "time" does.
 */
type Mode = 'date' | 'time' | 'datetime' | 'countdown';

/**
 * The type of `resultFormat` decides what `onChange` gets: a string with a format, a Date without
 * one.
 */
interface DateTimeFieldProps<Format extends string | undefined> {
  /** "YYYY-MM-DD", "YYYY-MM-DDTHH:mm" or, in the mode "time", "HH:mm"; in the phone's own time. */
  value?: string | null;
  /** Gets the picked moment in `resultFormat`, or as a date without one. Closing the picker picks nothing. */
  onChange?: (value: Format extends string ? string : Date) => void;
  resultFormat?: Format;
  mode?: Mode;
  /** One look serves all platforms. */
  display?: 'default' | 'spinner' | 'calendar' | 'clock';
  minimumDate?: Date;
  maximumDate?: Date;
  /** When given, the owner opens and closes the picker: `onPress` asks for it. */
  show?: boolean;
  /**
   * Called on each opening. With `show` given it is also called to close, so such an owner has to
   * flip its state on each call.
   */
  onPress?: () => void;
  label?: string;
  required?: boolean;
  showRequired?: boolean;
  /**
   * Left out, it counts as valid for a field that has a value; only `false` brings the error.
   */
  isValid?: boolean;
  error?: string;
  style?: StyleProp<ViewStyle>;
}

/** A day, a time or both, picked from a sheet. */
export function DateTimeField<Format extends string | undefined = undefined>({
  value,
  onChange,
  resultFormat,
  mode = 'date',
  minimumDate,
  maximumDate,
  show,
  onPress,
  label,
  required = false,
  showRequired,
  isValid,
  error,
  style,
}: DateTimeFieldProps<Format>) {
  const t = useText();
  const palette = usePalette();
  const isDark = useIsDark();
  const [isOwnOpen, setIsOwnOpen] = useState(false);
  const [touched, setTouched] = useState(false);
  const [seen, setSeen] = useState(value);
  // Compares with the value of the last render, so a value that changes from outside also counts
  // as touched. `seen` has to be set here, or the condition would stay true and render without
  // end.
  if (seen !== value) {
    setSeen(value);
    setTouched(true);
  }
  const prompt = t(mode === 'time' ? 'pick_time' : 'pick_date');
  const border = borderColor(palette, {
    isValid: !!value && isValid !== false,
    required,
    touched: touched && required,
  });
  // "2024-05-03T14:30" is shown as "2024-05-03 14:30".
  const shown = value ? value.replace('T', ' ') : prompt;

  const isOpen = show ?? isOwnOpen;
  const open = () => {
    Keyboard.dismiss();
    if (show === undefined) {
      setIsOwnOpen(true);
      setTouched(true);
    }
    onPress?.();
  };
  // An owner's `show` that is already false is left alone, since another `onPress` would ask to
  // open the sheet again.
  const close = () => {
    if (show === undefined) setIsOwnOpen(false);
    else if (show) onPress?.();
  };
  return (
    <Field
      label={label}
      isMarked={showRequired && required}
      error={touched && !!value && isValid === false && (error ?? t('validation_error'))}
      style={style}
    >
      <PickerBox
        dims={false}
        label={label}
        shown={shown}
        color={value ? palette.neutral.darkGray : isDark ? PLACEHOLDER : palette.neutral.infoGray}
        border={border}
        isOpen={isOpen}
        onPress={open}
        style={{ paddingEnd: 9 }}
      >
        <SvgIcon name="calendar" size={25} color={palette.primary.main} />
      </PickerBox>
      <PickerSheet isVisible={isOpen} onClose={close} label={label || prompt}>
        <Picker
          mode={mode}
          value={value ? readPicked(value, new Date(clock.now())) : undefined}
          minimum={minimumDate}
          maximum={maximumDate}
          onPick={(date) => {
            close();
            // The cast is needed because TypeScript can't tie the presence of `resultFormat` to
            // the conditional type of the argument.
            onChange?.((resultFormat ? writePicked(date, resultFormat) : date) as any);
          }}
        />
      </PickerSheet>
    </Field>
  );
}

function Picker({
  mode,
  value,
  minimum,
  maximum,
  onPick,
}: {
  mode: Mode;
  value?: Date;
  minimum?: Date;
  maximum?: Date;
  onPick: (date: Date) => void;
}) {
  const t = useText();
  // Worked out once, when the picker mounts. Without a value it begins at the current time, drawn
  // into the limits.
  const [draft, setDraft] = useState(() => withinLimits(value ?? new Date(clock.now()), minimum, maximum));
  const hasTime = mode !== 'date';
  // Changes a copy, as the draft is state, and keeps its time of day. Year, month and day are set
  // in one call: moving 31 January to February by the month alone would end up in March.
  const pickDay = (day: Date) => {
    const date = new Date(draft);
    date.setFullYear(day.getFullYear(), day.getMonth(), day.getDate());
    // With a minimum of 10:00 on the picked day, a draft of 08:00 would lie too early, so the
    // limits are applied again.
    if (hasTime) setDraft(withinLimits(date, minimum, maximum));
    else onPick(date);
  };
  // In the mode "date" without a value no day is passed as chosen, so the calendar doesn't show
  // its starting day as if it were picked. With a time the draft is marked, because the button
  // would hand it over.
  return (
    <>
      <ScrollView style={{ flexGrow: 0 }}>
        {(mode === 'date' || mode === 'datetime') && (
          <Calendar
            chosen={value || hasTime ? draft : undefined}
            start={draft}
            minimum={minimum}
            maximum={maximum}
            onPick={pickDay}
          />
        )}
        {hasTime && (
          <TimeColumns
            value={draft}
            minimum={minimum}
            maximum={maximum}
            rows={mode === 'datetime' ? 3 : 5}
            // Another hour can bring the minutes that stay out of the limits.
            onChange={(time) => setDraft(withinLimits(time, minimum, maximum))}
          />
        )}
      </ScrollView>
      {hasTime && (
        <View style={{ paddingHorizontal: 20, paddingTop: 10 }}>
          <ButtonNext inverted label={t('more__choose')} onPress={() => onPick(draft)} />
        </View>
      )}
    </>
  );
}
