/*
 * Sells an earlier ticket again by way of the purchase wizard. A press fetches the active ticket,
 * the cities and the plates, lets `renewalOf` match the old ticket against them, and then
 * navigates or shows why it cannot.
 */
import { useNavigation } from '#/app/services/navigation';
import { toast, toastText } from '#/app/services/notices';
import { useWork } from '#/app/services/useWork';
import { useTicketClient } from '../ticketOperator/client';
import { ALREADY_PARKING, fetchActiveParkingTicket } from './activeTicket';
import { fetchCities, fetchPlates, type ParkingHistoryTicket } from './requests';
import { renewalOf } from './tickets';

/** Looks a bought ticket up in today's tariffs and opens the wizard filled in with it. */
export function useRenewal() {
  const navigation = useNavigation();
  const client = useTicketClient();
  const [isRenewing, run] = useWork();

  const onRenewParkingPress = (ticket: ParkingHistoryTicket) =>
    run(async () => {
      // None of the three needs another's result, so they run side by side.
      const [active, cities, plates] = await Promise.all([
        fetchActiveParkingTicket(client),
        fetchCities(client),
        fetchPlates(client),
      ]);
      // The user may have left during the requests, and must not be pulled into the wizard then.
      if (!navigation.isFocused()) return;
      if (active) return toast(ALREADY_PARKING.text, 'long');
      // Cities that failed to load end in the same message as a ticket no longer offered.
      const renewal = cities && renewalOf(ticket, cities, plates);
      if (renewal) navigation.navigate('ParkingBuyTicket', renewal);
      else toastText('parking__renew_error');
    });
  return { isRenewing, onRenewParkingPress };
}
