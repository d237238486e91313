import type {
  Duration,
  LicensePlate,
  ParkingLocationWithTariff,
  ParkingSubarea,
  TicketChoice,
} from '../requests';

/** What the user has chosen so far. Each choice holds only for those before it. */
export interface ParkingPurchaseState {
  userPlate: LicensePlate;
  city?: ParkingLocationWithTariff;
  zone?: ParkingSubarea;
  duration?: Duration;
}

export type Picked = { city: ParkingLocationWithTariff } | { zone: ParkingSubarea } | { duration: Duration };

export function pick({ userPlate, city, zone }: ParkingPurchaseState, picked: Picked): ParkingPurchaseState {
  if ('city' in picked) return { userPlate, ...picked };
  if ('zone' in picked) return { userPlate, city, ...picked };
  return { userPlate, city, zone, ...picked };
}

export const hasPrices = (zone?: ParkingSubarea): zone is ParkingSubarea => Boolean(zone?.priceList?.length);

/** What the ticket operator is asked; nothing while a step is open. */
export function choiceOf({
  userPlate,
  city,
  zone,
  duration,
}: ParkingPurchaseState): TicketChoice | undefined {
  if (!city || !hasPrices(zone) || !duration) return undefined;
  return { tariffId: city.parkingTariff.id, subareaId: zone.id, duration, licensePlateId: userPlate.id };
}

export interface StepProps {
  state: ParkingPurchaseState;
  /** Keeps the choice and moves on. */
  onPick: (picked: Picked) => void;
}
