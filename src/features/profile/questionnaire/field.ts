import type { TextInputProps } from 'react-native';
import { validators } from '#/app/services/validators';
import type { TextKey } from '#/i18n';
import type { Choices } from './choices';

export interface Typed {
  kind: 'text';
  check: (text: string) => boolean;
  maxLength?: number;
  placeholder?: TextKey;
  /** Said under the field while its text is wrong. */
  error?: TextKey;
  /** What is kept of each key that is pressed. */
  clean?: (text: string) => string;
  /** Only when the field is left, or nobody could type "Anna Maria". */
  isTrimmed?: boolean;
  isReadOnly?: boolean;
  /** May stay empty, and never holds the step up. */
  isOptional?: boolean;
  /** Is asked for, but only the operator judges it. */
  isUnchecked?: boolean;
  input?: Pick<TextInputProps, 'keyboardType' | 'autoCapitalize' | 'secureTextEntry'> & { mask?: string };
}

interface Chosen {
  kind: 'choice';
  choices: Choices;
  /** The list begins with an entry that takes the choice back. */
  canBeUndone?: boolean;
}

/** One question of a form: how it is asked, which answer will do, and what else an answer changes. */
export type Field<Values> = (Typed | Chosen | { kind: 'birthDate' } | { kind: 'publicFunction' }) & {
  name: keyof Values & string;
  /** The tax number has one name in all languages. */
  label: TextKey | 'NIP';
  also?: (answer: string) => Partial<Values>;
};

/** The questions in their order; one that doesn't apply to these answers is `false`. */
export type Questions<Values> = (Field<Values> | false)[];

export const answerOf = <Values>(field: Field<Values>, values: Values) => String(values[field.name] ?? '');

/** What the record gets when the user gives this answer. */
export function changeOf<Values>(field: Field<Values>, given: string): Partial<Values> {
  const answer = field.kind === 'text' && field.clean ? field.clean(given) : given;
  return { [field.name]: answer, ...field.also?.(answer) } as Partial<Values>;
}

function isAnswered<Values>(field: Field<Values>, answer: string): boolean {
  switch (field.kind) {
    case 'text':
      return !!(field.isOptional || field.isUnchecked) || field.check(answer);
    case 'choice':
      return Object.hasOwn(field.choices, answer);
    case 'birthDate':
      return validators.isValidNotEmpty(answer);
    case 'publicFunction':
      return true;
  }
}

export const areAnswered = <Values>(questions: Questions<Values>, values: Values): boolean =>
  questions.every((field) => !field || isAnswered(field, answerOf(field, values)));
