import { APINames, TIPS_PICTURES } from '#/app/services/appConfig';
import { DataSource, type Handlers, MULTIPART, type Response } from '#/app/services/dataSource';
import { fetchFile } from '#/app/services/files';
import { toast, toastText } from '#/app/services/notices';
import type { PickedFile } from '#/app/services/pickFiles';
import { session } from '#/app/services/session';
import type { TextKey } from '#/i18n';

export interface TipsCompany {
  id: number;
  name: string;
  /** Anything but "owner" means that it is shared with the user. */
  role: string;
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

const NO_COMPANIES = 1000;
const NO_ADDRESS = 1000;
const NO_SUCH_USER = 1500;

const tips = () => DataSource.use(APINames.DOVRIN);
const HEADERS = { 'Content-Language': 'pl' };
const login = () => ({ user_uuid: session.getUuid(), token: session.getToken() });

async function fetchData<Data>(path: string): Promise<Data | undefined> {
  const answer = await tips().get<{ data: Data }>(path, { headers: HEADERS });
  return answer?.status === 200 ? answer.data?.data : undefined;
}

const pressed = (body?: object, headers?: object) => ({
  body,
  headers: { ...HEADERS, ...headers },
  fromPress: true,
  statusOnly: true,
});

const say = (key: TextKey) => () => toastText(key, 'long');
const wentWrong = { onStatus400: say('something_was_wrong'), onStatus422: say('something_was_wrong') };
const isDone = async (request: Promise<Response | undefined>) => (await request)?.status === 200;

/** Exchanges the wallet's login for the token that signs all other requests. */
export async function getApiToken(): Promise<'granted' | 'noPartner' | undefined> {
  const answer = await tips().read('/v1/auth/access-token', { body: login(), unsigned: true });
  if (answer?.status === 422) return 'noPartner';
  const token = answer?.status === 200 && answer.data?.data?.token;
  if (!token) return undefined;
  session.setDovrinToken(token);
  return 'granted';
}

export async function registerPartner(): Promise<boolean> {
  const answer = await DataSource.use(APINames.LARAVEL_WALLET).post(
    '/wallet/twirlo/register-lbl-partner',
    { body: login(), fromPress: true },
    wentWrong,
  );
  if (answer?.status !== 200) return false;
  if (answer.data?.code !== NO_COMPANIES) return true;
  toastText('you_dont_have_companies', 'long');
  return false;
}

export const fetchCompanies = () => fetchData<TipsCompany[]>('/v2/companies');

export const addCompany = (company: Pick<CompanyData, 'name' | 'phone_number'>) =>
  isDone(tips().post('/v1/companies', pressed(company), wentWrong));

export const saveCompany = (companyId: number, data: CompanyData) =>
  isDone(tips().put(`/v1/companies/${companyId}`, pressed(data), wentWrong));

const codesOf = (companyId: number) => `/v1/companies/${companyId}/codes`;

/** The service leaves out the texts that are empty, or sends them as null. */
export const fetchCodes = async (companyId: number) =>
  (await fetchData<TipsCode[]>(codesOf(companyId)))?.map((code) => ({
    ...code,
    name: code.name ?? '',
    header_text: code.header_text ?? '',
    bottom_text: code.bottom_text ?? '',
  }));

const sendCode = (path: string, parts: object, onProgress: Handlers['onProgress']) =>
  isDone(
    tips().post(path, pressed(parts, MULTIPART), {
      onProgress,
      onStatus400: say('could_not_add_code'),
      onStatus403: say('could_not_add_code'),
      onStatus422: say('worker_already_exists'),
    }),
  );

export interface Photo {
  image: PickedFile | undefined;
  onProgress: (share: number) => void;
}

export const addCode = (companyId: number, name: string, { image, onProgress }: Photo) =>
  sendCode(codesOf(companyId), { name, image }, onProgress);

export const saveCode = (
  companyId: number,
  { id, name, header_text, bottom_text }: TipsCode,
  { image, onProgress }: Photo,
) =>
  sendCode(
    `${codesOf(companyId)}/${id}`,
    { name, header_text, bottom_text, _method: 'PUT', image },
    onProgress,
  );

export const removeCode = (companyId: number, { id }: TipsCode) =>
  isDone(
    tips().remove(`${codesOf(companyId)}/${id}`, pressed(), {
      onStatus400: say('could_not_remove'),
      onStatus403: say('could_not_remove'),
    }),
  );

export const resetStatistics = (codes: TipsCode[]) =>
  isDone(
    tips().post(
      '/v1/operations/statistics-reset',
      pressed({ code_ids: codes.map(({ id }) => id) }),
      wentWrong,
    ),
  );

/** The number keeps a cache from showing the photo that was replaced. */
export const pictureOfCode = (codeId: number) =>
  `${TIPS_PICTURES}/api/v1/codes/${codeId}/get-image?${Math.floor(Math.random() * 100)}`;

export const getApiCompanyUsers = (companyId: number) =>
  fetchData<TipsCompanyUser[]>(`/v2/companies/${companyId}/users`);

const sharing = (step: string) => (companyId: number, phoneNumber: string, code?: string) =>
  isDone(
    tips().post(
      `/v2/companies/${companyId}/${step}`,
      pressed({ phone_number: phoneNumber.replaceAll('-', ''), code }),
      {
        onStatus400: ({ data }) => {
          if (data?.code === NO_SUCH_USER) toastText('user_phone_number_not_exist', 'long');
          else if (typeof data?.error === 'string') toast(data.error, 'long');
          else toastText('something_was_wrong', 'long');
        },
        onStatus422: ({ data }) =>
          toastText(
            data?.error?.phone_number?.[0] ? 'phone_number_is_incorrect' : 'something_was_wrong',
            'long',
          ),
      },
    ),
  );

export const sendApiCompanyUserSMS = sharing('share-invitation');
export const addApiCompanyUser = sharing('share');
export const delApiCompanyUser = sharing('unshare');

export const fetchStarterKit = async () =>
  (await fetchData<{ data?: StarterKitProductGroup[] }>('/v1/products'))?.data?.filter(
    (group) => group.starter_kit === 1 && group.status === 'active',
  );

export async function orderStarterKit(
  companyId: number,
  { hasLeaflets, wantsNone }: { hasLeaflets: boolean; wantsNone: boolean },
): Promise<'ordered' | 'noAddress' | undefined> {
  const answer = await tips().post(
    `/v1/companies/${companyId}/orders/order-starter`,
    pressed({ received_materials: hasLeaflets, send_materials: !wantsNone }),
    wentWrong,
  );
  if (answer?.status !== 200) return undefined;
  return answer.data?.code === NO_ADDRESS ? 'noAddress' : 'ordered';
}

const fetchPdf = (path: string, name: string, form: Record<string, string | number | number[]>) =>
  fetchFile(tips().url + path, { name, type: 'application/pdf', isPdf: true, form });

export const fetchPreview = (companyId: number, { id, header_text, bottom_text }: TipsCode) =>
  fetchPdf(`${codesOf(companyId)}/${id}/custom-text-preview`, 'codespreview.pdf', {
    header_text,
    bottom_text,
  });

export const fetchStatistics = (companyId: number, range: Period) =>
  fetchPdf('/v1/operations/generate-statistics', 'statistics.pdf', { company_id: companyId, range });

export const fetchQrSheet = (companyId: number, codes: TipsCode[]) =>
  fetchPdf(`${codesOf(companyId)}/generate-qr-codes`, 'codes.pdf', {
    'code_ids[]': codes.map(({ id }) => id),
  });
