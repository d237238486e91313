import { type TextKey, tValue } from '#/i18n';
import type { ThemePalette } from '#/ui/theme';
import type { Dimensions, InpostShipment, Person, Tracking } from './requests';

/** The statuses that end well or badly. With any other the parcel is on its way. */
const INPOST_STATUSES = {
  good: ['delivered'],
  bad: [
    'pickup_time_expired',
    'undelivered',
    'oversized',
    'missing',
    'delay_in_delivery',
    'returned_to_sender',
    'canceled',
  ],
};

/** In the user's language, or as the carrier calls it. */
export const statusText = (status: string) => tValue('inpost_status__', status);

/** Green, red or yellow, in the shades that can be read as text. */
export function statusColor(status: string, { amount }: ThemePalette): string {
  if (INPOST_STATUSES.good.includes(status)) return amount.in;
  return INPOST_STATUSES.bad.includes(status) ? amount.out : amount.request;
}

/** The list and the tracking are asked for at different times: who knows the other's status is the newer one. */
export const latestStatus = ({ external_status: listed }: InpostShipment, { events }: Tracking): string =>
  events.some(({ status }) => status === listed) ? events.at(-1)!.status : listed;

export const hasLabel = (status: string) => status === 'confirmed';

const SIZES: Record<string, { label: TextKey; iconSize: number } | undefined> = {
  SMALL: { label: 'inpost_package_size__small', iconSize: 40 },
  MEDIUM: { label: 'inpost_package_size__medium', iconSize: 50 },
  LARGE: { label: 'inpost_package_size__large', iconSize: 60 },
};

/** A size that we don't know goes by the carrier's own name. */
export function sizeLook(name: string, t: (key: TextKey) => string) {
  const size = SIZES[name?.toUpperCase()];
  return { label: size ? t(size.label) : name, iconSize: size?.iconSize ?? 50 };
}

export const dimensionsText = ({ length, width, height }: Dimensions) =>
  `${[length, width, height].filter(Boolean).join(' x ')} mm`;

/** Name, phone and e-mail address, a line for each that is known. */
export function personText({ first_name, last_name, phone, email }: Person): string {
  const name = [first_name, last_name].filter(Boolean).join(' ');
  return [name, phone, email].filter(Boolean).join('\n');
}

/** "2024-03-05 | 14:22:10", by the carrier's own clock. */
export const eventTime = (datetime: string | null | undefined) =>
  (datetime ?? '').split('.')[0].replace('T', ' | ');
