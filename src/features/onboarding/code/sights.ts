/*
 * Describes as data how typing a number and pressing "Log in" leads to the code page.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  'code from the SMS': {
    user: 'nobody',
    route: 'NonMemberPhone',
    steps: [{ type: '677123456', into: 'Enter your phone number' }, { press: 'Log in' }],
    leadsTo: 'NonMemberCodeEnter',
  },
};
