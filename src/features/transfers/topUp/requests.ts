import { APINames, DataSource } from '#/app/services/dataSource';
import { webAddress } from '#/app/services/openAddress';
import { session } from '#/app/services/session';
import type { Payer } from './payers';

const LINKS: Record<Payer, { client: string; path: string }> = {
  paymenterio: { client: APINames.PAYMENTERIO, path: '/wallet/paymenterio/create-payment-link' },
  dpay: { client: APINames.DPAY, path: '/wallet/dpay/create-payment-link' },
  paypal: { client: APINames.PAYPAL, path: '/paypal/orders/create-payment-link-load-up' },
  dotpay: { client: APINames.DOTPAY, path: '/create-payment-link' },
  paysafecash: { client: APINames.LARAVEL_WALLET, path: '/wallet/paysafecash/create-payment-link' },
};

/** What came of asking for a payment: the operator's page, why it doesn't want to, or nothing that can be used. */
type Link = { address: string; operation: string } | { complaint: string } | undefined;

function readLink(payer: Payer, body: any): Link {
  const isNested = payer === 'paypal' || payer === 'paysafecash';
  const address = webAddress((isNested ? body?.data : body)?.payment_link);
  // Paysafecash tells no status.
  if (address && (payer === 'paysafecash' || body.status === 'ok')) {
    return { address, operation: String(body.user_operation_uuid ?? '') };
  }
  const refused = `${payer}Error`;
  const complaint = body?.status === refused && body[refused];
  return complaint ? { complaint: String(complaint) } : undefined;
}

/** Asks for a page on which the user can pay. An answer that isn't 200 has been shown to them. */
export async function requestLink(
  payer: Payer,
  amount: string,
  consent: boolean,
): Promise<{ link: Link } | undefined> {
  const { client, path } = LINKS[payer];
  const body =
    payer === 'paysafecash'
      ? { amount, send_personal_data: consent ? 1 : 0 }
      : { user_uuid: session.getUuid(), amount };
  const answer = await DataSource.use(client).read(path, { body, fromPress: true });
  return answer?.status === 200 ? { link: readLink(payer, answer.data) } : undefined;
}

const OUTCOMES: Record<string, 'success' | 'failure' | undefined> = { sent: 'success', rejected: 'failure' };

/** Asks Dotpay how a payment has ended. While it hasn't, nothing is told. */
export const askOutcome = (operation: string, onEnded: (outcome: 'success' | 'failure') => void) =>
  DataSource.use(APINames.DOTPAY).read<{ status?: string; user_operation_status: string } | null>(
    `/operations/get-status/${encodeURIComponent(operation)}`,
    {},
    {
      onStatus200: ({ data }) => {
        const outcome = data?.status === 'ok' && OUTCOMES[data.user_operation_status];
        if (outcome) onEnded(outcome);
      },
    },
  );
