/*
 * Lists the views of the tips screens for the test tools, each under a readable name. An entry
 * starts from a route, goes through its `steps` in order, and names the text it shows, the route
 * it leads to, or both. The small helpers at the top hold steps that several entries share, so a
 * changed label is corrected in one place.
 */
import type { Sights } from '#/test/sights';

const route = 'MainDovrin';
const menu = { press: 'More options' };
/**
 * `inMenu('Statistics')` gives two steps: press 'More options', then the item 'Statistics' with
 * the role menuitem.
 */
const inMenu = (press: string) => [menu, { press, role: 'menuitem' as const }];
/**
 * The worker's row is pressed first and Edit second; both the code form and its preview start this
 * way.
 */
const editKasia = [{ press: /Kasia/ }, { press: 'Edit', role: 'menuitem' as const }];
/**
 * The panel shows this button just for an owner whose company is allowed a kit and has at least
 * one code, so the company shown first must meet all three.
 */
const kit = { press: 'Get your starter kit' };

/**
 * Entries with `user` start as somebody else, whose token request is expected to be refused; that
 * refusal is what leads to registration.
 */
export const sights: Sights = {
  panel: { route, shows: '60.50 PLN' },
  menu: { route, steps: [menu], shows: 'Reset statistics' },
  'menu of a shared company': {
    route,
    steps: [{ press: 'Barber Pod Wąsem', role: 'radio' }, menu],
    shows: 'Download QR codes',
  },
  'removing a worker': {
    route,
    steps: [{ press: /Marek/ }, { press: 'Delete', role: 'menuitem' }],
    shows: 'remove this worker',
  },
  registration: { user: 'piotr', route, leadsTo: 'DovrinPermission', refused: '/access-token' },
  'a new partner': {
    user: 'piotr',
    route,
    steps: [{ press: /I consent/, role: 'checkbox' }, { press: 'Confirm' }],
    refused: '/access-token',
    shows: 'any companies yet',
  },
  'new company': { route, steps: inMenu('Add a new company'), leadsTo: 'AddNewCompany' },
  "company's data": { route, steps: inMenu("Company's data"), leadsTo: 'CompanyInfo' },
  sharing: {
    route,
    steps: [
      ...inMenu('Udostępnianie firmy'),
      { type: '600100300', into: /Phone number of the person/ },
      { press: 'Send the code by SMS' },
    ],
    leadsTo: 'ShareCompany',
    shows: 'received by SMS',
  },
  'new code': { route, steps: inMenu("Add a worker's QR code"), leadsTo: 'AddNewCode' },
  code: { route, steps: editKasia, leadsTo: 'EditCode' },
  'preview of a code': {
    route,
    steps: [...editKasia, { press: 'See preview' }],
    leadsTo: 'EditCode',
    shows: /^Preview$/,
  },
  'starter kit': { route, steps: [kit], leadsTo: 'Products', shows: 'Coaster x 50' },
  product: { route, steps: [kit, { press: /Coaster/ }], leadsTo: 'Products' },
  periods: { route, steps: inMenu('Statistics'), leadsTo: 'StatisticsChoice' },
  report: {
    route,
    steps: [...inMenu('Statistics'), { press: 'Monthly' }],
    leadsTo: 'Statistics',
    shows: /^Tips report: /,
  },
  'QR sheet': { route, steps: inMenu('Download QR codes'), leadsTo: 'QrCodes', shows: 'Kawiarnia Ziarenko' },
};
