import { outcomeOf } from '#/app/services/changes';
import { APINames, DataSource } from '#/app/services/dataSource';
import { isNo, isYes, listIn } from '#/app/services/rows';

export type InsuranceKind = 'travel' | 'life';

const PATH = '/wallet/insurance/tueuropa';

/** What every request of a kind carries: the insurer takes one without a mode for travel. */
const MARKS = { travel: {}, life: { mode: 'ppi', insuranceCategories: ['ZDROW'] } };

export interface CoverLine {
  name: string;
  /** A line without one only says that this is covered. */
  value?: number | string;
  currency?: string;
}

export interface InsuranceOffer {
  quote_id: string;
  product_id: string;
  name: string;
  premium: { value: number; value_currency: string };
  details: CoverLine[];
}

export interface Offers {
  offer: InsuranceOffer[];
  insuranceToken: string;
}

/** The two moments are "YYYY-MM-DDTHH:mm:ss", each with Poland's offset. */
export interface OfferRequest {
  insuranceStartDate: string;
  insuranceEndDate: string;
  insuranceBirthDate: { birth_date: string }[];
}

export interface Consent {
  code: string;
  description: string;
  template_required: boolean;
}

export interface GivenConsent {
  code: string;
  value: boolean;
}

export interface PersonData {
  first_name: string;
  last_name: string;
  birth_date: string;
  type: 'private' | 'foreigner';
  pesel?: string;
  nationality?: string | null;
  document_no?: string;
  document_type?: 'DO' | 'PA';
}

export interface Address {
  country: string;
  post_code: string;
  city: string;
  street: string;
  house_no: string;
  flat_no: string;
}

export interface PolicyHolder {
  data: PersonData;
  address: Address;
  email: string;
  telephone: string;
  agreements?: GivenConsent[];
}

/** What the insurer has made of a calculation. */
interface Calculation {
  status?: string;
  error?: unknown;
  data?: { calculation?: { premium?: Premium } };
}

export interface Premium {
  value_base: number;
  value_base_currency: string;
}

/** A person of an issued policy. Old policies may lack anything. */
export interface IssuedPerson {
  data?: Partial<PersonData>;
  address?: Partial<Address>;
}

export interface PolicyDetails {
  policy_number?: string;
  policy_id?: string;
  checksum?: string;
  policy_holder?: IssuedPerson & { email?: string; telephone?: string; document_type?: string };
  insureds?: IssuedPerson[];
  salarieds?: (IssuedPerson & { percent?: number })[] | null;
}

export interface InsurancePolicy {
  insuranceType: string;
  /** "YYYY-MM-DD HH:mm:ss" in UTC, unlike the times of the wallet. */
  documentValidFrom: string | number;
  documentValidTo: string | number;
  createdAt: string;
  documentValue: number | string;
  documentCurrency: string;
  details: PolicyDetails;
}

/** The body of an answer with status 200, in which the insurer may still say no. */
async function ask<Body>(
  path: string,
  body: object,
  way: 'read' | 'post' = 'read',
): Promise<Body | undefined> {
  const response = await DataSource.use(APINames.WALLET)[way]<Body>(PATH + path, { body });
  return response?.status === 200 ? response.data : undefined;
}

/** The offers, at least one, or else the insurer's reason if there is one. */
export async function fetchOffers(
  kind: InsuranceKind,
  request: OfferRequest,
): Promise<{ offers?: Offers; error?: unknown }> {
  const answer = await ask<{ status?: string; error?: unknown; data?: Offers }>('/offer/get', {
    ...MARKS[kind],
    ...request,
  });
  const isOffered = (kind === 'life' || answer?.status === 'success') && !!answer?.data?.offer?.length;
  return isOffered ? { offers: answer.data } : { error: answer?.error };
}

export const sendDocuments = async (kind: InsuranceKind, email: string, productId: string) =>
  (await ask<{ status?: string }>('/documents/send', { ...MARKS[kind], email, productId }, 'post'))
    ?.status === 'success';

/** Null where there are none, nothing after a failure. */
async function askForList<Row>(path: string, body: object): Promise<Row[] | null | undefined> {
  const response = await DataSource.use(APINames.WALLET).read<{ data?: Row[] | null }>(PATH + path, { body });
  return outcomeOf(response).kind === 'done' ? response?.data?.data : undefined;
}

export const fetchConsents = async (kind: InsuranceKind, productId: string) =>
  listIn(await askForList<Consent>('/agreements/list/get', { ...MARKS[kind], productId }));

export const calculate = (kind: InsuranceKind, policy: object) =>
  ask<Calculation>('/calculation/get', { ...MARKS[kind], ...policy });

export async function fetchPolicies(): Promise<InsurancePolicy[] | undefined> {
  const asked = { status: 'confirmed', sortBy: 'createdAt', orderBy: 'desc' };
  const answer = await askForList<InsurancePolicy>('/list/get', asked);
  const policies = answer === null ? [] : listIn(answer);
  return policies?.map((policy) => ({ ...policy, details: policy.details ?? {} }));
}

export interface Order {
  insuranceToken: string;
  amount: number;
  currency: string;
}

type PaymentVerdict = { seted?: unknown } | null;

/** A policy is paid by setting its status. */
export const policyPayment = (kind: InsuranceKind, order: Order) => ({
  client: APINames.WALLET,
  path: `${PATH}/status/set`,
  once: true,
  body: { ...MARKS[kind], ...order, status: 'paid' },
  isPaid: (answer: PaymentVerdict) => isYes(answer?.seted),
  isRefused: (answer: PaymentVerdict) => isNo(answer?.seted),
});
