/*
 * Builds the list of questions for a draft, with the limits and errors that suit its type, and
 * decides whether the form can be sent. The list depends on the draft's values, so it has to be
 * built again when they change. The photo isn't one of the questions, so `isComplete` checks it
 * separately.
 */
import { Common } from '#/app/services/common';
import { dayText } from '#/app/services/dates';
import { isAmount } from '#/app/services/money';
import type { t as translate } from '#/i18n';
import { areAnswered, type Field, type Questions } from '#/ui/forms/questions';
import { AMOUNT_LIMITS, DESCRIPTION_LIMITS, TYPES } from '../constants';
import { HIGHEST_PAYMENT } from '../rules';
import type { Draft } from './draft';

/** A public moneybox must say what it is for and how much it needs; a private one may. */
export function questionsOf(draft: Draft, now: number, t: typeof translate): Questions<Draft> {
  const isPublic = draft.type === TYPES.PUBLIC;
  const { MIN, MAX } = DESCRIPTION_LIMITS;
  const today = new Date(now);

  // `highest` is in whole PLN while `isAmount` gets its limits in hundredths: for 500 they are 1
  // and 50000, that is 0.01 to 500.00 PLN. The error depends on the present text: a valid amount
  // that fails the check is called too high, anything else gets the minimum.
  const amount = (name: 'target' | 'suggested', highest: number) =>
    ({
      kind: 'text',
      name,
      maxLength: 8,
      placeholder: { asIs: t('fundraising__target_amount__placeholder', { amount: highest }) },
      clean: Common.onlyMonetaryAsString,
      check: (text) => isAmount(text, 1, 100 * highest),
      error: isAmount(draft[name])
        ? 'fundraising__error__number_exceed'
        : { asIs: `${t('min_amount')} 0.01 PLN` },
      input: { keyboardType: 'decimal-pad' },
    }) satisfies Partial<Field<Draft>>;

  return [
    {
      kind: 'text',
      name: 'title',
      label: 'fundraising__name',
      placeholder: 'fundraising__name__placeholder',
      maxLength: 100,
      // Spaces alone don't count as a title, since `bodyOf` trims them away.
      check: (text) => text.trim() !== '',
    },
    {
      kind: 'text',
      name: 'description',
      label: 'description',
      placeholder: 'fundraising__description__placeholder',
      maxLength: MAX,
      canBeEmpty: !isPublic,
      // The length is counted without outer spaces, as it will be sent. A private description may
      // have any length up to the maximum.
      check: (text) => !isPublic || text.trim().length >= MIN,
      error: { asIs: t('not_enough_characters', { amount: MIN }) },
      input: { multiline: true },
    },
    {
      ...amount('target', isPublic ? AMOUNT_LIMITS.PUBLIC : AMOUNT_LIMITS.PRIVATE),
      label: 'fundraising__target_amount',
      canBeEmpty: !isPublic,
    },
    { ...amount('suggested', HIGHEST_PAYMENT), label: 'fundraising__amount', canBeEmpty: true },
    {
      kind: 'date',
      name: 'lastDay',
      label: 'fundraising__date_end',
      // The first day on offer is tomorrow. Date carries an overflowing day into the next month,
      // so January 31 plus one gives February 1.
      limits: () => ({ minimumDate: new Date(today.getFullYear(), today.getMonth(), today.getDate() + 1) }),
      // Days are compared as texts, which works while both are written year first: "2026-03-10" is
      // greater than "2026-03-09". Today itself is refused.
      check: (day) => day > dayText(today),
      error: 'fundraising__error__date',
    },
  ];
}

export const isComplete = (questions: Questions<Draft>, draft: Draft): boolean =>
  areAnswered(questions, draft) && (draft.type === TYPES.PRIVATE || draft.photo !== undefined);
