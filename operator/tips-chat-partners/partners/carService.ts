/*
 * Lets a user book a car inspection in three steps: a form filled in from the address, a post that
 * stores the visit, and a page that confirms it. The steps share the visits kept in the state,
 * each under an id of its own, and no login is asked for. The post leads to the confirmation by a
 * redirect, so reloading that page books nothing again.
 */
import { html } from 'hono/html';
import { DAY, dayText } from '../../shared/clock';
import { frame, notice } from '../../shared/frame';
import { language, type Operator } from '../../shared/http';
import { newToken } from '../../shared/secrets';
import { part } from '../../shared/state';

const PAGE = '/operator/partners/car-service';

/** By the parameters that fill them in. */
const FIELDS = {
  'vehicle-registration-number': { pl: 'Numer rejestracyjny', en: 'Number plate', isRequired: true },
  'first-name': { pl: 'Imię', en: 'First name', isRequired: true },
  'last-name': { pl: 'Nazwisko', en: 'Last name', isRequired: false },
  phone: { pl: 'Telefon', en: 'Phone', isRequired: true },
  email: { pl: 'E-mail', en: 'E-mail', isRequired: false },
  'address-street': { pl: 'Ulica', en: 'Street', isRequired: false },
  'address-houseno': { pl: 'Numer domu', en: 'House', isRequired: false },
  'address-roomno': { pl: 'Numer mieszkania', en: 'Flat', isRequired: false },
  'address-zip': { pl: 'Kod pocztowy', en: 'Postcode', isRequired: false },
  'address-city': { pl: 'Miejscowość', en: 'Town', isRequired: false },
};

const texts = {
  pl: {
    title: 'Serwis samochodowy',
    standIn: 'To strona zastępcza. Żaden warsztat nie czeka.',
    book: 'Umów przegląd',
    booked: 'Wizyta umówiona',
  },
  en: {
    title: 'Car service',
    standIn: 'This page is a stand-in. No garage is waiting.',
    book: 'Book an inspection',
    booked: 'Your visit is booked',
  },
};

/** The booking page of the car service. It knows of the user only what its address says. */
export function carService({ app, state, clock }: Operator) {
  const visits = () => part<Record<string, { plate: string; day: string }>>(state, 'carVisits', () => ({}));

  app.get(PAGE, (context) => {
    const reader = language(context);
    const t = texts[reader];
    // A parameter fills the field of the same name: ?first-name=Anna puts Anna into the first
    // name. The template leaves out false, so an optional field gets no "required".
    const fields = Object.entries(FIELDS).map(
      ([name, field]) =>
        html`<p><label>${field[reader]}
          <input name="${name}" value="${context.req.query(name) ?? ''}" ${field.isRequired && 'required'} />
        </label></p>`,
    );
    // The app's frame doesn't scroll, so the page does it within itself.
    const page = html`<div style="position: fixed; inset: 0; overflow: auto; padding: 20px 16px 90px">
      <h1>${t.title}</h1>
      <p class="soft">${t.standIn}</p>
      <form method="post" action="${PAGE}">${fields}<br /><button>${t.book}</button></form>
    </div>`;
    return context.html(frame(t.title, page));
  });

  app.post(PAGE, async (context) => {
    // Only the number plate is kept; the other fields of the form are dropped.
    const plate = new URLSearchParams(await context.req.text()).get('vehicle-registration-number')?.trim();
    // A missing or blank plate leads back to the form, now without the parameters that filled it
    // in.
    if (!plate) return context.redirect(PAGE, 303);
    const id = newToken();
    // " wa 12345 " is stored as "WA 12345". The day is stored as text when the visit is booked, so
    // it doesn't move when the page is opened later.
    visits()[id] = { plate: plate.toUpperCase(), day: dayText(clock.now() + 2 * DAY) };
    return context.redirect(`${PAGE}/visits/${id}`, 303);
  });

  app.get(`${PAGE}/visits/:id`, (context) => {
    const id = context.req.param('id');
    // Only ids that were stored count, not names that each object inherits.
    if (!Object.hasOwn(visits(), id)) return context.notFound();
    const { plate, day } = visits()[id];
    const t = texts[language(context)];
    return context.html(notice(t.booked, `${plate}, ${day}, 9:00. ${t.standIn}`));
  });
}
