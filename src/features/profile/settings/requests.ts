/*
 * Saves one switch under the user's id and its name: for user 4, turning on notifications:cashback
 * sends the name 4_notifications:cashback with the value 1.
 */
import { APINames, DataSource } from '#/app/services/dataSource';
import { formOf } from '#/app/services/forms';

export const saveSwitch = (userId: string | number, name: string, isOn: boolean) =>
  DataSource.use(APINames.LARAVEL_WALLET).save(formOf(name), '/wallet/configs/update', {
    corrects: true,
    name,
    body: { name: `${userId}_${name}`, value: Number(isOn) },
    statusOnly: true,
  });
