/*
 * Holds the tips service's data types and the requests behind its screens. `getApiToken` has to be
 * granted first, because it puts the token for the other tips requests into the session. Reads go
 * through `fetchData`, which unwraps the answer; forms are saved with `filledIn` options; single
 * presses use `pressed` and come back as true or false; PDFs go through `fetchPdf`. Registration
 * alone goes to the wallet's own service.
 */
import { APINames, TIPS_PICTURES } from '#/app/services/appConfig';
import { type Form, outcomeOf, type Refused } from '#/app/services/changes';
import { DataSource, MULTIPART, type Response } from '#/app/services/dataSource';
import { fetchFile } from '#/app/services/files';
import { toast, toastText } from '#/app/services/notices';
import type { PickedFile } from '#/app/services/pickFiles';
import { session } from '#/app/services/session';
import { type TextKey, t } from '#/i18n';

export interface TipsCompany {
  id: number;
  name: string;
  /** Anything but "owner" means that it is shared with the user. */
  role: string;
  /**
   * May be 0 or 1 as well as a boolean, so it is converted with `Boolean` before use.
   */
  starter_kit_allowed: boolean | number;
  total_balance: string | number;
  phone_number: string | null;
  /** The street. */
  address: string | null;
  /** The building. */
  street_number: string | null;
  /** The flat. */
  house_number: string | null;
  postal_code: string | null;
  city: string | null;
}

/**
 * The editable part of a company. All values are strings, so an absent one is '' here where
 * `TipsCompany` has null.
 */
export type CompanyData = Record<
  'name' | 'address' | 'phone_number' | 'street_number' | 'house_number' | 'city' | 'postal_code',
  string
>;

export interface TipsCode {
  id: number;
  /** 1 is the company's own code, 0 a worker's. */
  type: number | string;
  name: string;
  balance: string | number;
  header_text: string;
  bottom_text: string;
}

export interface TipsCompanyUser {
  phone_number: string;
  role: string;
  created_at: string;
}

export interface StarterKitProductGroup {
  name: string;
  starter_kit: number;
  status: string;
  products: { name: string; quantity: number; image_path: string | null }[];
}

export type Period = 'daily' | 'monthly' | 'annual';

/** What was asked for lacks something: a partner their company, a company its address. */
export const INCOMPLETE = 1000;
const NO_SUCH_USER = 1500;

/**
 * A function, so the source is looked up at each request and not once when the module loads.
 */
const tips = () => DataSource.use(APINames.DOVRIN);
const HEADERS = { 'Content-Language': 'pl' };
const login = () => ({ user_uuid: session.getUuid(), token: session.getToken() });

/**
 * Gives undefined unless the outcome is 'done'. A null inside a good answer is passed on as null,
 * and `companiesLoader` relies on that difference.
 */
async function fetchData<Data>(path: string): Promise<Data | undefined> {
  const answer = await tips().get<{ data: Data }>(path, { headers: HEADERS });
  return outcomeOf(answer).kind === 'done' ? answer?.data?.data : undefined;
}

const pressed = (body?: object) => ({ body, headers: HEADERS, fromPress: true, statusOnly: true });
const filledIn = (name: string, body: object) => ({ name, body, headers: HEADERS, statusOnly: true });

/**
 * Returns a handler, so the message appears when the handler is called and not when the options
 * are built.
 */
const say = (key: TextKey) => () => toastText(key, 'long');
export const sayWentWrong = say('something_was_wrong');
/**
 * Accepts exactly 200. No answer, or another success such as 204, counts as not done.
 */
const isDone = async (request: Promise<Response | undefined>) => (await request)?.status === 200;

/** The services refuse what is incomplete with status 200. */
const readIncomplete = (answer?: Response<{ code?: number }>) =>
  outcomeOf(answer?.data?.code === INCOMPLETE ? { ...answer, status: 400 } : answer);

/** Exchanges the wallet's login for the token that signs all other requests. */
export async function getApiToken(): Promise<'granted' | 'noPartner' | undefined> {
  // Sent unsigned, as this is the request that obtains the token.
  const answer = await tips().read<{ data?: { token?: string } }>('/v1/auth/access-token', {
    body: login(),
    unsigned: true,
  });
  if (answer?.status === 422) return 'noPartner';
  // Becomes false or undefined when the status or the body doesn't fit; the next line treats both,
  // and an empty token, as failure.
  const token = answer?.status === 200 && answer.data?.data?.token;
  if (!token) return undefined;
  // Has to happen before 'granted' is returned, because callers send signed requests straight
  // after it.
  session.setDovrinToken(token);
  return 'granted';
}

/**
 * An answer with status 200 and code 1000 is read as status 400, so the form sees a refusal
 * instead of a success.
 */
export const registerPartner = (form: Form) =>
  DataSource.use(APINames.LARAVEL_WALLET).save(form, '/wallet/twirlo/register-lbl-partner', {
    name: 'Twirlo',
    body: login(),
    read: readIncomplete,
  });

/** What loads the companies. Its first run gets the token for it. */
export function companiesLoader() {
  // Belongs to one loader: a second call of `companiesLoader` starts without access.
  let access: Awaited<ReturnType<typeof getApiToken>>;
  return async () => {
    // Asks again after a failure or 'noPartner', so a retry can succeed; once granted, the token
    // request is skipped.
    if (access !== 'granted') access = await getApiToken();
    if (access !== 'granted') return access;
    const companies = await fetchData<TipsCompany[] | null>('/v2/companies');
    // Null means a partner without companies and becomes an empty list. Undefined stays undefined,
    // which marks a failed load.
    return companies === null ? [] : companies;
  };
}

/**
 * Picks the company out of the full list. Undefined can mean a failed request or an id that isn't
 * in the list.
 */
export const fetchCompany = async (companyId: number) =>
  (await fetchData<TipsCompany[]>('/v2/companies'))?.find(({ id }) => id === companyId);

export const addCompany = (form: Form, company: Pick<CompanyData, 'name' | 'phone_number'>) =>
  tips().save(form, '/v1/companies', filledIn(company.name, company));

export const saveCompany = (form: Form, companyId: number, data: CompanyData) =>
  tips().save(form, `/v1/companies/${companyId}`, {
    ...filledIn(data.name, data),
    method: 'PUT',
    corrects: true,
  });

/**
 * Base of the paths for listing, adding, changing and removing codes, and for the preview and the
 * sheet.
 */
const codesOf = (companyId: number) => `/v1/companies/${companyId}/codes`;

/** The service leaves out the texts that are empty, or sends them as null. */
export const fetchCodes = async (companyId: number) =>
  (await fetchData<TipsCode[]>(codesOf(companyId)))?.map((code) => ({
    ...code,
    name: code.name ?? '',
    header_text: code.header_text ?? '',
    bottom_text: code.bottom_text ?? '',
  }));

/**
 * `headers` must come after the spread: it replaces those of `filledIn` and repeats the language
 * next to the multipart type.
 */
const codeParts = (parts: { name: string; [part: string]: unknown }, { image, onProgress }: Photo) => ({
  ...filledIn(parts.name, { ...parts, image }),
  headers: { ...HEADERS, ...MULTIPART },
  onProgress,
});

export const sayWhyNoCode = ({ status }: Refused) =>
  toastText(status === 422 ? 'worker_already_exists' : 'could_not_add_code', 'long');

export interface Photo {
  image: PickedFile | undefined;
  onProgress: (share: number) => void;
}

export const addCode = (form: Form, companyId: number, name: string, photo: Photo) =>
  tips().save(form, codesOf(companyId), codeParts({ name }, photo));

/**
 * The PUT travels as a `_method` field among the multipart parts, whereas `saveCompany` sets the
 * request's own method. `type` and `balance` aren't sent.
 */
export const saveCode = (
  form: Form,
  companyId: number,
  { id, name, header_text, bottom_text }: TipsCode,
  photo: Photo,
) =>
  tips().save(form, `${codesOf(companyId)}/${id}`, {
    ...codeParts({ name, header_text, bottom_text, _method: 'PUT' }, photo),
    corrects: true,
  });

/**
 * True lets the panel drop the row; on 400 or 403 the user is told that it couldn't be removed.
 */
export const removeCode = (companyId: number, { id }: TipsCode) =>
  isDone(
    tips().remove(`${codesOf(companyId)}/${id}`, pressed(), {
      onStatus400: say('could_not_remove'),
      onStatus403: say('could_not_remove'),
    }),
  );

/**
 * Works on code ids, not on a company, so the caller decides which codes are included.
 */
export const resetStatistics = (code_ids: TipsCode['id'][]) =>
  isDone(
    tips().post('/v1/operations/statistics-reset', pressed({ code_ids }), {
      onStatus400: sayWentWrong,
      onStatus422: sayWentWrong,
    }),
  );

/** The number keeps a cache from showing the photo that was replaced. */
export const pictureOfCode = (codeId: number) =>
  `${TIPS_PICTURES}/api/v1/codes/${codeId}/get-image?${Math.floor(Math.random() * 100)}`;

export const getApiCompanyUsers = (companyId: number) =>
  fetchData<TipsCompanyUser[]>(`/v2/companies/${companyId}/users`);

const sharingPath = (companyId: number, step: string) => `/v2/companies/${companyId}/${step}`;
/**
 * '600-100-300' becomes '600100300'. Inviting, adding and removing a user all pass through here,
 * so they send the number in the same form.
 */
const withoutDashes = (phoneNumber: string) => phoneNumber.replaceAll('-', '');

/** `body` is what the service has answered. */
export function sayWhyNotShared({ body }: Pick<Refused, 'body'>): void {
  // The order goes from specific to general: the known code, then an error text shown as it came,
  // then an error object. `{ error: { phone_number: ['…'] } }` says that the number is incorrect;
  // anything else, even no body, gets the general message.
  if (body?.code === NO_SUCH_USER) toastText('user_phone_number_not_exist', 'long');
  else if (typeof body?.error === 'string') toast(body.error, 'long');
  else
    toastText(body?.error?.phone_number?.[0] ? 'phone_number_is_incorrect' : 'something_was_wrong', 'long');
}

/**
 * Makes one function per step of the path. Both steps send the same body and explain a refusal in
 * the same way.
 */
const sharing = (step: string) => (companyId: number, phoneNumber: string) => {
  const refused = ({ data }: Response) => sayWhyNotShared({ body: data });
  const options = pressed({ phone_number: withoutDashes(phoneNumber) });
  return isDone(
    tips().post(sharingPath(companyId, step), options, { onStatus400: refused, onStatus422: refused }),
  );
};

export const sendApiCompanyUserSMS = sharing('share-invitation');
export const delApiCompanyUser = sharing('unshare');
/**
 * Follows `sendApiCompanyUserSMS`: the same number is sent again, now with the code from the
 * message.
 */
export const addApiCompanyUser = (form: Form, companyId: number, phoneNumber: string, code: string) =>
  tips().save(
    form,
    sharingPath(companyId, 'share'),
    filledIn(phoneNumber, { phone_number: withoutDashes(phoneNumber), code }),
  );

/**
 * The list is wrapped twice, as `{ data: { data: [...] } }`; `fetchData` takes off the outer layer
 * and `?.data` the inner. Groups that aren't active or don't belong to the starter kit are left
 * out.
 */
export const fetchStarterKit = async () =>
  (await fetchData<{ data?: StarterKitProductGroup[] }>('/v1/products'))?.data?.filter(
    (group) => group.starter_kit === 1 && group.status === 'active',
  );

/**
 * The second choice is turned round: `wantsNone` true sends `send_materials` false. A code 1000 in
 * the answer counts as a refusal, as in `registerPartner`.
 */
export const orderStarterKit = (
  form: Form,
  companyId: number,
  { hasLeaflets, wantsNone }: { hasLeaflets: boolean; wantsNone: boolean },
) =>
  tips().save(form, `/v1/companies/${companyId}/orders/order-starter`, {
    ...filledIn(t('order'), { received_materials: hasLeaflets, send_materials: !wantsNone }),
    read: readIncomplete,
  });

const fetchPdf = (path: string, name: string, form: Record<string, string | number | number[]>) =>
  fetchFile(tips().url + path, { name, type: 'application/pdf', isPdf: true, form });

/**
 * Sends the texts of the code it is given, so wording can be previewed before `saveCode` stores
 * it.
 */
export const fetchPreview = (companyId: number, { id, header_text, bottom_text }: TipsCode) =>
  fetchPdf(`${codesOf(companyId)}/${id}/custom-text-preview`, 'codespreview.pdf', {
    header_text,
    bottom_text,
  });

export const fetchStatistics = (companyId: number, range: Period) =>
  fetchPdf('/v1/operations/generate-statistics', 'statistics.pdf', { company_id: companyId, range });

/**
 * The brackets in the key mark a repeated form field, which carries the whole list of ids.
 */
export const fetchQrSheet = (companyId: number, codes: TipsCode[]) =>
  fetchPdf(`${codesOf(companyId)}/generate-qr-codes`, 'codes.pdf', {
    'code_ids[]': codes.map(({ id }) => id),
  });
