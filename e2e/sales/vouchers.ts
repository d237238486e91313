/*
 * Buys vouchers in three ways: at once, in instalments, and through the web shop shown inside the
 * app. The first two start from an offer that is searched for, the third from an order already
 * placed. All three end with the same check, `expectBought`.
 */
import { expectScreen, open } from '../app';
import type { Sale } from '../sale';
import { button, expectBought, findOffer, order, switchWebShopOn, webShop } from '../vouchers';

export const sales: Sale[] = [
  {
    name: 'a voucher',
    reach: (page) => findOffer(page, 'Pizza z pieca'),
    submit: (page) => button(page, 'Buy voucher').click(),
    service: 'talvek-services-stocks',
    path: '/buy',
    price: '42.50 PLN',
    expectDone: expectBought,
  },
  {
    name: 'a voucher in instalments',
    // Instalments are paid from a credit limit, so the buyer is given one before the offer is
    // opened.
    prepare: (page, { uuid }) => page.request.post(`/operator/give/limit/${uuid}`),
    reach: async (page) => {
      await findOffer(page, 'Manicure');
      await button(page, 'Buy in instalments').click();
      await button(page, 'Continue').click();
      // Both documents, the agreement and the rules, are ticked before `submit` presses
      // "Continue".
      for (const name of [/umowę/, /regulamin/]) await page.getByRole('checkbox', { name }).click();
    },
    // This is the second "Continue": the one in `reach` leads to the documents, this one leads on
    // from them.
    submit: (page) => button(page, 'Continue').click(),
    screen: 'VoucherLimitSumUp',
    button: 'Buy in instalments',
    path: '/wallet/talvek/buy-in-installments',
    price: '110.00 PLN',
    noted: 'borrowed',
    expectDone: expectBought,
  },
  {
    name: "an order of the vouchers' web shop",
    prepare: switchWebShopOn,
    reach: async (page) => {
      await open(page, 'MainTalvek');
      // Two vouchers at 42.50 PLN make the 85.00 PLN of the price.
      await order(page, 'Pizza z pieca', 2);
      await expectScreen(page, 'VoucherTransferConfirmation');
      // Leaving the confirmation unpaid brings back the web shop, whose own link then starts the
      // payment.
      await button(page, 'Go back').click();
    },
    submit: (page) => webShop(page).getByRole('link', { name: 'Pay in the app' }).click(),
    path: '/wallet/user-operations/send-transfer-grouped-orders',
    price: '85.00 PLN',
    expectDone: expectBought,
  },
];
