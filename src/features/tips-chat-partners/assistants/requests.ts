/*
 * Loads the plans, pays for one from the wallet or asks for a page to pay on, and reads from an
 * address how such a payment ended. `loadPlans` and `requestPaymentPage` give undefined when the
 * answer has no status 200, so callers must expect it.
 */
import { APINames, DataSource } from '#/app/services/dataSource';
import { webAddress } from '#/app/services/openAddress';
import { isYes } from '#/app/services/rows';
import { type Confirmation, isOk, sendPayment } from '#/features/transfers';
import type { BenefitGroup } from '#/ui/blocks/PlanCard';

export interface ChatPlan {
  id: number;
  name: string;
  /** For a month. */
  price: string;
  currency: string;
  is_free: boolean;
  is_current: boolean;
  valid_to: string | null;
  benefits: BenefitGroup[];
}

export interface ChatPlans {
  plans: ChatPlan[];
  /** Both are today's. */
  query_limit: number;
  queries_used: number;
}

export async function loadPlans(mode: string): Promise<ChatPlans | undefined> {
  // Only the exact word "dev" selects the development service; every other mode goes to
  // production.
  const chat = DataSource.use(mode === 'dev' ? APINames.CHAT_DEV : APINames.CHAT_PROD);
  const answer = await chat.read<{ data?: ChatPlans }>('/plans/index');
  const sent = answer?.status === 200 ? answer.data.data : undefined;
  // The flags pass through `isYes`, so the booleans of `ChatPlan` hold only for plans read here.
  // The other fields go on as they were sent.
  const read = (plan: ChatPlan) => ({
    ...plan,
    is_free: isYes(plan.is_free),
    is_current: isYes(plan.is_current),
  });
  // An answer without plans gives undefined, but an empty list is kept and counts as loaded.
  return sent?.plans && { ...sent, plans: sent.plans.map(read) };
}

/**
 * The body names the plan by its id alone and carries no price.
 */
export const payFromWallet = ({ id }: ChatPlan, confirmation: Confirmation, onPaid: () => void) =>
  sendPayment(confirmation, {
    path: '/wallet/user-operations/send-transfer-buying-chat-ai-plan',
    body: { planId: id },
    isPaid: isOk,
    onPaid,
  });

/** The page on which somebody without a balance pays. A failure is shown to them. */
export async function requestPaymentPage(
  { id }: ChatPlan,
  mode: string,
  onRefused: () => void,
): Promise<string | undefined> {
  const service = DataSource.use(mode === 'dev' ? APINames.PLAN_PAYMENTS_DEV : APINames.PLAN_PAYMENTS_PROD);
  const answer = await service.post<{ data?: { payment_link?: string } }>(
    '/create-payment-link',
    { body: { planId: id }, fromPress: true },
    { onStatus400: onRefused },
  );
  return answer?.status === 200 ? webAddress(answer.data.data?.payment_link) : undefined;
}

/** What an address says of the payment. Only the payment service's own count. */
export function paymentResultAt(serviceUrl: string, address: string): 'success' | 'reject' | undefined {
  // Compares the beginning only, so a query may follow: serviceUrl + "/callback/success?id=5"
  // gives "success", while serviceUrl + "/callback/other" gives undefined.
  return (['success', 'reject'] as const).find((result) =>
    address.startsWith(`${serviceUrl}/callback/${result}`),
  );
}
