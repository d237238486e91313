/*
 * Leads to the converter as it opens, after a swap, and with a large amount against HUF, where the
 * rate line is looked for.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  converter: { route: 'CurrencyCalculation', shows: '428.71 PLN' },
  'the other way': { route: 'CurrencyCalculation', steps: [{ press: 'Change' }], shows: '23.33 EUR' },
  'a large amount': {
    route: 'CurrencyCalculation',
    steps: [
      { type: '9999999999', into: 'Amount' },
      { press: /^Currency 2/, role: 'combobox' },
      { press: 'HUF', role: 'radio' },
    ],
    shows: '394.2523 HUF',
  },
};
