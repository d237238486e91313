/*
 * Lists the parking screens for the visual tests, each with a route, the presses that lead further
 * and a text that it shows. `home` starts on the parking page and `wizard` in the purchase, and
 * the entries add their own user, steps or text.
 */
import type { Ask, Press, Sights } from '#/test/sights';

/** The way in leads past the ticket operator's notice. */
const home = (...steps: Press[]) => ({ route: 'Parking' as const, steps: [{ press: 'Next' }, ...steps] });

/**
 * The presses are made in the order of the wizard: city, zone, duration. One choice therefore ends
 * on the zones, two on the durations, and three on the summary or on the form for an own duration.
 */
const wizard = (...choices: (string | RegExp)[]) => ({
  route: 'ParkingBuyTicket' as const,
  // The wizard needs a plate to start with, so the first one is fetched when the sight is opened.
  params: async (ask: Ask) => ({
    userPlate: (await ask.post('mobiletProd', '/wallet/parking/license-plates')).return.licensePlates[0],
  }),
  steps: choices.map((press): Press => ({ press, role: 'radio' })),
});

export const sights: Sights = {
  history: { ...home(), shows: 'Wrzeszcz' },
  'nothing yet': { ...home(), user: 'zofia', shows: 'Brak biletów w historii' },
  'active tab': { ...home({ press: 'Aktywne', role: 'tab' }), user: 'piotr', shows: 'Ważny do' },
  'a bought ticket': { ...home({ press: /Kraków/ }), leadsTo: 'ParkingHistoryDetail', shows: '18.50 PLN' },
  'the active ticket': {
    user: 'piotr',
    route: 'ParkingActiveTicketDetail',
    params: { justBought: true },
    shows: 'WA 3057P',
  },
  cars: { route: 'ParkingPlateSettings', shows: 'GA 77310' },
  'a new car': { route: 'ParkingAddPlate', steps: [{ press: 'SUV', role: 'radio' }] },
  cities: { ...wizard(), shows: 'Poznań' },
  zones: { ...wizard('Gdańsk'), shows: 'Wrzeszcz' },
  durations: { ...wizard('Kraków', 'Podstrefa A'), shows: 'bez limitu' },
  'own duration': { ...wizard('Kraków', 'Podstrefa A', /własny czas/), shows: 'Godziny' },
  summary: { ...wizard('Kraków', 'Podstrefa A', /30 minut/), shows: '5.00 PLN' },
};
