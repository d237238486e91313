/*
 * Shows parcels to people in a browser: a section for the operator's own page, a public tracking
 * page, and the form target that pushes a parcel forward. Nothing here stores a status. Each view
 * works it out from the parcel's dated way and the clock, and moving on only shifts those dates,
 * so the next view shows the change.
 */
import { html } from 'hono/html';
import type { Language, Section } from '../../shared/area';
import { timeText } from '../../shared/clock';
import { frame, notice } from '../../shared/frame';
import { language, type Operator } from '../../shared/http';
import { eventsOf, hasArrived, moveOn, parcelsOf, type Status } from './parcel';

const texts = {
  pl: {
    heading: 'Paczki w drodze',
    moveOn: 'Następny etap',
    parcel: 'Paczka',
    unknown: 'Nie znamy tego numeru.',
  },
  en: {
    heading: 'Parcels on their way',
    moveOn: 'Next stage',
    parcel: 'Parcel',
    unknown: "We don't know this number.",
  },
};

/**
 * The Record type makes the compiler demand a text in both languages for each status, so a status
 * added to a parcel's way can't be left without words.
 */
const STATUSES: Record<Status, Record<Language, string>> = {
  confirmed: { pl: 'Gotowa do nadania', en: 'Ready to be sent' },
  dispatched_by_sender: { pl: 'Nadana', en: 'Handed in by the sender' },
  taken_by_courier: { pl: 'Odebrana przez kuriera', en: 'Picked up by the courier' },
  adopted_at_source_branch: { pl: 'Przyjęta w oddziale', en: 'Received at the depot' },
  sent_from_source_branch: { pl: 'Wysłana z oddziału', en: 'Sent from the depot' },
  out_for_delivery: { pl: 'W doręczeniu', en: 'Out for delivery' },
  ready_to_pickup: { pl: 'Gotowa do odbioru', en: 'Ready for collection' },
  delivered: { pl: 'Doręczona', en: 'Delivered' },
  pickup_time_expired: { pl: 'Minął termin odbioru', en: 'Collection deadline passed' },
  returned_to_sender: { pl: 'Zwrócona do nadawcy', en: 'Returned to the sender' },
};

/** For who doesn't want to wait for the courier. */
export const parcelsSection: Section = ({ state, clock }, reader) => {
  const t = texts[reader];
  // A parcel leaves the list once the last event of its way is past, whether that is a delivery or
  // a return.
  const parcels = parcelsOf(state).filter((parcel) => !hasArrived(parcel, clock.now()));
  if (!parcels.length) return '';
  return html`<h2>${t.heading}</h2>
    ${parcels.map((parcel) => {
      const { number, sender, from, to } = parcel;
      return html`<div class="card">
        <div class="soft">${sender.first_name} ${sender.last_name}, ${number}</div>
        <p><strong>${from} → ${to}</strong> ${STATUSES[eventsOf(parcel, clock.now())[0].status][reader]}</p>
        <form method="post" action="/operator/parcels/${number}/move-on"><button>${t.moveOn}</button></form>
      </div>`;
    })}`;
};

export function parcelPages({ state, clock, app }: Operator) {
  // Looks among everybody's parcels by tracking number, without asking for an owner; both routes
  // below share it.
  const numbered = (wanted: string) => parcelsOf(state).find(({ number }) => number === wanted);

  // Whoever has the link sees it, so it names nobody.
  app.get('/operator/parcels/:number', (context) => {
    const reader = language(context);
    const t = texts[reader];
    const parcel = numbered(context.req.param('number'));
    if (!parcel) return context.html(notice(t.parcel, t.unknown), 404);
    // Events come latest first, and the first event of the way is kept even if its date is still
    // ahead, so the page has at least one card.
    const events = eventsOf(parcel, clock.now()).map(
      ({ status, at }) =>
        html`<div class="card"><strong>${STATUSES[status][reader]}</strong><div class="soft">${timeText(at)}</div></div>`,
    );
    const head = html`<h1>${t.parcel}</h1><p class="soft">${parcel.number}, ${parcel.from} → ${parcel.to}</p>`;
    return context.html(frame(t.parcel, [head, ...events]));
  });

  app.post('/operator/parcels/:number/move-on', (context) => {
    const parcel = numbered(context.req.param('number'));
    // With stages due in 2, 5 and 8 minutes, the first happens now and the others in 3 and 6. An
    // unknown number, or a parcel at its end, changes nothing.
    if (parcel) moveOn(parcel, clock.now());
    // Status 303 makes the browser fetch the page with GET, so a reload doesn't move the parcel on
    // again.
    return context.redirect('/operator/', 303);
  });
}
