import { APINames } from '#/app/services/appConfig';
import { DataSource } from '#/app/services/dataSource';
import { HIGHEST_BALANCE, type Money, readMoney } from '#/app/services/money';
import { webAddress } from '#/app/services/opener';
import type { Module, ScreenProps } from '#/app/services/screenProps';
import { session } from '#/app/services/session';
import type { TextKey } from '#/i18n';

/** The ways in which money comes in, in the order of their tiles. */
export const PAYMENT_METHODS = {
  PAYMENTERIO: 'paymenterio',
  DPAY: 'dpay',
  PAYPAL: 'paypal',
  DOTPAY: 'dotpay',
  PAYSAFECASH: 'paysafecash',
  LOAN: 'loan',
  PERSONAL_ACCOUNT: 'personal_account',
} as const;

export type Method = (typeof PAYMENT_METHODS)[keyof typeof PAYMENT_METHODS];
export type Payer = Exclude<Method, 'loan' | 'personal_account'>;

/** The switch of a method has its name, but for one. */
export const moduleOf = (method: Method): Module => (method === 'personal_account' ? 'iban' : method);

type Settings = NonNullable<ScreenProps['topUpPaymentsConfig']>;

interface Facts {
  name: string;
  /** How one pays there. */
  ways?: TextKey;
  /** The operator's setting for the least amount, and what counts without it. */
  least: { setting: keyof Settings; otherwise: Money };
  /** The highest amount itself is refused. */
  isBelowMost?: boolean;
  client: string;
  path: string;
}

/** The companies through which a user can pay, each on a page of its own. */
export const payers: Record<Payer, Facts> = {
  paymenterio: {
    name: 'Paymenterio',
    ways: 'payment_methods_info',
    least: { setting: 'paymenterioMinAmount', otherwise: 1_00 },
    client: APINames.PAYMENTERIO,
    path: '/wallet/paymenterio/create-payment-link',
  },
  dpay: {
    name: 'Dpay',
    ways: 'payment_methods_info2',
    least: { setting: 'dpayMinAmount', otherwise: 1_00 },
    isBelowMost: true,
    client: APINames.DPAY,
    path: '/wallet/dpay/create-payment-link',
  },
  paypal: {
    name: 'Paypal',
    ways: 'payment_methods_info3',
    least: { setting: 'paypalMinAmount', otherwise: 10_00 },
    client: APINames.PAYPAL,
    path: '/paypal/orders/create-payment-link-load-up',
  },
  dotpay: {
    name: 'Dotpay',
    least: { setting: 'dotpayMinAmount', otherwise: 1_00 },
    isBelowMost: true,
    client: APINames.DOTPAY,
    path: '/create-payment-link',
  },
  paysafecash: {
    name: 'Paysafe:cash',
    ways: 'paysafecash_text',
    least: { setting: 'paysafescashMinAmount', otherwise: 1_00 },
    client: APINames.LARAVEL_WALLET,
    path: '/wallet/paysafecash/create-payment-link',
  },
};

const HIGHEST_CASH: Money = 4000_00;

export interface Limits {
  least: Money;
  /** Still accepted. */
  most: Money;
}

export function limitsOf(payer: Payer, settings: Settings | undefined, balance: Money): Limits {
  const { least, isBelowMost } = payers[payer];
  const room = HIGHEST_BALANCE - balance;
  return {
    least: Math.max(readMoney(settings?.[least.setting]) ?? least.otherwise, 1),
    most: payer === 'paysafecash' ? Math.min(room, HIGHEST_CASH) : room - (isBelowMost ? 1 : 0),
  };
}

export function isWithin(amount: string, { least, most }: Limits): boolean {
  const money = readMoney(amount);
  return money !== null && money >= least && money <= most;
}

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

/** Asks for a page on which the user can pay. An answer that isn't 200 has been shown to him. */
export async function requestLink(
  payer: Payer,
  amount: string,
  consent: boolean,
): Promise<{ link: Link } | undefined> {
  const { client, path } = payers[payer];
  const body =
    payer === 'paysafecash'
      ? { amount, send_personal_data: consent ? 1 : 0 }
      : { user_uuid: session.getUuid(), amount };
  const answer = await DataSource.use(client).post(path, { body, fromPress: true });
  return answer?.status === 200 ? { link: readLink(payer, answer.data) } : undefined;
}
