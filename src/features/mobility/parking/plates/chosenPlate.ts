import { settingsStorage } from '#/app/services/storage';
import type { LicensePlate } from '../requests';

export const CHOSEN_PLATE = 'userChosenPlateId';

/** The number itself stays with the operator: the device's storage outlives the session. */
export const setPlate = ({ id }: LicensePlate) => settingsStorage.keep(CHOSEN_PLATE, { id });
