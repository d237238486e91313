import { isAmount, moneyText, readMoney, shortMoneyText } from '#/app/services/money';
import type { Questions, Wording } from '#/ui/forms/questions';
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

/** A typed sum as the lenders take it: "900," is 900, and "2.500" are thousands, for no money has three decimals. */
export const tidySum = (typed: string): string =>
  typed
    .replace(/\s/g, '')
    .replace(/^[1-9]\d{0,2}([.,])\d{3}(\1\d{3})*(?=$|[.,]\d{0,2}$)/, (groups) => groups.replace(/\D/g, ''))
    .replace(/[.,]$/, '');

/** What a lender calls a field is asked under this label. */
export const labelOf = (steps: Step<any>[], name?: string): Wording | undefined =>
  steps
    .flatMap(({ questions, fallback, read }) => questions(refill(fallback, read())).filter((one) => !!one))
    .find((question) => question.name === name)?.label;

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
        tidy: tidySum,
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
