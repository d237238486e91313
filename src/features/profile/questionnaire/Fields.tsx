/*
 * Turns a table of question descriptions into form fields over one record. Fields reads each
 * answer from the record with answerOf, Question picks the control by the field's kind, and an
 * edit travels back through changeOf as a partial change. Nothing is stored here: the owner must
 * merge the change into the record and pass it in again, or the field keeps its old answer. The
 * controls all exchange strings, whatever the record itself holds.
 */
import { StyleSheet, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { useText } from '#/i18n';
import { CheckBox } from '#/ui/forms/CheckBox';
import { DateTimeField } from '#/ui/forms/DateTimeField';
import { FormRadio } from '#/ui/forms/FormRadio';
import { FormTextInput } from '#/ui/forms/FormTextInput';
import { FormElementSelect, SelectField } from '#/ui/forms/SelectField';
import { usePalette } from '#/ui/theme';
import { type Choices, PUBLIC_FUNCTIONS } from './choices';
import { answerOf, changeOf, type Field, type Questions, type Typed } from './field';

/**
 * In milliseconds, 86,400,000, to be subtracted from clock.now().
 */
const DAY = 24 * 60 * 60 * 1000;

interface Asked {
  label: string;
  answer: string;
  onAnswer: (answer: string) => void;
}

/**
 * The options follow the key order of the object. JavaScript puts keys that look like whole
 * numbers first, in ascending order, wherever they were written.
 */
function useItems(choices: Choices) {
  const t = useText();
  return Object.entries(choices).map(([value, label]) => ({ value, label: t(label) }));
}

/**
 * Trimming waits for the blur, since doing it on each change would swallow the space between two
 * words as it is typed. 'Jan ' becomes 'Jan' on leaving the field, and an answer that is already
 * trimmed causes no change. An empty answer is marked 'empty' and never reaches field.check.
 */
function TextQuestion({ field, label, answer, onAnswer }: Asked & { field: Typed }) {
  const t = useText();
  return (
    <FormTextInput
      {...field.input}
      label={label}
      placeholder={field.placeholder ? t(field.placeholder) : label}
      value={answer}
      maxLength={field.maxLength}
      required={!field.isOptional}
      editable={!field.isReadOnly}
      isValid={answer ? field.check(answer) : 'empty'}
      error={field.error && t(field.error)}
      onChangeText={onAnswer}
      onBlur={() => field.isTrimmed && answer !== answer.trim() && onAnswer(answer.trim())}
    />
  );
}

function ChoiceQuestion({
  choices,
  canBeUndone,
  label,
  answer,
  onAnswer,
}: Asked & { choices: Choices; canBeUndone?: boolean }) {
  // Shared by both controls. They differ in what they let through: a choice that can be undone
  // passes on an empty value, the other ignores it and keeps the earlier answer.
  const select = { label, items: useItems(choices), selectedValue: answer, required: true };
  return canBeUndone ? (
    <FormElementSelect {...select} isValid={answer ? true : 'empty'} onValueChange={onAnswer} />
  ) : (
    // A code that the list lacks is reported as none, which is no answer of the user.
    <SelectField {...select} onValueChange={(code) => code && onAnswer(code)} />
  );
}

/** A statement that the user ticks when it is true of him. */
export const Declaration = (box: {
  label: string;
  value?: boolean;
  onChangeValue: (isTrue: boolean) => void;
}) => <CheckBox {...box} position="right" style={styles.declaration} />;

function PublicFunctionQuestion({ label, answer, onAnswer }: Asked) {
  const { neutral } = usePalette();
  // The first entry becomes the answer as soon as the statement is ticked, so the radio list opens
  // with a selection. PUBLIC_FUNCTIONS must therefore not be empty.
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

/**
 * Switching on the kind narrows the field's type, so a case can use only the properties its kind
 * has. A new kind needs its own case here to be drawn.
 */
function Question<Values>({ field, ...asked }: Asked & { field: Field<Values> }) {
  switch (field.kind) {
    case 'text':
      return <TextQuestion {...asked} field={field} />;
    case 'choice':
      return <ChoiceQuestion {...asked} choices={field.choices} canBeUndone={field.canBeUndone} />;
    case 'publicFunction':
      return <PublicFunctionQuestion {...asked} />;
    // The last selectable moment lies 24 hours back: at noon on 10 May it is noon on 9 May.
    // Answers use the format YYYY-MM-DD.
    case 'birthDate':
      return (
        <DateTimeField
          required
          label={asked.label}
          value={asked.answer}
          resultFormat="YYYY-MM-DD"
          // With a last day in the past, the calendar opens at the years.
          maximumDate={new Date(clock.now() - DAY)}
          onChange={asked.onAnswer}
        />
      );
  }
}

/** Draws a table of questions over one record, and tells what each answer changes in it. */
export function Fields<Values>({
  questions,
  values,
  onChange,
}: {
  questions: Questions<Values>;
  values: Values;
  onChange: (change: Partial<Values>) => void;
}) {
  const t = useText();
  // Falsy entries are skipped, so a table can leave a question out by a condition. 'NIP' is shown
  // as it stands, while other labels are text keys. Names serve as React keys and must be unique
  // within a table.
  return questions.map(
    (field) =>
      field && (
        <Question
          key={field.name}
          field={field}
          label={field.label === 'NIP' ? field.label : t(field.label)}
          answer={answerOf(field, values)}
          onAnswer={(answer) => onChange(changeOf(field, answer))}
        />
      ),
  );
}

const styles = StyleSheet.create({ declaration: { gap: 10, marginVertical: 8 } });
