/*
 * Gives each sight its route, with the params, button presses and expected Polish text where it
 * has them.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  notice: {
    route: 'PublicTransportRegulations',
    params: { navigateTo: 'PublicTransport' },
    shows: 'Brellum',
  },
  invoices: { route: 'PublicTransportVat' },
  'temporary login': {
    route: 'ParkingVat',
    steps: [{ press: 'Wygeneruj dane logowania' }],
    shows: 'Ważność danych',
  },
};
