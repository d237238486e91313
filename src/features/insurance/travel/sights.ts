/*
 * Lists scripted walks through the travel insurance screens: where each starts, what is pressed in
 * order, and what is expected at the end. The step lists nest, `DAYS` within `OFFERS` within
 * `CONSENTS`, so a changed label or an added step there alters the longer walks too. All but "a
 * new trip" start as a renewal for two persons, which fills in the birth dates.
 */
import type { Press, Sights } from '#/test/sights';

/**
 * Two persons, to match `insuredAmount: 2`; the second has double names and is looked for on the
 * summary.
 */
const insuredData = [
  { birthDate: '1990-05-14', firstName: 'Anna', lastName: 'Nowak' },
  { birthDate: '2016-09-03', firstName: 'Zuzanna Maria', lastName: 'Nowak-Wiśniewska' },
];

const renewal = (...steps: Press[]) => ({
  route: 'InsuranceCalculation' as const,
  params: { insuredAmount: 2, insuredData },
  steps,
});

const tick = (press: string): Press => ({ press, role: 'checkbox' });

/**
 * The patterns match by the leading day number, so they don't depend on the month that the
 * calendar is showing.
 */
const DAYS: Press[] = [
  { press: 'Data podróży', role: 'combobox' },
  { press: 'Next month' },
  { press: /^10 / },
  { press: /^17 / },
];
const OFFERS: Press[] = [
  ...DAYS,
  { press: 'OK' },
  tick('Bezpieczna walizka'),
  { press: 'Zobacz kalkulację' },
];
const CONSENTS: Press[] = [...OFFERS, { press: 'Przejdź dalej' }, { press: 'Przejdź do zgód' }];

export const sights: Sights = {
  'a new trip': {
    route: 'InsuranceCalculation',
    steps: [{ press: 'Zobacz kalkulację' }],
    shows: 'Uzupełnij wszystkie daty!',
  },
  calendar: { ...renewal(...DAYS), shows: 'OK' },
  'activities explained': { ...renewal({ press: 'Help' }), shows: 'nurkowanie' },
  activities: {
    ...renewal(
      tick('Aktywność podczas wyjazdu'),
      { press: 'Rodzaj aktywności', role: 'combobox' },
      { press: /niebezpiecznej pracy/, role: 'radio' },
    ),
    shows: '2016-09-03',
  },
  offers: { ...renewal(...OFFERS), leadsTo: 'InsurancePreForm', shows: 'THE BEST' },
  holder: {
    ...renewal(tick('Car Assistance'), ...OFFERS, { press: 'Przejdź dalej' }),
    leadsTo: 'InsuranceForm',
    shows: 'Dane 2 ubezpieczonego',
  },
  consents: { ...renewal(...CONSENTS), leadsTo: 'InsuranceAgreements', shows: 'Zgody opcjonalne' },
  summary: {
    ...renewal(
      ...CONSENTS,
      { press: 'Zaznacz wszystkie zgody', role: 'link' },
      { press: 'Przejdź do płatności' },
    ),
    leadsTo: 'InsuranceConfirmation',
    shows: 'Zuzanna Maria Nowak-Wiśniewska 2016-09-03',
  },
};
