/*
 * Keeps the id of the current vehicle in the settings and turns a vehicle's type into the icon and
 * category that the screens show.
 */
import { settingsStorage } from '#/app/services/storage';
import type { CarLook } from '../driving/CarBar';
import { VEHICLE_TYPES, type Vehicle } from './requests';

export const CURRENT_VEHICLE = 'etollVehicleId';

/**
 * The object with an `id` is the shape that `useChosenCar` reads. It compares ids as text, so a
 * kept "7" finds the vehicle with the number 7.
 */
export const saveUserVehicleIdToStorage = ({ id }: { id: string | number }) =>
  settingsStorage.keep(CURRENT_VEHICLE, { id: String(id) });

/**
 * Here and in `categoryOf`, whatever isn't a car counts as a motorcycle.
 */
export const iconOf = (type: number) => (type === VEHICLE_TYPES.CAR ? 'sedan' : 'bike');
export const categoryOf = (type: number) => (type === VEHICLE_TYPES.CAR ? 'car' : 'motorcycle');

export const lookOf = ({ plate_number, type }: Vehicle): CarLook => ({
  plate: plate_number,
  carType: iconOf(type),
});
