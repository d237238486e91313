import { APINames, DataSource, serviceHeaders } from '#/app/services/dataSource';
import { attempt } from '../phone/checkByPhone';

const wallet = () => DataSource.use(APINames.LARAVEL_WALLET);

export const sendPin = (pin: string) =>
  wallet().read('/users/login', { headers: serviceHeaders(), body: { ...attempt(), pin } });

/** The provider has shown who the user is, so there is no PIN. */
export const sendSocialLogin = () =>
  wallet().read('/wallet/auth/socialite/login', { body: { ...attempt(), pin: '' } });

export const storePin = (pin: string) =>
  wallet().post('/wallet/users/pin/store', { body: { ...attempt(), pin } });
