/*
 * Names scenes of the loan screens as data: the route to open, sometimes a user, parameters or
 * steps, and the text or route expected in the end.
 */
import type { Sights } from '#/test/sights';

/**
 * `as const` keeps the role as the literal 'tab' instead of widening it to any string.
 */
const history = { press: 'My applications', role: 'tab' } as const;
/**
 * Shared by the two scenes that begin a repayment.
 */
const pay = { press: 'Pay the instalment' };

export const sights: Sights = {
  lenders: { route: 'HomeLoan', shows: 'NetCredit' },
  applications: { route: 'HomeLoan', steps: [history], shows: 'Being repaid' },
  'no applications': {
    route: 'HomeLoan',
    user: 'zofia',
    params: { index: 1 },
    shows: 'No loan applications',
  },
  loan: { route: 'HarvixLoan', shows: 'Repayment schedule' },
  repayment: { route: 'HarvixLoan', steps: [pay], leadsTo: 'HomeLoanPayment' },
  'more than is owed': {
    route: 'HarvixLoan',
    steps: [pay, { type: '2400', into: 'Amount' }, { press: 'Send' }, { press: 'Confirm' }],
    leadsTo: 'LoanTransferConfirmation',
    refused: 'send-transfer-to-loan',
    shows: 'higher than what is left to repay',
  },
  'a limit instead': {
    route: 'HarvixLoan',
    user: 'piotr',
    shows: 'You already have an active credit limit',
  },
  'missing data': { route: 'HarvixLoan', user: 'zofia', shows: 'fill in your PESEL number' },
};
