import { APIes, APINames, serviceAddress } from './appConfig';

/** Base64 of plain ASCII or UTF-8 text. */
export const base64 = (text: string): string => btoa(String.fromCharCode(...new TextEncoder().encode(text)));

export const basic = (user: string, password: string) => `Basic ${base64(`${user}:${password}`)}`;

/** Who signs. The session sets this; what follows a refusal is decided where sessions are guarded. */
export const signer = {
  credentials: (): { uuid: string; token: string } | null => null,
  /** The user's tokens for services that don't take the wallet's login; empty while there are none. */
  tollToken: () => '',
  tipsToken: () => '',
  renewTollToken: async () => {},
  /** Another number, another session: an answer that belongs to an earlier one is dropped. */
  session: () => 0,
  /** The operator no longer takes the user's token. */
  onRefused: () => {},
};

type Sign = () => string | undefined;

const login: Sign = () => {
  const user = signer.credentials();
  return user ? basic(user.uuid, user.token) : undefined;
};
const keyPair =
  ({ apiKey, apiSecret }: typeof APIes.serviceApi): Sign =>
  () =>
    basic(apiKey, apiSecret);
const bearer =
  (token: () => string): Sign =>
  () =>
    token() ? `Bearer ${token()}` : undefined;

/** Every service says here how it is signed, so that the wallet's login reaches none by oversight. */
const SIGNS: Record<(typeof APINames)[keyof typeof APINames], Sign> = {
  laravelWalletApi: login,
  walletApi: login,
  cmApi: login,
  helpChat: login,
  budgetApi: login,
  emailsApi: login,
  emailsResponsesApi: login,
  documentsApi: login,
  documentTransferApi: login,
  attachmentsApi: login,
  dotpay: login,
  dpay: login,
  paymenterio: login,
  mobiletProd: login,
  mobiletDev: login,
  gamesAndSoftware: login,
  inpostApi: login,
  talvek: login,
  talvekServices: login,
  talvekServicesStocks: login,
  talvekServicesFavorites: login,
  mBankApi: login,
  chat: login,
  chatDev: login,
  stripe: login,
  stripeDev: login,
  moneyboxApi: login,
  donationsApi: login,
  animalFeeders: login,

  serviceApi: keyPair(APIes.serviceApi),
  paypal: keyPair(APIes.paypalApi),

  identity: bearer(() => APIes.identity.token),
  etollProd: bearer(() => signer.tollToken()),
  etollDev: bearer(() => signer.tollToken()),
  dovrin: bearer(() => signer.tipsToken()),
};

const signOf = (service = ''): Sign | undefined => (SIGNS as Record<string, Sign>)[service];

/** The `Authorization` of a request that leaves for a service now. */
export const signatureFor = (service: string) => signOf(service)?.();

/** The `Authorization` for a whole address: nothing unless it lies within one of the services. */
export const signatureAt = (address: string) =>
  signOf(Object.values(APINames).find((name) => address.startsWith(`${serviceAddress(name)}/`)))?.();

/** Only such a service can tell that the wallet's login is no longer good. */
export const takesLogin = (service: string) => signOf(service) === login;

/** For a service whose token is fetched when it is first needed, and anew when it is refused: what fetches it. */
export const renewalOf = (service: string) =>
  service === APINames.ETOLL_PROD || service === APINames.ETOLL_DEV ? signer.renewTollToken : undefined;
