/*
 * Shows each open money request as a card and takes the answer to it. A card's form posts the
 * request's uuid in the path and the pressed button's value in the body; the handler finds the
 * request in state, hands the answer to the shared payment code and sends the browser back to the
 * operator page.
 */
import { html } from 'hono/html';
import type { Section } from '../shared/area';
import { notice } from '../shared/frame';
import { language, type Operator, Refusal } from '../shared/http';
import { LackOfFunds, moneyText } from '../shared/ledger';
import { openRequests } from '../shared/operations';
import { answerRequest } from '../shared/payments';

const texts = {
  pl: {
    requests: 'Prośby o przelew',
    asks: (from: string, to: string) => `${from} prosi: ${to}`,
    accept: 'Zaakceptuj',
    reject: 'Odrzuć',
    lackOfFunds: 'Na koncie brakuje pieniędzy.',
    refused: 'To konto nie może teraz zapłacić: nie jest zweryfikowane albo przekroczyłoby limit.',
    answered: 'Na tę prośbę już odpowiedziano.',
  },
  en: {
    requests: 'Transfer requests',
    asks: (from: string, to: string) => `${from} asks ${to}`,
    accept: 'Accept',
    reject: 'Reject',
    lackOfFunds: 'The account lacks the money.',
    refused: "This account can't pay now: it isn't verified, or it would pass a limit.",
    answered: 'This request has been answered already.',
  },
};

/** Requests for money, answered in the name of who is asked. */
export const requestSection: Section = ({ state }, reader) => {
  const t = texts[reader];
  const requests = openRequests(state).reverse();
  return html`
      ${requests.length ? html`<h2>${t.requests}</h2>` : ''}
      ${requests.map(
        ({ uuid, sender, receiver, amount, currency, title }) => html`
          <div class="card">
            <div class="soft">${t.asks(sender.name ?? '', receiver.name ?? '')}</div>
            <p><strong>${moneyText(amount, currency, reader)}</strong> ${title}</p>
            <form method="post" action="/operator/requests/${uuid}" class="row start">
              <button name="answer" value="accepted">${t.accept}</button>
              <button name="answer" value="rejected" class="second">${t.reject}</button>
            </form>
          </div>`,
      )}`;
};

export function requestButtons(operator: Operator) {
  const { state, app } = operator;
  app.post('/operator/requests/:uuid', async (context) => {
    const t = texts[language(context)];
    // Searches only the open requests at the moment of the answer, so a second press on a page
    // drawn earlier gets the 404 notice and pays nothing.
    const request = openRequests(state).find(({ uuid }) => uuid === context.req.param('uuid'));
    if (!request) return context.html(notice(t.answered, ''), 404);
    const { answer } = await context.req.parseBody();
    try {
      // Only the exact word accepted leads to a payment; any other value, or none, counts as a
      // rejection.
      answerRequest(operator, request, answer === 'accepted' ? 'accepted' : 'rejected');
    } catch (error) {
      if (error instanceof Refusal) return context.html(notice(t.refused, ''), 400);
      // Refusal and LackOfFunds are expected outcomes and become 400 pages; any other error goes
      // on to the caller.
      if (!(error instanceof LackOfFunds)) throw error;
      return context.html(notice(t.lackOfFunds, ''), 400);
    }
    // Status 303 makes the browser fetch the page with GET, so reloading it does not post the
    // answer again.
    return context.redirect('/operator/', 303);
  });
}
