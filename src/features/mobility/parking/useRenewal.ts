import { useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { useGuard } from '#/app/services/paymentGuard';
import { useTicketClient } from '../ticketOperator/client';
import { fetchCities, fetchPlates, type ParkingHistoryTicket } from './requests';
import { renewalOf } from './tickets';

/** Looks a bought ticket up in today's tariffs and opens the wizard filled in with it. */
export function useRenewal() {
  const navigation = useNavigation();
  const client = useTicketClient();
  const guard = useGuard();
  const [isRenewing, setIsRenewing] = useState(false);

  const onRenewParkingPress = async (ticket: ParkingHistoryTicket) => {
    if (!guard.take()) return;
    setIsRenewing(true);
    const [cities, plates] = await Promise.all([fetchCities(client), fetchPlates(client)]);
    setIsRenewing(false);
    guard.release();
    if (!navigation.isFocused()) return;
    const renewal = cities && renewalOf(ticket, cities, plates);
    if (renewal) navigation.navigate('ParkingBuyTicket', renewal);
    else toastText('parking__renew_error');
  };
  return { isRenewing, onRenewParkingPress };
}
