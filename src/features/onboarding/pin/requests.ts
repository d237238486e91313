import { type Form, onlyOk } from '#/app/services/changes';
import { APINames, DataSource, serviceHeaders } from '#/app/services/dataSource';
import { t } from '#/i18n';
import { attempt } from '../phone/checkByPhone';
import type { PinAnswer } from './refusals';

const wallet = () => DataSource.use(APINames.LARAVEL_WALLET);

export const sendPin = (pin: string) =>
  wallet().read<PinAnswer>('/users/login', { headers: serviceHeaders(), body: { ...attempt(), pin } });

/** The provider has shown who the user is, so there is no PIN. */
export const sendSocialLogin = () =>
  wallet().read<PinAnswer>('/wallet/auth/socialite/login', { body: { ...attempt(), pin: '' } });

export const storePin = (form: Form, pin: string) =>
  wallet().save(form, '/wallet/users/pin/store', {
    name: t('pin'),
    body: { ...attempt(), pin },
    read: onlyOk,
  });
