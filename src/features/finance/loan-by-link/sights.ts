/*
 * Lists the places in the loan-by-link screens that can be visited, each with the presses that
 * lead there and what should then be seen. Each path starts at the `LoanByLink` route, and `after`
 * turns a list of button names into steps. Longer paths build on the shared beginnings for a link,
 * an order and an offer.
 */
import type { Sight, Sights } from '#/test/sights';

type Way = Pick<Sight, 'leadsTo' | 'shows' | 'user'>;

/**
 * `way` can't replace the route or the steps, because its type leaves both out.
 */
const after = (names: (string | RegExp)[], way: Way): Sight => ({
  route: 'LoanByLink',
  steps: names.map((press) => ({ press })),
  ...way,
});

/**
 * The pattern is tied only to the beginning, so the rest of the row's label may change.
 */
const LINK = ['Payment links', /^Rower miejski/];
const ORDER = ['Orders', /Awaiting payment/];
const OFFER = ['Vouchers', /^Przegląd roweru/];

/**
 * The picture picker opens over the offer form, so "offer pictures" keeps that form's route and is
 * told apart by its "Confirm" button.
 */
export const sights: Sights = {
  panel: { route: 'LoanByLink', shows: 'Rowery Szprycha' },
  'no company': { route: 'LoanByLink', user: 'zofia', shows: "You don't have any companies yet" },
  links: after(['Payment links'], { leadsTo: 'LoanByLinkLinks', shows: 'Hulajnoga' }),
  'link with few permissions': after(LINK, {
    user: 'piotr',
    leadsTo: 'LoanByLinkLinksDetail',
    shows: 'Dwa Kółka',
  }),
  'link form': after([...LINK, 'Edit'], { leadsTo: 'LoanByLinkAddLink', shows: '50 - 5000.' }),
  orders: after(['Orders'], { leadsTo: 'LoanByLinkOrders', shows: 'Awaiting payment' }),
  order: after(ORDER, { leadsTo: 'LoanByLinkOrdersDetail', shows: 'ZAM/127' }),
  'order status': after([...ORDER, 'Edit'], { leadsTo: 'LoanByLinkOrdersEdit' }),
  'loan requests': after(['Loan applications'], { leadsTo: 'LoanByLinkLoans', shows: 'Under review' }),
  'loan request': after(['Loan applications', /Under review/], {
    leadsTo: 'LoanByLinkLoansDetail',
    shows: 'Olek Modrzyk',
  }),
  offers: after(['Vouchers'], { leadsTo: 'LoanByLinkVouchers', shows: 'Rower na weekend' }),
  offer: after(OFFER, { leadsTo: 'LoanByLinkVouchersDetail', shows: '150.00 zł' }),
  'offer form': after([...OFFER, 'Edit'], { leadsTo: 'LoanByLinkAddVoucher', shows: 'Portowa 12' }),
  'offer pictures': after([...OFFER, 'Edit', 'Additional photos'], {
    leadsTo: 'LoanByLinkAddVoucher',
    shows: 'Confirm',
  }),
  'address form': after(['Vouchers', 'Add', 'Dodaj nowy adres'], { leadsTo: 'LoanByLinkAddAddress' }),
  codes: after([...OFFER, 'Codes'], { leadsTo: 'LoanByLinkVouchersCodes', shows: 'Unused' }),
  'more codes': after([...OFFER, 'Codes', 'Add'], { leadsTo: 'LoanByLinkAddVoucherCode' }),
};
