import { useEffect, useRef, useState } from 'react';
import type { DataClient } from '#/app/services/dataSource';
import { navigate, useNavigation } from '#/app/services/navigation';
import { showFailure, toastText } from '#/app/services/notices';
import { useWork } from '#/app/services/useWork';
import { t } from '#/i18n';
import { useTicketClient } from '../ticketOperator/client';
import { isNoticeRead } from '../ticketOperator/notice';
import { type TicketData, type TicketRenewalOffer, ticketDataOf, ticketsIn } from './offer';
import { fetchLockSeconds, fetchTariff, type Id, type TransportTicketHistoryItem } from './requests';

interface AtProvider {
  dataSource: DataClient;
  providerId: Id;
  providerName: string;
}

type Renewed = Pick<TransportTicketHistoryItem, 'id' | 'provider_id' | 'name' | 'ticket_list_id'>;

/** Whether the provider sells to the user now. If not, they are told why. */
export async function checkProvider({ dataSource, providerId, providerName }: AtProvider): Promise<boolean> {
  const seconds = await fetchLockSeconds(dataSource, providerId);
  if (seconds === undefined) showFailure();
  else if (seconds > 0)
    showFailure(t('more__carrier_locked', { name: providerName, minutes: Math.ceil(seconds / 60) }));
  return seconds === 0;
}

/** Today's offer of a ticket that was bought before. If there is none, the user is told why. */
export async function onRenewPublicTransportPress({
  dataSource,
  ticketId,
  ...provider
}: AtProvider & { ticketId: Id }): Promise<TicketRenewalOffer | undefined> {
  const tariff = await fetchTariff(dataSource, provider.providerId);
  const ticket = ticketsIn(tariff?.transportCategories).find(({ id }) => id === ticketId);
  if (ticket) return { ...provider, additionalProperties: tariff?.additionalProperties, ticket };
  if (tariff === undefined) showFailure();
  else toastText('public_transport__renew_error');
  return undefined;
}

export const openTicket = ({ ticket_id, description }: TransportTicketHistoryItem): void =>
  navigate('PublicTransportHistoryDetail', { ticketId: ticket_id, screenTitle: description });

/**
 * The ways into a purchase, one at a time. `leave` is for a sheet, which has to go before the purchase opens.
 */
export function usePurchaseOpening(leave: (open: () => void) => void = (open) => open()) {
  const dataSource = useTicketClient();
  const navigation = useNavigation();
  const [isBusy, run] = useWork();
  const [asked, setAsked] = useState<Id>();
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);

  const find = async (id: Id, provider: AtProvider, offer: () => Promise<TicketData | undefined>) => {
    setAsked(id);
    const ticketData = (await checkProvider(provider)) ? await offer() : undefined;
    // From the home a ticket can be renewed on a phone that has never shown the notice.
    const isRead = await isNoticeRead();
    if (!ticketData || !isShown.current || !navigation.isFocused()) return;
    leave(() =>
      isRead ? navigate('PublicTransportBuyTicket', { ticketData }) : navigate('PublicTransport'),
    );
  };

  const open = (...ticket: Parameters<typeof find>) => run(() => find(...ticket));

  return {
    /** The id of what was pressed, while the provider is being asked. */
    busyWith: isBusy ? asked : undefined,
    buy: (ticketData: TicketData) =>
      open(
        ticketData.ticketId,
        { dataSource, providerId: ticketData.carrierId, providerName: ticketData.carrierName },
        async () => ticketData,
      ),
    renew: ({ id, provider_id, name, ticket_list_id }: Renewed) => {
      const provider = { dataSource, providerId: provider_id, providerName: name };
      return open(id, provider, async () => {
        const offer = await onRenewPublicTransportPress({ ...provider, ticketId: ticket_list_id });
        return offer && ticketDataOf(offer);
      });
    },
  };
}
