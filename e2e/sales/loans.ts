/*
 * Pays an instalment of a loan and one of a credit limit, which differ in their screen, price and
 * kind of credit. `repayment` builds what they have in common.
 */
import type { Page } from '@playwright/test';
import { open } from '../app';
import type { Sale } from '../sale';

/**
 * `credit` goes into two addresses: 'loan' gives `/operator/give/loan/…` in `prepare` and
 * `send-transfer-to-loan-with-app` as the path.
 */
const repayment = (credit: string, route: string) =>
  ({
    // The buyer must owe something before the screen opens, or there would be no instalment to
    // pay.
    prepare: (page, { uuid }) => page.request.post(`/operator/give/${credit}/${uuid}`),
    reach: async (page) => {
      await open(page, route);
      await page.getByRole('button', { name: 'Pay the instalment' }).click();
    },
    submit: (page: Page) => page.getByRole('button', { name: 'SEND', exact: true }).click(),
    path: `/wallet/user-operations/send-transfer-to-${credit}-with-app`,
  }) satisfies Partial<Sale>;

export const sales: Sale[] = [
  { name: 'an instalment of the loan', ...repayment('loan', 'HarvixLoan'), price: '153.76 PLN' },
  { name: 'an instalment of the credit limit', ...repayment('limit', 'HomeLimits'), price: '102.00 PLN' },
];
