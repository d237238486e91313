import { settingsStorage } from '#/app/services/storage';
import type { LicensePlate } from '../requests';

export const CHOSEN_PLATE = 'userChosenPlateId';

export const setPlate = ({ id, value }: LicensePlate) => settingsStorage.keep(CHOSEN_PLATE, { id, value });
