/*
 * Buys a travel policy and a life policy, which share their payment, their address and their way
 * to a new quote. Each has its own road through the forms, and both roads end with the consents,
 * where the pay button is pressed. The life policy replaces the holder's personal data: a birthday
 * on 1 January thirty years back gives the age of thirty on each day of the year.
 */
import { open } from '../app';
import { press } from '../driving';
import { askForTrip, calculate, consent, field, HOLDER } from '../insuring';
import type { Sale } from '../sale';

/**
 * Both sales spread this first, so a property they set afterwards wins, as `user` does in the life
 * policy.
 */
const insurance = {
  user: HOLDER,
  submit: (page) => press(page, /^Zapłać/),
  // A new quote comes from going one step back and calculating again, not from a new start of the
  // form.
  quoteAnew: async (page) => {
    await press(page, 'Go back');
    await calculate(page);
  },
  service: 'wallet',
  path: '/wallet/insurance/tueuropa/status/set',
} satisfies Partial<Sale>;

/** A foreigner of thirty, whose premium stays the same as the years go by. */
const personalData = {
  ...HOLDER.personalData,
  citizenship: 'UA',
  pesel: '',
  dateBirth: `${new Date().getFullYear() - 30}-01-01`,
};

export const sales: Sale[] = [
  {
    ...insurance,
    name: 'a travel policy',
    reach: async (page) => {
      await askForTrip(page);
      await press(page, 'Przejdź dalej');
      await press(page, 'Przejdź do zgód');
      await consent(page);
    },
    price: '42.00 PLN',
  },
  {
    ...insurance,
    name: 'a life policy',
    user: { ...HOLDER, personalData },
    reach: async (page) => {
      await open(page, 'LifeInsuranceCalculation');
      // The order is that of the form: each press brings up the step that holds the next button.
      for (const name of ['Wczytaj moją datę', 'Przejdź do kalkulacji', 'Przejdź dalej', 'Wczytaj moje dane'])
        await press(page, name);
      await field(page, 'Phone number').fill('600700800');
      await press(page, 'Przejdź dalej');
      await consent(page);
    },
    price: '54.00 PLN',
  },
];
