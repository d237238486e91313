/*
 * Talks to the wallet's loan endpoints for both lenders: reads terms, agreements and applications,
 * and saves a new application or a picked offer. Reads go through `read` and are unwrapped by
 * dataOf, so callers get either the data or undefined and never a raw response. Saves take the
 * caller's Form and return what the wallet's save returns; a refusal can then be turned into a
 * named reason with refusalOf.
 */
import type { Form, Refused } from '#/app/services/changes';
import { APINames, DataSource, type Response } from '#/app/services/dataSource';
import { isAmount, readMoney, sumText } from '#/app/services/money';
import type { GroupedAgreement, KeyedAgreements } from './consents/checklist';

/**
 * The value goes straight into request paths, so it must match the server's spelling.
 */
export type Provider = 'aasa' | 'netcredit';

export const LENDERS: Record<Provider, string> = { aasa: 'Aasa', netcredit: 'NetCredit' };

export interface Terms {
  amount_min: string;
  amount_max: string;
  /** In months. */
  periods: number[];
}

export interface LenderOffer {
  /** Tells the offers apart. */
  amount: string | number;
  paid_out_amount_formatted: string;
  period_formatted: string;
  installment_formatted: string;
  amount_formatted: string;
  fee_formatted: string;
  interest_formatted: string;
  interest_percent_formatted: string;
  pay_formatted: string;
  rrso_formatted: string;
  /**
   * Not among FACTS, so an offer without a medical package is still shown.
   */
  medical_pack_amount?: number;
  medical_pack_amount_formatted?: string;
}

/** A push has it as text. */
export type ApplicationId = number | string;

export interface Application {
  id: number;
  provider: Provider;
  status: 'processing' | 'offers' | 'verification' | 'approval' | 'paid' | 'rejected';
  external_status_label: string;
  created_at: string;
  amount: string;
  period: number;
  /** While there is a choice. */
  offers: LenderOffer[];
  /**
   * Unlike `offers`, this one is passed on without the check for missing costs.
   */
  picked_offer: LenderOffer | null;
  /** While the lender waits for the user to show who they are. */
  verification_url: string | null;
}

interface Answer<Data> {
  data: Data;
  code?: number;
}

/**
 * Looked up on each call instead of being held from module load.
 */
const wallet = () => DataSource.use(APINames.LARAVEL_WALLET);
const read = <Data>(path: string, options = {}) =>
  wallet().read<Answer<Data> | undefined>(`/wallet/loans/${path}`, options);

/**
 * A status other than 200, an empty body and missing data all end as undefined.
 */
const dataOf = <Data>(answer?: Response<Answer<Data> | undefined>) =>
  (answer?.status === 200 && answer.data?.data) || undefined;

/**
 * Terms are usable only if there are periods and the highest amount is a valid sum not below the
 * lowest; otherwise the result is undefined, as for a failed read.
 */
export const loadTerms = async (provider: Provider) => {
  const terms = dataOf(await read<Terms>(`${provider}/terms`));
  // Without a period or an amount to choose nobody gets past the first step.
  return terms?.periods && isAmount(terms.amount_max, readMoney(terms.amount_min)) ? terms : undefined;
};
export const loadAasaConsents = () =>
  read<GroupedAgreement[]>('aasa/agreements', { asSent: true }).then(dataOf);
export const loadNetCreditConsents = () =>
  read<KeyedAgreements>('netcredit/agreements', { asSent: true }).then(dataOf);

/**
 * Each name gets "_formatted" added, so 'fee' checks fee_formatted. `as const` keeps the names
 * literal, which lets the compiler match them with LenderOffer.
 */
const FACTS = [
  'paid_out_amount',
  'period',
  'installment',
  'amount',
  'fee',
  'interest',
  'interest_percent',
  'pay',
  'rrso',
] as const;

/** Nobody chooses a loan without knowing what it costs. */
const isTold = (offer: LenderOffer) => FACTS.every((name) => offer?.[`${name}_formatted`]);

/**
 * An answer without a status does not count as an application. Missing offers become an empty
 * list, and an offer that lacks any of the FACTS is dropped, so the list may be shorter than the
 * one sent.
 */
export async function loadApplication(id: ApplicationId): Promise<Application | undefined> {
  const application = dataOf(await read<Application>('applications/show', { body: { id } }));
  return application?.status && { ...application, offers: (application.offers ?? []).filter(isTold) };
}

/**
 * The raw amount tells the server which offer is meant; the formatted one only serves the name of
 * the operation.
 */
export const pickOffer = (form: Form, id: ApplicationId, { amount, amount_formatted }: LenderOffer) =>
  wallet().save(form, '/wallet/loans/aasa/pick-offer', {
    once: true,
    name: `${LENDERS.aasa} · ${amount_formatted}`,
    body: { id, amount },
  });

/**
 * The keys are the server's refusal codes, and the values make up the Refusal type, so a new entry
 * widens that type too.
 */
const REFUSALS = {
  900: 'wrongData',
  1201: 'hasOpenApplication',
  1202: 'isClient',
  1203: 'walletTooFull',
} as const;

export type Refusal = (typeof REFUSALS)[keyof typeof REFUSALS] | 'other';

/**
 * 1202 gives 'isClient'; an unlisted or absent code gives 'other'.
 */
export const refusalOf = ({ code }: Refused): Refusal => REFUSALS[code as keyof typeof REFUSALS] ?? 'other';

/**
 * The provider sets both the path and the name: 'netcredit' posts to /wallet/loans/netcredit/store
 * under a name that starts with "NetCredit · ".
 */
export const sendApplication = (
  form: Form,
  provider: Provider,
  body: { amount?: string; agreements: string[] },
) =>
  wallet().save<{ data: Application }>(form, `/wallet/loans/${provider}/store`, {
    once: true,
    name: `${LENDERS[provider]} · ${sumText(body.amount)}`,
    body,
  });
