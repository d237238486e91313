import type { Response } from '#/app/services/dataSource';
import { APINames, DataSource, serviceHeaders } from '#/app/services/dataSource';

/** The operator's code for "try again later". */
export const NOT_NOW = 1029;

/** What the operator says of a number. */
interface Account {
  uuid: string;
  unique_token: string;
  /** Only after a provider's page, which has shown already who the user is. */
  token?: string;
  /** Takes the place of the provider's token that was sent. */
  access_token?: string;
  status: 'registration' | 'active' | 'pre_verified' | 'verified' | 'inactive' | 'disabled';
  second_status?: string | null;
  user_device?: { token?: string; status?: string };
}

export type AccountAnswer = Response<{ code?: number; data?: Account | null }>;

/** The facts of the device go along with the number. */
export const askAboutNumber = (body: {
  mobilePhone: string;
  deviceToken?: string;
}): Promise<AccountAnswer | undefined> =>
  DataSource.use(APINames.LARAVEL_WALLET).read('/users/check-by-phone', { headers: serviceHeaders(), body });
