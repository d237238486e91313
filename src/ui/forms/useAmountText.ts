import { useState } from 'react';
import { Common } from '#/app/services/common';

/** Whether it takes one more key to type it. */
const isKeyMore = (typed: string, shown: string) =>
  [...typed].some((_, at) => typed.slice(0, at) + typed.slice(at + 1) === shown);

/**
 * What a field for money shows. Its owner holds the amount without superfluous zeros, but of 200 whose 2 was deleted
 * both stay in sight: they belong to the figure that is typed next.
 *
 * The length is limited here: the platform would cut a pasted sum before it is read, and make another one of it.
 */
export function useAmountText(amount: string, longest = Infinity) {
  const [rest, setRest] = useState<{ text: string; amount: string }>();
  const isRest = rest?.amount === amount;
  const shown = isRest ? rest.text : amount;
  return {
    shown,
    /** Whether these are figures that the user has left standing, be it a single 0. */
    isRest,
    /** The amount in a text that was just typed. */
    read: (typed: string) => {
      const next = Common.onlyMonetaryAsString(typed);
      // A key too many does nothing, as in other fields. Of what is pasted only the sum counts.
      const { length } = isKeyMore(typed, shown) ? typed : next;
      if (length > longest && typed.length > shown.length) return amount;
      setRest(typed && shown.endsWith(typed) ? { text: typed, amount: next } : undefined);
      return next;
    },
    /** For when the field is left. */
    forgetRest: () => setRest(undefined),
  };
}
