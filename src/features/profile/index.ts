export type { PersonalData } from '#/app/services/personalData';
export { TariffInfoModal } from './plans/TariffInfoModal';
export { notificationSwitch, useKeptSwitch } from './settings/keptSwitches';
