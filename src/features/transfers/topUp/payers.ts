import { HIGHEST_BALANCE, isAmount, type Money, readMoney } from '#/app/services/money';
import type { Module, ScreenProps } from '#/app/services/screenProps';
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
}

/** The companies through which a user can pay, each on a page of its own. */
export const payers: Record<Payer, Facts> = {
  paymenterio: {
    name: 'Paymenterio',
    ways: 'payment_methods_info',
    least: { setting: 'paymenterioMinAmount', otherwise: 1_00 },
  },
  dpay: {
    name: 'Dpay',
    ways: 'payment_methods_info2',
    least: { setting: 'dpayMinAmount', otherwise: 1_00 },
    isBelowMost: true,
  },
  paypal: {
    name: 'Paypal',
    ways: 'payment_methods_info3',
    least: { setting: 'paypalMinAmount', otherwise: 10_00 },
  },
  dotpay: {
    name: 'Dotpay',
    least: { setting: 'dotpayMinAmount', otherwise: 1_00 },
    isBelowMost: true,
  },
  paysafecash: {
    name: 'Paysafe:cash',
    ways: 'paysafecash_text',
    least: { setting: 'paysafescashMinAmount', otherwise: 1_00 },
  },
};

const HIGHEST_CASH: Money = 4000_00;

export interface Limits {
  least: Money;
  /** Still accepted. */
  most: Money;
}

/** While the balance isn't known, the operator alone tells what is too much. */
export function limitsOf(payer: Payer, settings: Settings | undefined, balance: Money | null): Limits {
  const { least, isBelowMost } = payers[payer];
  const room = HIGHEST_BALANCE - (balance ?? 0);
  return {
    least: Math.max(readMoney(settings?.[least.setting]) ?? least.otherwise, 1),
    most: payer === 'paysafecash' ? Math.min(room, HIGHEST_CASH) : room - (isBelowMost ? 1 : 0),
  };
}

export const isWithin = (amount: string, { least, most }: Limits): boolean => isAmount(amount, least, most);
