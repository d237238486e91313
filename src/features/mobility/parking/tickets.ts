import { readTime } from '#/app/services/dates';
import type {
  LicensePlate,
  ParkingHistoryTicket,
  ParkingLocationWithTariff,
  ParkingSubarea,
} from './requests';

export function plateOf({ license_plate }: ParkingHistoryTicket): LicensePlate | undefined {
  try {
    const plate = JSON.parse(license_plate ?? '');
    return plate?.value ? plate : undefined;
  } catch {
    return undefined;
  }
}

const bare = (plate: string) => String(plate).replace(/[ -]/g, '').toUpperCase();

export function isActive(ticket: ParkingHistoryTicket, now: number): boolean {
  const { valid_from, valid_to } = ticket.last_mobilet_parking_ticket_operation ?? {};
  return Number(readTime(valid_from)) < now && now < Number(readTime(valid_to));
}

export const offeredZones = ({ parkingTariff }: ParkingLocationWithTariff): ParkingSubarea[] =>
  parkingTariff.parkingSubareas.filter(({ pricingMode }) => pricingMode === parkingTariff.currentPricingMode);

/**
 * What the wizard starts with to sell that ticket again; nothing when it is no longer offered, or its car is not
 * among the user's `plates` any more. A car that was added anew has another id.
 */
export function renewalOf(
  ticket: ParkingHistoryTicket,
  cities: ParkingLocationWithTariff[],
  plates?: LicensePlate[] | null,
) {
  const parked = plateOf(ticket);
  const userPlate =
    parked && plates ? plates.find(({ value }) => bare(value) === bare(parked.value)) : parked;
  const city = cities.find(({ parkingTariff }) => parkingTariff.id === ticket.tariff_id);
  const zone = city && offeredZones(city).find(({ id }) => id === ticket.subarea_id);
  return userPlate && zone && { userPlate, city, zone };
}
