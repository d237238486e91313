import { isAmount, moneyText, readMoney, shortMoneyText } from '#/app/services/money';
import type { Questions } from '#/ui/forms/questions';
import type { Wish } from './Loan';
import type { Terms } from './requests';

/** What stands in the fields of a step. */
export type Answers<Stored> = { [Name in keyof Stored]: string };

/** One page of an application. */
export interface Step<Stored> {
  /** What its fields hold when nothing was stored or typed. */
  fallback: Answers<Stored>;
  questions: (answers: Answers<Stored>) => Questions<Answers<Stored>>;
  read: () => Partial<Stored> | null | undefined;
  store: (answers: Answers<Stored>) => void;
}

/** Each field takes what was stored for it, also when the user had emptied it. */
export const refill = <Stored>(
  fallback: Answers<Stored>,
  stored?: Partial<Stored> | null,
): Answers<Stored> => ({
  ...fallback,
  ...Object.fromEntries(Object.entries(stored ?? {}).filter(([, value]) => value != null)),
});

export const blank = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, ''])) as Record<Name, string>;

export const withoutBlanks = (text: string) => text.replace(/\s/g, '');

/** How much and for how long, within what the lender lends. */
export function wishStep(
  terms: Terms,
  { read, write, allowed }: { read: Step<Wish>['read']; write: (wish: Wish) => void; allowed: string },
): Step<Wish> {
  const [least, most] = [readMoney(terms.amount_min), readMoney(terms.amount_max)];
  const range = `${shortMoneyText(least)} – ${shortMoneyText(most)} PLN`;
  return {
    fallback: blank('amount', 'period'),
    questions: () => [
      {
        kind: 'text',
        name: 'amount',
        heading: 'how_much_money_do_you_need',
        label: 'loan_amount',
        placeholder: { asIs: range },
        error: { asIs: `${allowed} ${range}` },
        maxLength: 10,
        tidy: withoutBlanks,
        check: (text) => isAmount(text, least, most),
        input: { keyboardType: 'numeric' },
      },
      {
        kind: 'choice',
        name: 'period',
        label: 'period',
        choices: Object.fromEntries(terms.periods.map((months) => [months, { asIs: String(months) }])),
      },
    ],
    read,
    store: ({ amount, period }) => write({ amount: moneyText(readMoney(amount)), period }),
  };
}
