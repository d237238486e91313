/*
 * Derives a toll ticket's texts and refund state from its raw fields.
 */
import { readTime } from '#/app/services/dates';
import { inCurrency, readMoney } from '#/app/services/money';
import type { EtollTicket } from './requests';

/**
 * "A4", "X" and "Y" give "A4 X - Y"; without an end, "A4 X".
 */
export const routeOf = ({ motorway, junction_start, junction_end }: EtollTicket) =>
  [motorway, [junction_start, junction_end].filter(Boolean).join(' - ')].filter(Boolean).join(' ');

export const priceOf = ({ price }: EtollTicket) => inCurrency(readMoney(price));

export const isRefunded = ({ status }: EtollTicket) => status === 'refunded';

/**
 * Refundable strictly before the start, in milliseconds.
 */
export const isRefundable = (ticket: EtollTicket, now: number) =>
  !isRefunded(ticket) && Number(readTime(ticket.ticket_start_at)) > now;
