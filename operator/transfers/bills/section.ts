/*
 * Draws the operator page's section for bills and handles its button. Each verified user has a row
 * with their address, the number of unpaid bills and a form that posts their uuid; the handler
 * delivers one more bill and leads back to the page.
 */
import { html } from 'hono/html';
import type { Section } from '../../shared/area';
import type { Operator } from '../../shared/http';
import { fullName, type State } from '../../shared/state';
import { deliverBill } from './invoices';
import { billsAddress, unpaidBills } from './records';

const texts = {
  pl: { bills: 'Rachunki', unpaid: 'Do zapłaty', send: 'Wyślij rachunek' },
  en: { bills: 'Bills', unpaid: 'Unpaid', send: 'Send a bill' },
};

/**
 * Used for the rows and again by the handler, so a post for a user who isn't verified finds
 * nobody.
 */
const readers = (state: State) => state.accounts.filter(({ status }) => status === 'verified');

/** Sends a user the next company's bill. */
export const billSection: Section = ({ state }, reader) => {
  const t = texts[reader];
  return html`
      <h2>${t.bills}</h2>
      ${readers(state).map(
        (account) => html`
          <div class="card row">
            <span>
              ${fullName(account)}<br />
              <span class="soft">${billsAddress(account)} · ${t.unpaid}: ${unpaidBills(state, account)}</span>
            </span>
            <form method="post" action="/operator/bills/${account.uuid}">
              <button aria-label="${t.send}: ${billsAddress(account)}">${t.send}</button>
            </form>
          </div>`,
      )}`;
};

export function billButtons(operator: Operator) {
  operator.app.post('/operator/bills/:uuid', (context) => {
    const account = readers(operator.state).find(({ uuid }) => uuid === context.req.param('uuid'));
    // For an unknown uuid nothing is sent, and the browser is led back all the same.
    if (account) deliverBill(operator, account);
    // 303 makes the browser load the page with GET, so reloading it doesn't send another bill.
    return context.redirect('/operator/', 303);
  });
}
