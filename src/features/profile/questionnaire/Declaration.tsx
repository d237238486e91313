/*
 * Draws a statement with a tick box and, built on it, the question about public functions. One
 * string holds the whole answer: empty means not ticked, anything else is the value of the chosen
 * function. Unticking therefore also discards the choice and hides the list.
 */
import { StyleSheet, View } from 'react-native';
import { CheckBox } from '#/ui/forms/CheckBox';
import { useItems } from '#/ui/forms/Fields';
import { FormRadio } from '#/ui/forms/FormRadio';
import type { Asked } from '#/ui/forms/questions';
import { usePalette } from '#/ui/theme';
import { PUBLIC_FUNCTIONS } from './choices';

/** A statement that the user ticks when it is true of them. */
export const Declaration = (box: {
  label: string;
  value?: boolean;
  onChangeValue: (isTrue: boolean) => void;
}) => <CheckBox {...box} position="right" style={styles.declaration} />;

export function PublicFunctionQuestion({ label, answer, onAnswer }: Asked) {
  const { neutral } = usePalette();
  // Ticking the box picks the first entry at once, so the list must not be empty, and its order
  // decides the default.
  const functions = useItems(PUBLIC_FUNCTIONS);
  return (
    <View>
      <Declaration
        label={label}
        value={!!answer}
        onChangeValue={(isHeld) => onAnswer(isHeld ? functions[0].value : '')}
      />
      {!!answer && (
        <FormRadio
          data={functions.map(({ value, label: text }) => ({ value, text }))}
          value={answer}
          onChange={onAnswer}
          componentColor={neutral.darkGray}
          fontSize={14}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ declaration: { gap: 10, marginVertical: 8 } });
