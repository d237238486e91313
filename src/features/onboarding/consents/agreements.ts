import { APINames, DataSource, type Handlers } from '#/app/services/dataSource';
import { walletStorage } from '#/app/services/storage';

/** A consent as the operator keeps it for a user. It goes back as it came, with only `value` changed. */
export interface Agreement {
  uuid: string;
  name: string;
  type: string;
  group: string;
  /** The text, with links in HTML. */
  description?: string | { translation?: string };
  /** Without it the user may not go on. */
  required: number;
  value: number | boolean;
}

interface Scope {
  /** Absent: the one of the user's login mode. */
  origin?: 'wallet_v2' | 'wallet_v3';
  /** Only the consent of this name. */
  name?: string;
}

const wallet = () => DataSource.use(APINames.LARAVEL_WALLET);

const inScope = async <Rest extends object>({ origin, ...rest }: Scope & Rest) => ({
  group: 'general',
  origin: origin ?? ((await walletStorage.read('loginMode')) === 'social' ? 'wallet_v3' : 'wallet_v2'),
  ...rest,
});

/** The consents of the user with what he has chosen; nothing when they can't be had. */
export async function checkAgreements(
  scope: Scope & { getOnlyCurrent?: 1 } = {},
): Promise<Agreement[] | undefined> {
  const response = await wallet().post('/wallet/agreements/check-agreement', { body: await inScope(scope) });
  return response?.status === 200 ? response.data.data?.agreements : undefined;
}

/** Those that a new user is asked for. */
export async function getAgreements(): Promise<Agreement[] | undefined> {
  const body = await inScope({ getOnlyCurrent: 1 });
  const response = await DataSource.use(APINames.WALLET).post('/wallet/agreements/get', { body });
  return response?.status === 200 ? response.data.agreements : undefined;
}

/** Saves the user's choices. A failure without a handler is shown to him. */
export async function setAgreements(agreements: Agreement[], handlers: Handlers, scope: Scope = {}) {
  const body = await inScope({ ...scope, agreements });
  return wallet().post(
    '/wallet/agreements/set-agreement',
    { body, fromPress: true, statusOnly: true },
    handlers,
  );
}

/** Whether the user may go on. Consents that no list shows count too. */
export const areRequiredGiven = (agreements: Agreement[]): boolean =>
  agreements.every(({ required, value }) => !Number(required) || Number(value));

export const agreementText = ({ description }: Agreement): string =>
  (typeof description === 'string' ? description : description?.translation) ?? '';
