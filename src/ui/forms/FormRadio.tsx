/*
 * Draws options as a column of radio rows and reports the value of the one pressed. Entries are
 * first brought to one shape, value and text; then the owner's value, or the list's own state when
 * that is undefined, decides which row is marked. A press writes the own state first and then
 * tells the owner.
 */
import { isValidElement, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { EDGE, font, usePalette } from '#/ui/theme';

interface RadioOption<Value> {
  value: Value;
  /** A text, or a drawing such as a block with a price. */
  text: ReactNode;
}

/**
 * An entry that lacks a value or a text serves as both: 'A' becomes { value: 'A', text: 'A' },
 * while { value: 1, text: 'One' } passes unchanged. Null is accepted too and ends as a row without
 * text.
 */
const toOption = (entry: any): RadioOption<any> =>
  entry?.value === undefined || entry?.text === undefined ? { value: entry, text: entry } : entry;

/** React would take the whole screen down for an option that can't be drawn. */
function drawing(text: ReactNode): ReactNode {
  // Only texts of type object get here, null among them. A plain object such as { a: 1 } is logged
  // and drawn as nothing, but its row stays and can be chosen.
  if (text === null || isValidElement(text) || Array.isArray(text)) return text;
  console.log('FormRadio', text);
  return null;
}

/** Options of which one is chosen, told apart by their values. */
export function FormRadio<Value = any>({
  data = [],
  value,
  onChange,
  label,
  editable = true,
  componentColor,
  fontSize = 17,
  style,
}: {
  data?: readonly (RadioOption<Value> | Value)[];
  /** The owner's choice is what is marked; without one the list keeps its own. */
  value?: Value | '';
  onChange?: (value: Value) => void;
  label?: string;
  editable?: boolean;
  componentColor?: string;
  fontSize?: number;
  style?: StyleProp<ViewStyle>;
}) {
  const { neutral, irregular } = usePalette();
  const [own, setOwn] = useState<Value>();
  // Only undefined hands the choice to the own state. An empty text from the owner counts as a
  // choice, so no row is marked unless an option has that very value.
  const chosen = value === undefined ? own : value;
  const color = editable ? (componentColor ?? irregular.primaryToWhiteColor) : neutral.black;
  return (
    <View role="radiogroup" aria-label={label} style={styles.list}>
      {!!label && (
        <Text style={[font(18), { marginStart: 5, marginBottom: 5, color: irregular.primaryToWhiteColor }]}>
          {label}
        </Text>
      )}
      {data.map(toOption).map((option, index) => {
        // Strict comparison: the number 6 doesn't mark an option with the text "6".
        const isChosen = option.value === chosen;
        const choose = () => {
          // Kept even while the owner's value decides, where it changes nothing on the screen.
          setOwn(option.value);
          onChange?.(option.value);
        };
        return (
          <Press
            key={index}
            role="radio"
            aria-checked={isChosen}
            disabled={!editable}
            onPress={choose}
            style={[
              styles.row,
              { borderColor: neutral.borderGray, boxShadow: EDGE },
              isChosen
                ? { width: '100%', backgroundColor: neutral.light }
                : { width: '90%', backgroundColor: neutral.white },
              style,
            ]}
          >
            <View style={[styles.ring, { borderColor: color }]}>
              {isChosen && <View style={[styles.dot, { backgroundColor: color }]} />}
            </View>
            {typeof option.text === 'object' ? (
              drawing(option.text)
            ) : (
              <Text style={[font(fontSize), { flex: 1, marginStart: 15, color }]}>{option.text}</Text>
            )}
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { width: '100%', marginVertical: 8, alignItems: 'flex-start' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    marginBottom: 8,
    paddingVertical: 10,
    paddingHorizontal: 25,
    borderWidth: 0.4,
    borderRadius: 23,
  },
  ring: {
    width: 18,
    height: 18,
    borderWidth: 2,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
