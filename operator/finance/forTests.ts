/*
 * Adds one POST route for each kind of gift, which puts cards, a shop, a loan or a used credit
 * limit straight into the account named in the path. The routes work on the running operator's own
 * state, so a gift shows up in the answers that follow. An unknown account gets a 404 and nothing
 * is given.
 */
import type { Operator } from '../shared/http';
import type { Account } from '../shared/state';
import { openShop } from './business/demo';
import { PERMISSIONS } from './business/records';
import { issueCard } from './cards';
import { lend } from './credit';
import { buyOnLimit, grantLimit } from './purchaseLimit';

/** What no screen applies for: a test gives it to a user of its own. */
export function financeControls(operator: Operator) {
  const gifts: Record<string, (account: Account) => void> = {
    cards: (account) => {
      issueCard(operator, account, { type: 'VIRTUAL', pin: '1111' });
      issueCard(operator, account, { type: 'PLASTIC', pin: '2222' });
    },
    shop: ({ uuid }) => openShop(operator, 'Sklep Próbny', { [uuid]: [...PERMISSIONS] }),
    loan: (account) => lend(operator, account, { value: 600_00, months: 4 }),
    limit: (account) => {
      // The limit has to exist before the purchase, which draws on it.
      grantLimit(operator, account, 3000_00);
      buyOnLimit(operator, account, {
        shop: 'Elektro Iskierka',
        products: ['Czajnik'],
        amount: 300_00,
        months: 3,
      });
    },
  };
  for (const [name, give] of Object.entries(gifts))
    operator.app.post(`/operator/give/${name}/:uuid`, (context) => {
      const account = operator.state.accounts.find(({ uuid }) => uuid === context.req.param('uuid'));
      if (!account) return context.notFound();
      give(account);
      return context.json({ status: 'ok' });
    });
}
