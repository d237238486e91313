/*
 * Talks to the wallet's backend for the referral screens: consents, the link and the report. The
 * fetching functions return undefined when they have no usable answer, and saving returns a
 * boolean, so callers test the result.
 */
import { APINames, DataSource } from '#/app/services/dataSource';
import { listIn } from '#/app/services/rows';
import { type Agreement, checkAgreements, setAgreements } from '#/features/onboarding';

export interface AffiliateReportRow {
  /** "click", "registration", "in_verification", "verified" or "money". */
  type: string;
  /**
   * Null or absent is shown as 0 by reportLines.
   */
  count?: number | string | null;
  /**
   * Shown instead of the count for "money"; other kinds ignore it.
   */
  amount?: number | string | null;
}

/** Consents that are asked for and saved together. */
export interface ConsentList {
  /**
   * The name that the list is fetched by, and saved under again.
   */
  name: string;
  agreements: Agreement[];
}

const CONSENTS = ['affiliateProgram', 'directMarketing'];
const origin = 'wallet_v2';

const wallet = () => DataSource.use(APINames.LARAVEL_WALLET);

/**
 * One missing list makes the whole result undefined. With a shorter result areAllGiven could be
 * true although a consent had not been shown.
 */
export async function fetchConsents(): Promise<ConsentList[] | undefined> {
  const lists = await Promise.all(
    CONSENTS.map(async (name) => ({
      name,
      agreements: await checkAgreements({ origin, name, getOnlyCurrent: 1 }),
    })),
  );
  return lists.every((list): list is ConsentList => list.agreements !== undefined) ? lists : undefined;
}

/** Whether all are saved. A failure is shown to the user. */
export async function saveConsents(lists: ConsentList[]): Promise<boolean> {
  // Each list is saved by its own request, all at once, so after a false some of them may be saved
  // already.
  const ends = await Promise.all(
    lists.map(({ name, agreements }) => setAgreements(agreements, { origin, name })),
  );
  return ends.every((end) => end === 'done');
}

export async function fetchLink(): Promise<string | undefined> {
  const answer = await wallet().read<{ data?: { link?: string } }>('/wallet/affiliates/link', {
    fromPress: true,
  });
  // Without a link in the answer this is undefined too, and the caller then shares nothing.
  return answer?.status === 200 ? answer.data?.data?.link : undefined;
}

export async function fetchReport(): Promise<AffiliateReportRow[] | undefined> {
  const answer = await wallet().read<{ data?: AffiliateReportRow[] }>('/wallet/affiliates/report');
  return answer?.status === 200 ? listIn(answer.data?.data) : undefined;
}
