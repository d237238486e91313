import { activity } from './activity';
import { APIEndpoints } from './appConfig';
import { APINames, DataSource, type Response, signer } from './dataSource';
import type { PersonalData } from './personalData';
import { signatureFor } from './signing';
import { registry, Storage, walletStorage } from './storage';
import { validators } from './validators';

/** How far the check of the identity is: "active" has still to begin it. */
export type UserStatus = 'active' | 'pre_verified' | 'verified';

/** The user's record; more fields than these come along. */
export interface UserRecord {
  user_id: number | string;
  uuid: string;
  email?: string;
  first_name?: string;
  last_name?: string;
  mobile_phone?: string;
  mobilePhone?: string;
  status: UserStatus;
  private_user?: { first_name?: string; last_name?: string };
  user_services?: { service: string; status: string }[];
  current_plan?: { name: string; plan_id: number; valid_until_at: string | null } | null;
  user_accounts?: { account_number: string }[];
  personal_data?: PersonalData;
  [field: string]: any;
}

type UserAnswer = Response<{ data: UserRecord }>;
type TollToken = { data?: { token?: string } };

/**
 * Who is logged in. Everything here lives in memory: the first screen of a start logs any session out,
 * so nothing of it is written to the device.
 */
class Session {
  private uuid = '';
  private token = '';
  private uniqueToken = '';
  private dovrinToken = '';
  private etollToken = '';
  private tollTokenUnderWay: Promise<void> | undefined;
  private record: UserRecord | null = null;
  private loggedIn = false;
  private leftAt: string | undefined;
  private loginAgain: string = Storage.CONST.NO;
  /** Another one after every logout, so that late answers know whether they still matter. */
  number = 0;

  private get client() {
    return DataSource.use(APINames.LARAVEL_WALLET);
  }

  setUuid = (uuid: string) => void (this.uuid = uuid);
  getUuid = () => this.uuid;
  setToken = (token: string, _kind?: '1') => void (this.token = token);
  getToken = () => this.token;
  setUniqueToken = (token: string) => void (this.uniqueToken = token);
  getUniqueToken = () => this.uniqueToken;
  setDovrinToken = (token: string) => void (this.dovrinToken = token);
  getDovrinToken = () => this.dovrinToken;
  setEtollToken = (token: string) => void (this.etollToken = token);
  getEtollToken = () => this.etollToken;

  /** Requests that need it at the same time wait for the same one. */
  renewEtollToken = (): Promise<void> =>
    (this.tollTokenUnderWay ??= this.client.read<TollToken>(APIEndpoints.tollToken).then((response) => {
      this.tollTokenUnderWay = undefined;
      if (response?.status === 200) this.etollToken = response.data?.data?.token ?? '';
    }));

  credentials = () => (this.uuid && this.token ? { uuid: this.uuid, token: this.token } : null);

  getData = () => this.record;
  getPersonalData = (): PersonalData => this.record?.personal_data ?? {};

  /** Reloads the user's record. */
  async get(callback?: (response: UserAnswer) => void): Promise<UserAnswer | undefined> {
    const response = await this.client.read<{ data: UserRecord }>(APIEndpoints.userShow);
    if (response?.status !== 200 || !response.data?.data) return undefined;
    this.record = response.data.data;
    callback?.(response);
    return response;
  }

  isLoggedIn = () => this.loggedIn;

  login(): void {
    this.loggedIn = true;
    // The time for idling begins anew, with the limit of this login's mode.
    activity.report();
  }

  /** Whether the operator lets the user in after a correct PIN: `data.status` "ok", or `data.wakeUp`. */
  isValid = () => this.client.read<{ status?: string; wakeUp?: unknown }>(APIEndpoints.userIsValid);

  /** Leaves "yes" or "no" under `needResetEndpoints`; "yes" ends the session at once. */
  async needResetEndpoints(): Promise<Response | undefined> {
    const response = await this.client.read<{ data?: { reset?: unknown } }>(
      APIEndpoints.userNeedResetEndpoints,
    );
    if (response?.status === 200) {
      await walletStorage.setItem(
        'needResetEndpoints',
        response.data.data?.reset ? Storage.CONST.YES : Storage.CONST.NO,
      );
    }
    return response;
  }

  /** Tells the operator, who refuses the token from then on, and forgets the user at once. */
  logout(lastWord?: Promise<void>): void {
    const Authorization = signatureFor(APINames.LARAVEL_WALLET);
    if (Authorization) {
      const tell = () =>
        void this.client.post(APIEndpoints.userLogout, { headers: { Authorization }, isUnseen: true });
      if (lastWord) void lastWord.then(tell);
      else tell();
    }
    this.uuid = this.token = this.uniqueToken = this.dovrinToken = this.etollToken = '';
    this.tollTokenUnderWay = undefined;
    this.record = null;
    this.loggedIn = false;
    this.number++;
  }

  setShouldLoginAgain = (flag: string) => void (this.loginAgain = flag);
  getShouldLoginAgain = () => this.loginAgain;

  setToBackgroundTimestamp = (milliseconds: string | undefined) => void (this.leftAt = milliseconds);
  getToBackgroundTimestamp = () => this.leftAt;
}

const sessions = registry(() => new Session(), 'The User name is required!');

/** The session, and the checks that forms share. */
export const User = { use: sessions.use, remove: sessions.remove, ...validators };

export const session = User.use(APINames.LARAVEL_WALLET);

signer.credentials = session.credentials;
signer.tollToken = session.getEtollToken;
signer.renewTollToken = session.renewEtollToken;
signer.tipsToken = session.getDovrinToken;
signer.session = () => session.number;
