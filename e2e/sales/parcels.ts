/*
 * Sends a parcel between two lockers, by a user who is set up as a sender.
 */
import { press } from '../driving';
import { addressParcel, pickLocker, SENDER, startParcel } from '../parcels';
import type { Sale } from '../sale';

export const sales: Sale[] = [
  {
    name: 'a parcel',
    user: SENDER,
    reach: async (page) => {
      await startParcel(page);
      await addressParcel(page);
      // The sender's locker comes first, and "Next" leads on to the choice of the recipient's.
      await pickLocker(page, 'Sender', 'GDA01M');
      await press(page, 'Next');
      await pickLocker(page, 'Recipient', 'GDA02M');
    },
    submit: (page) => press(page, 'Go to payment'),
    service: 'inpost',
    path: '/wallet/shipments/create',
    price: '16.99 PLN',
  },
];
