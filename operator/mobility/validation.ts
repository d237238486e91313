/*
 * Shows the tickets of all users that still wait for validation, each with a button, and handles
 * the press of that button. Both halves use the same filter on the state of transport, so a ticket
 * leaves the list as soon as it gets its validFrom.
 */
import { html } from 'hono/html';
import type { Section } from '../shared/area';
import { phoneText } from '../shared/frame';
import type { Operator } from '../shared/http';
import { fullName, type State } from '../shared/state';
import { offerOf, transportOf } from './transport';

const texts = {
  pl: { heading: 'Bilety do skasowania', validate: 'Skasuj' },
  en: { heading: 'Tickets to validate', validate: 'Validate' },
};

const waiting = (state: State) =>
  transportOf(state).tickets.filter(({ validFrom }) => validFrom === undefined);

/** Stands in for the validator in the vehicle. */
export const validationSection: Section = ({ state }, reader) => {
  const t = texts[reader];
  // Newest first; the filter has made a copy, so the stored order stays.
  const tickets = waiting(state).reverse();
  if (!tickets.length) return '';
  return html`<h2>${t.heading}</h2>
    ${tickets.map((ticket) => {
      const { carrier, kind } = offerOf(ticket);
      const owner = state.accounts.find(({ uuid }) => uuid === ticket.owner);
      return html`<div class="card">
        <div class="soft">${owner ? `${fullName(owner)} ${phoneText(owner.mobilePhone)}` : ''}</div>
        <p><strong>${kind.description}</strong> ${carrier.name}</p>
        <form method="post" action="/operator/tickets/${ticket.id}/validate"><button>${t.validate}</button></form>
      </div>`;
    })}`;
};

export function validationButtons({ state, clock, app }: Operator) {
  app.post('/operator/tickets/:id/validate', (context) => {
    // Only waiting tickets are searched, so a second press finds nothing and keeps the first time.
    // The 303 makes the browser load the page with GET, so reloading doesn't post again.
    const ticket = waiting(state).find(({ id }) => String(id) === context.req.param('id'));
    if (ticket) ticket.validFrom = clock.now();
    return context.redirect('/operator/', 303);
  });
}
