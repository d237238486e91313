export { notificationSwitch, useKeptSwitch } from './settings/keptSwitches';
