import { useState } from 'react';
import { Common } from '#/app/services/common';

/**
 * What a field for money shows. Its owner holds the amount without superfluous zeros, but of 200 whose 2 was deleted
 * both stay in sight: they belong to the figure that is typed next.
 */
export function useAmountText(amount: string) {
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
      setRest(typed && shown.endsWith(typed) ? { text: typed, amount: next } : undefined);
      return next;
    },
    /** For when the field is left. */
    forgetRest: () => setRest(undefined),
  };
}
