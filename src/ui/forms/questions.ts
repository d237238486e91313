import type { TextInputProps } from 'react-native';
import type { TextKey } from '#/i18n';

/** A text of the dictionary, or words that are the same in all languages. */
export type Wording = TextKey | { asIs: string };

/** The codes that the operator knows, in the order of the screen, each with its text. */
export type Choices = Record<string, Wording>;

/** What the drawing of a question gets. */
export interface Asked {
  label: string;
  answer: string;
  required: boolean;
  showRequired?: boolean;
  onAnswer: (answer: string) => void;
}

type Check = (answer: string) => boolean;

export interface Typed {
  kind: 'text';
  check: Check;
  maxLength?: number;
  placeholder?: Wording;
  /** Said under the field while its text is wrong. */
  error?: Wording;
  /** What is kept of each key that is pressed. */
  clean?: (text: string) => string;
  /** What is kept of the whole text when it is checked and left. After each key, nobody could type "Anna Maria". */
  tidy?: (text: string) => string;
  isReadOnly?: boolean;
  /** May stay empty, and never holds the step up. */
  isOptional?: boolean;
  /** May stay empty, but not be wrong. */
  canBeEmpty?: boolean;
  /** Is asked for, but only the operator judges it. */
  isUnchecked?: boolean;
  input?: Pick<TextInputProps, 'keyboardType' | 'autoCapitalize' | 'secureTextEntry' | 'multiline'> & {
    mask?: string;
  };
}

interface Chosen {
  kind: 'choice';
  choices: Choices;
  /** The list begins with an entry that takes the choice back. */
  canBeUndone?: boolean;
}

/** Answered as "YYYY-MM-DD". */
export interface Dated {
  kind: 'date';
  limits: (now: number) => { minimumDate?: Date; maximumDate?: Date };
  check?: Check;
  error?: Wording;
  isOptional?: boolean;
}

/** Drawn by the form's `OwnQuestion`. Without a check any answer will do, also none. */
interface Own {
  kind: 'own';
  check?: Check;
}

/** One question of a form: how it is asked, which answer will do, and what else an answer changes. */
export type Field<Values> = (Typed | Chosen | Dated | Own) & {
  name: keyof Values & string;
  label: Wording;
  /** Stands above it, and opens a section. */
  heading?: TextKey;
  also?: (answer: string) => Partial<Values>;
};

/** The questions in their order; one that doesn't apply to these answers is `false`. */
export type Questions<Values> = (Field<Values> | false)[];

export const answerOf = <Values>(field: Field<Values>, values: Values) => String(values[field.name] ?? '');

export const tidyText = ({ tidy }: Typed, text: string) => (tidy ? tidy(text) : text);

/** What the record gets when the user gives this answer. */
export function changeOf<Values>(field: Field<Values>, given: string): Partial<Values> {
  const answer = field.kind === 'text' && field.clean ? field.clean(given) : given;
  return { [field.name]: answer, ...field.also?.(answer) } as Partial<Values>;
}

/** The answers as they will be once all fields are left: a button can be pressed before that. */
export function tidied<Values>(questions: Questions<Values>, values: Values): Values {
  const texts = questions.flatMap((field) =>
    field && field.kind === 'text' ? [[field.name, tidyText(field, answerOf(field, values))]] : [],
  );
  return { ...values, ...Object.fromEntries(texts) };
}

function isAnswered<Values>(field: Field<Values>, answer: string): boolean {
  switch (field.kind) {
    case 'text': {
      const text = tidyText(field, answer);
      return !!(field.isOptional || field.isUnchecked || (field.canBeEmpty && !text)) || field.check(text);
    }
    case 'choice':
      return Object.hasOwn(field.choices, answer);
    case 'date':
      return !!field.isOptional || (answer !== '' && (field.check?.(answer) ?? true));
    case 'own':
      return field.check?.(answer) ?? true;
  }
}

export const areAnswered = <Values>(questions: Questions<Values>, values: Values): boolean =>
  questions.every((field) => !field || isAnswered(field, answerOf(field, values)));
