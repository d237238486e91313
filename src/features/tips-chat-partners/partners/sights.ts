/*
 * Maps a name for each partner screen to the route that opens it, together with either a text to
 * look for or presses that lead on to another route. The order entry also brings its own params,
 * so its amount and currency return joined as 435.14 PLN.
 */
import type { Sights } from '#/test/sights';

export const sights: Sights = {
  'car service': { route: 'ProfiAuto', shows: 'bez przekazywania danych' },
  'booking page': { route: 'ProfiAuto', steps: [{ press: 'Umów wizytę' }], leadsTo: 'ProfiAutoWeb' },
  'exchange office': { route: 'Orvane', shows: 'Regulaminu' },
  'exchange page': { route: 'Orvane', steps: [{ press: 'Dalej' }], leadsTo: 'OrvaneWeb' },
  'exchange order': {
    route: 'OrvaneTransferConfirmation',
    params: {
      data: {
        transactionUuid: 'order-1',
        amount: '435.14',
        currency: 'PLN',
        operationName: 'Zakup 100,00 EUR',
        recipientsName: 'Orvane Sp. z o.o.',
        externalId: 'K-2041',
      },
      urlCheckout: '',
      // The way here leads through the partner's page, where no step can press. The journeys pay.
      sendData: undefined as never,
    },
    shows: '435.14 PLN',
  },
};
