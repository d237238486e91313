import type { Money } from '#/app/services/money';
import type {
  FormParam,
  Id,
  ProviderProperties,
  TariffTicket,
  TransportCategory,
  TransportTariff,
} from './requests';

/** A kind of ticket at a provider, as the purchase is opened with it. */
export interface TicketData {
  carrierId: Id;
  carrierName: string;
  ticketName: string;
  ticketId: Id;
  ticketPrice: Money;
  ticketFormParams?: FormParam[] | null;
  inputHeader?: string | null;
  isLine?: boolean;
  additionalProperties?: ProviderProperties;
}

export interface TicketRenewalOffer {
  providerId: Id;
  providerName: string;
  additionalProperties: TransportTariff['additionalProperties'];
  ticket: TariffTicket;
}

export const ticketDataOf = ({
  providerId,
  providerName,
  additionalProperties,
  ticket,
}: TicketRenewalOffer): TicketData => ({
  carrierId: providerId,
  carrierName: providerName,
  ticketName: ticket.description,
  ticketId: ticket.id,
  ticketPrice: ticket.price,
  ticketFormParams: ticket.ticketFormParams,
  inputHeader: ticket.lineInputHeader,
  isLine: ticket.line,
  additionalProperties: additionalProperties?.entry,
});

/** Each category's own tickets, then those of its sub-categories. Of a ticket that comes twice the last holds. */
export function ticketsIn(categories?: TransportCategory[]): TariffTicket[] {
  const all = (categories ?? []).flatMap(({ tickets, categories: inner }) => [
    ...(tickets ?? []),
    ...ticketsIn(inner),
  ]);
  return [...new Map(all.map((ticket) => [ticket.id, ticket])).values()];
}

const FARES: Record<string, string> = { U: 'Ulgowy', N: 'Normalny' };

/** The name with its fare written out. A name of one letter is no abbreviation. */
export function fullTicketName(name: string | null): string {
  const words = (name ?? '').split(' ');
  return words.length < 2
    ? words[0]
    : words.map((word) => (Object.hasOwn(FARES, word) ? FARES[word] : word)).join(' ');
}

export const needsValidation = (properties?: ProviderProperties): boolean =>
  [properties].flat().some((property) => property?.key === 'REQUIRE_QR_VALIDATE');
