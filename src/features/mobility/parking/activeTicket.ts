import type { DataClient } from '#/app/services/dataSource';
import type { Money } from '#/app/services/money';

export interface ActiveParkingTicket {
  /** The zone. */
  description: string;
  validTo: string;
  id?: string | number;
  licensePlate?: string;
  validFrom?: string;
  price?: Money;
}

const NO_ACTIVE_TICKET = 102;

/** What a purchase's code says while a ticket runs, and who wants another one reads. */
export const ALREADY_PARKING = { code: 101, text: 'Masz już aktywny bilet parkingowy' };

interface Active {
  return?: { parkingTicket?: ActiveParkingTicket; errorCode?: number };
}

/** Null when the ticket operator says that there is none, nothing when they haven't said. */
export async function fetchActiveParkingTicket(
  client: DataClient,
): Promise<ActiveParkingTicket | null | undefined> {
  const response = await client.read<Active>('/wallet/parking/fetch-parking-ticket-active');
  const returned = response?.status === 200 ? response.data?.return : undefined;
  return returned?.parkingTicket ?? (Number(returned?.errorCode) === NO_ACTIVE_TICKET ? null : undefined);
}

/** The running ticket as the rows of a list, which is empty when there is none. */
export async function listActiveParkingTickets(
  client: DataClient,
): Promise<ActiveParkingTicket[] | undefined> {
  const ticket = await fetchActiveParkingTicket(client);
  return ticket === null ? [] : ticket && [ticket];
}
