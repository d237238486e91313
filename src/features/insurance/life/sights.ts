/*
 * Describes how to reach the screens of the life insurance purchase: a route, the presses that
 * follow and a text to expect there. The entries that use `renewal` open the calculation with an
 * existing policy and form a chain, with one more press for each further step: none for the
 * offers, three for the consents.
 */
import type { Ask, Press, Sights } from '#/test/sights';

/** Anna's life policy, which has two authorised persons. */
const renewal = (...steps: Press[]) => ({
  route: 'LifeInsuranceCalculation' as const,
  params: async (ask: Ask) => {
    const order = { status: 'confirmed', sortBy: 'createdAt', orderBy: 'desc' };
    const { data } = await ask.post('walletApi', '/wallet/insurance/tueuropa/list/get', order);
    // The list is asked for newest first, and `find` takes the first life policy in it. With none,
    // `renewData` is undefined.
    return { renewData: data.find((policy: any) => policy.insuranceType === 'insuranceTuEuropaPPI') };
  },
  steps: [{ press: 'Przejdź do kalkulacji' }, ...steps],
});

const ON = { press: 'Przejdź dalej' };

export const sights: Sights = {
  needs: { route: 'LifeInsuranceAPK', shows: 'Ankieta Twoich potrzeb' },
  'other needs': { route: 'LifeInsuranceAPK', steps: [{ press: 'Dalej' }], shows: 'Niestety nie mamy' },
  period: { route: 'LifeInsuranceCalculation', steps: [{ press: 'Wczytaj moją datę' }], shows: '1990-05-14' },
  offers: { ...renewal(), leadsTo: 'LifeInsurancePreForm', shows: 'Multiochrona Premium' },
  'a new holder': {
    route: 'LifeInsuranceCalculation',
    steps: [{ press: 'Wczytaj moją datę' }, { press: 'Przejdź do kalkulacji' }, ON],
    leadsTo: 'LifeInsuranceForm',
  },
  'authorised persons': { ...renewal(ON, ON), leadsTo: 'LifeInsuranceSalarieds', shows: '2 upoważniony' },
  consents: { ...renewal(ON, ON, ON), leadsTo: 'LifeInsuranceAgreements', shows: 'Zgody dodatkowe' },
  summary: {
    ...renewal(ON, ON, ON, { press: 'Zaznacz wszystkie zgody', role: 'link' }, { press: 'Oblicz polisę' }),
    leadsTo: 'LifeInsuranceConfirmation',
    shows: 'Halina Zawadzka, 40%',
  },
};
