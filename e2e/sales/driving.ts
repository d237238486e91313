import { expectScreen } from '../app';
import { addCar, addVehicle, choose, chooseRoute, press } from '../driving';
import type { Sale } from '../sale';

export const sales: Sale[] = [
  {
    name: 'a parking ticket',
    reach: async (page) => {
      await addCar(page, 'KR 12345');
      await press(page, 'Kup bilet');
      for (const choice of ['Kraków', 'Podstrefa A', /30 minut/]) await choose(page, choice);
    },
    submit: (page) => press(page, 'Go to payment'),
    service: 'mobilet-prod',
    path: '/wallet/parking/buy-parking-ticket',
    price: '5.00 PLN',
    expectDone: (page) => expectScreen(page, 'ParkingActiveTicketDetail'),
  },
  {
    name: 'a motorway ticket',
    reach: async (page) => {
      await addVehicle(page, 'KR 12345');
      await press(page, 'Kup bilet');
      await chooseRoute(page, /^A2/, 'Konin', 'Stryków');
      await press(page, 'Next');
    },
    submit: (page) => press(page, 'Go to payment'),
    service: 'etoll-prod',
    path: /pre-paid\/pay$/,
    price: '9.90 PLN',
  },
];
