/*
 * Offers two fields for picking one value from a list, both built on the same box and sheet. The
 * inner part owns only whether the sheet is open; the chosen value belongs to the owner, who gets
 * each pick and must pass it back for it to show. The fields differ in how they treat a value
 * outside the list: one reports a replacement, the other just shows its first entry. Both derive
 * the border from validity, need and whether the field was touched.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, useInactiveText, usePalette } from '#/ui/theme';
import { Field } from './Field';
import { PickerBox } from './PickerBox';
import { PickerSheet } from './PickerSheet';
import { borderColor, type FieldValidity, isEmpty } from './validity';

export interface SelectItem {
  value: any;
  label: string;
}

/** The box with the chosen item and the sheet with all of them. */
function Select({
  label,
  items,
  selectedValue,
  shown,
  border,
  isDisabled,
  itemStyle,
  onOpen,
  onPick,
}: {
  label?: string;
  items: readonly SelectItem[];
  selectedValue: unknown;
  shown: string;
  border: string;
  isDisabled?: boolean;
  itemStyle?: StyleProp<TextStyle>;
  /**
   * Called on each press on the box, before the sheet opens.
   */
  onOpen?: () => void;
  onPick: (value: any) => void;
}) {
  const t = useText();
  const { neutral, primary } = usePalette();
  const inactiveText = useInactiveText();
  const [isOpen, setIsOpen] = useState(false);
  const open = () => {
    onOpen?.();
    setIsOpen(true);
  };
  return (
    <>
      <PickerBox
        label={label}
        shown={shown}
        color={isDisabled ? inactiveText : neutral.darkGray}
        border={border}
        isOpen={isOpen}
        isDisabled={isDisabled}
        onPress={open}
      >
        {!isDisabled && <Glyph name="caretdown" size={20} color={neutral.darkGray} />}
      </PickerBox>
      <PickerSheet isVisible={isOpen} onClose={() => setIsOpen(false)} label={label || t('select')}>
        <ScrollView role="radiogroup" aria-label={label}>
          {items.map((item, index) => {
            // Strict comparison, so a value of another type marks no row.
            const isChosen = item.value === selectedValue;
            const pick = () => {
              // The sheet closes on every pick, also when the chosen item is pressed again, and
              // that pick is reported like the others.
              setIsOpen(false);
              onPick(item.value);
            };
            return (
              <Press
                key={index}
                role="radio"
                aria-checked={isChosen}
                onPress={pick}
                style={[styles.item, { borderColor: neutral.light }]}
              >
                <Text
                  style={[
                    font(16, isChosen ? 'medium' : 'regular'),
                    { flex: 1, color: neutral.darkGray },
                    itemStyle,
                  ]}
                >
                  {item.label}
                </Text>
                {isChosen && <Glyph name="check" size={20} color={primary.main} />}
              </Press>
            );
          })}
        </ScrollView>
      </PickerSheet>
    </>
  );
}

/** One value from a list; a value that the list lacks is replaced by the default. */
export function SelectField({
  items = [],
  selectedValue = '',
  onValueChange,
  label,
  'aria-label': name = label,
  labelPick,
  defaultValue,
  required = false,
  showRequired,
  isDisabled = false,
  wrapperStyle,
}: {
  items?: readonly SelectItem[];
  /** Compared as it is: the number 6 is not the text "6". */
  selectedValue?: any;
  onValueChange?: (value: any) => void;
  label?: string;
  /** What a screen reader calls a field without a label. */
  'aria-label'?: string;
  /**
   * Shown while the value matches no item; without it the translated "select" stands there.
   */
  labelPick?: string;
  defaultValue?: any;
  required?: boolean;
  /**
   * The label is marked only when this and `required` are both set.
   */
  showRequired?: boolean;
  isDisabled?: boolean;
  wrapperStyle?: StyleProp<ViewStyle>;
}) {
  const t = useText();
  const palette = usePalette();
  // Never set back: once opened, a required field without a choice keeps the look of a touched
  // one.
  const [wasOpened, setWasOpened] = useState(false);
  const chosen = items.find((item) => item.value === selectedValue);

  const hasItems = items.length > 0;
  // An effect event reads the newest items, default and callback without making the effect depend
  // on them. The check therefore runs when the value changes or the list goes from empty to
  // filled, not for each new callback.
  const correct = useEffectEvent((value: unknown) => {
    // A default that counts as empty is reported as null.
    const sound = isEmpty(defaultValue) ? null : defaultValue;
    // The second comparison ends the exchange when the default isn't in the list either. With
    // items 1 and 2, default 9 and value 5, the owner is told 9; once 9 comes back, it equals the
    // default and nothing more is reported.
    if (!chosen && value !== sound) onValueChange?.(sound);
  });
  useEffect(() => {
    // A list that is still loading says nothing about a saved choice.
    if (hasItems) correct(selectedValue);
  }, [selectedValue, hasItems]);

  return (
    <Field label={label} isMarked={showRequired && required} style={[{ marginVertical: 8 }, wrapperStyle]}>
      <Select
        label={name}
        items={items}
        selectedValue={selectedValue}
        shown={chosen?.label ?? labelPick ?? t('select')}
        border={borderColor(palette, {
          isValid: !!chosen,
          required,
          touched: !isDisabled && required && (wasOpened || !!chosen),
        })}
        isDisabled={isDisabled}
        onOpen={() => setWasOpened(true)}
        onPick={(value) => onValueChange?.(value)}
      />
    </Field>
  );
}

/** One value from a list that begins with "Select...", which stands for the empty text. */
export function FormElementSelect({
  items = [],
  selectedValue = '',
  onValueChange,
  label = '',
  isValid = 'empty',
  required = false,
  itemStyle,
  style,
}: {
  items?: readonly SelectItem[];
  /** Null brings the field back to its first look. */
  selectedValue?: string | null;
  onValueChange?: (value: string) => void;
  label?: string;
  /**
   * Judged by the owner. The message about a required field appears only for 'empty', and only
   * once the field is touched.
   */
  isValid?: FieldValidity;
  required?: boolean;
  itemStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}) {
  const t = useText();
  const palette = usePalette();
  // A field that starts with a value counts as touched from the start, one without waits for the
  // first change.
  const [touched, setTouched] = useState(!!selectedValue);
  const [seen, setSeen] = useState(selectedValue);
  // Compared while rendering, so the old look is never painted with the new value. A change to an
  // empty text counts as touched and can bring up the message, while a change to null takes it
  // away.
  if (seen !== selectedValue) {
    setSeen(selectedValue);
    setTouched(selectedValue !== null);
  }
  // The added entry lets the user undo a choice, which reports the empty text. Null marks this
  // entry as chosen; a value that the list lacks shows its label too, but marks no row.
  const all = [{ value: '', label: t('select') }, ...items];
  return (
    <Field
      label={label}
      error={required && touched && isValid === 'empty' && t('required_field')}
      style={style}
    >
      <Select
        label={label}
        items={all}
        selectedValue={selectedValue ?? ''}
        shown={(all.find((item) => item.value === selectedValue) ?? all[0]).label}
        border={borderColor(palette, { isValid, required, touched })}
        itemStyle={itemStyle}
        onPick={(value) => onValueChange?.(value)}
      />
    </Field>
  );
}

/**
 * Rows have a least height, not a fixed one, so a label that wraps makes its row taller.
 */
const styles = StyleSheet.create({
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    marginHorizontal: 20,
    paddingVertical: 8,
    borderBottomWidth: 1,
  },
});
