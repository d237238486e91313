/*
 * Turns a table of questions into inputs, one below the other, and keeps no copy of the record.
 * For each question the answer is read from the record as text, drawn by the component for its
 * kind, and translated back into a partial change for the owner. The owner has to merge that
 * change and pass the new record, or the inputs keep the old answer.
 */
import { type ComponentType, Fragment, useState } from 'react';
import { StyleSheet } from 'react-native';
import { clock } from '#/app/services/clock';
import { useText } from '#/i18n';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { DateTimeField } from './DateTimeField';
import { FormTextInput } from './FormTextInput';
import {
  type Asked,
  answerOf,
  type Choices,
  changeOf,
  type Dated,
  type Field,
  type Questions,
  type Typed,
  tidyText,
  type Wording,
} from './questions';
import { FormElementSelect, SelectField } from './SelectField';

/**
 * A plain string is a key to translate; an object carries text in `asIs` that is used untouched.
 */
export function useWording() {
  const t = useText();
  return (wording: Wording) => (typeof wording === 'string' ? t(wording) : wording.asIs);
}

/**
 * The items follow the key order of the object. JavaScript puts keys that are whole numbers first,
 * in ascending order, so { 2: …, 1: … } lists 1 before 2.
 */
export function useItems(choices: Choices) {
  const say = useWording();
  return Object.entries(choices).map(([value, label]) => ({ value, label: say(label) }));
}

/**
 * Typed text is stored as it is but checked in its tidied form. The tidied form replaces it only
 * on leaving the field, so the text doesn't change under the cursor.
 */
function TextQuestion({ field, answer, onAnswer, ...asked }: Asked & { field: Typed }) {
  const say = useWording();
  const tidy = tidyText(field, answer);
  // Matters only for a question without its own error text: the error is then `false` if it is
  // optional or unchecked, and undefined otherwise.
  const holdsNothingUp = field.isOptional || field.isUnchecked;
  return (
    <FormTextInput
      {...field.input}
      {...asked}
      placeholder={field.placeholder ? say(field.placeholder) : asked.label}
      value={answer}
      maxLength={field.maxLength}
      editable={!field.isReadOnly}
      isValid={answer ? field.check(tidy) : 'empty'}
      error={field.error ? say(field.error) : holdsNothingUp ? false : undefined}
      onChangeText={onAnswer}
      onBlur={() => tidy !== answer && onAnswer(tidy)}
    />
  );
}

/**
 * A choice that can be undone passes on whatever the select reports, an empty code included; the
 * other kind lets only real codes through.
 */
function ChoiceQuestion({
  choices,
  canBeUndone,
  answer,
  onAnswer,
  ...asked
}: Asked & { choices: Choices; canBeUndone?: boolean }) {
  const select = { ...asked, items: useItems(choices), selectedValue: answer };
  return canBeUndone ? (
    <FormElementSelect {...select} isValid={answer ? true : 'empty'} onValueChange={onAnswer} />
  ) : (
    // A code that the list lacks is reported as none, which is no answer of the user.
    <SelectField {...select} onValueChange={(code) => code && onAnswer(code)} />
  );
}

function DateQuestion({ field, answer, onAnswer, ...asked }: Asked & { field: Dated }) {
  const say = useWording();
  // The function itself is passed, so React calls it once on mounting. The limits are then worked
  // out from the same moment in each render.
  const [now] = useState(clock.now);
  return (
    <DateTimeField
      {...asked}
      {...field.limits(now)}
      value={answer}
      isValid={field.check?.(answer)}
      error={field.error && say(field.error)}
      resultFormat="YYYY-MM-DD"
      onChange={onAnswer}
    />
  );
}

/**
 * Switching on `kind` also narrows the field's type for each component. An "own" question draws
 * nothing when no component was given for it.
 */
function Question<Values>({
  field,
  Own,
  ...asked
}: Asked & { field: Field<Values>; Own?: ComponentType<Asked> }) {
  switch (field.kind) {
    case 'text':
      return <TextQuestion {...asked} field={field} />;
    case 'choice':
      return <ChoiceQuestion {...asked} choices={field.choices} canBeUndone={field.canBeUndone} />;
    case 'date':
      return <DateQuestion {...asked} field={field} />;
    case 'own':
      return Own && <Own {...asked} />;
  }
}

/**
 * Not each kind of field has these flags, hence the `in` checks. Either flag, when set, frees the
 * question from needing an answer.
 */
const isRequired = <Values,>(field: Field<Values>) =>
  !('isOptional' in field && field.isOptional) && !('canBeEmpty' in field && field.canBeEmpty);

/** Draws a table of questions over one record, and tells what each answer changes in it. */
export function Fields<Values>({
  questions,
  values,
  showRequired,
  OwnQuestion,
  onChange,
}: {
  questions: Questions<Values>;
  values: Values;
  /** A star after the labels of those that must be answered. */
  showRequired?: boolean;
  /** Draws those of the kind "own". */
  OwnQuestion?: ComponentType<Asked>;
  /**
   * Holds just what the answer changes, not the whole record.
   */
  onChange: (change: Partial<Values>) => void;
}) {
  const say = useWording();
  const { neutral } = usePalette();
  // Entries may be empty, which lets a table leave a question out under a condition. The name is
  // the key, so it has to be unique in the table; the inputs around a question that comes or goes
  // then keep their state.
  return questions.map(
    (field) =>
      field && (
        <Fragment key={field.name}>
          {field.heading && (
            <Text role="heading" aria-level={2} style={[styles.heading, { color: neutral.black }]}>
              {say(field.heading)}
            </Text>
          )}
          <Question
            field={field}
            Own={OwnQuestion}
            label={say(field.label)}
            answer={answerOf(field, values)}
            required={isRequired(field)}
            showRequired={showRequired}
            onAnswer={(answer) => onChange(changeOf(field, answer))}
          />
        </Fragment>
      ),
  );
}

const styles = StyleSheet.create({
  heading: { ...font(18, 'medium'), marginTop: 20, marginBottom: 8, textAlign: 'center' },
});
