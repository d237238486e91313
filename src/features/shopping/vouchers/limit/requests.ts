/*
 * Asks whether a voucher can be had in instalments, and describes the request that buys it so. The
 * answer's list of terms is narrowed to one complete set. The screens turn the agreements into
 * consents with a value, and purchaseOnLimit reads those values back.
 */
import { APINames, DataSource } from '#/app/services/dataSource';
import type { VoucherOffer } from '../requests';

interface Terms {
  value_formated: string;
  installment_formated: string;
  pay_formated: string;
  rrso_formated: string;
  period_formated: string;
}

interface Agreement {
  name: string;
  type: string;
  required?: boolean | number;
}

export interface VoucherLimitOffer {
  offer: Terms;
  documents?: { agreement?: string; form_info?: string };
  agreements?: (Agreement & { text?: { pl?: string } })[];
}

export interface Consent extends Agreement {
  /** HTML. */
  text: string;
  value: boolean;
}

export interface LimitParams {
  shopData: VoucherOffer;
  limitsData?: VoucherLimitOffer;
}

export type SumUpData = VoucherOffer & Omit<VoucherLimitOffer, 'agreements'> & { agreements: Consent[] };

const TERMS = ['value', 'installment', 'pay', 'rrso', 'period'] as const;

type Offers = Omit<VoucherLimitOffer, 'offer'> & { offer?: Terms[] };

/** The first terms on which the user can have it in instalments, if there are any. Nobody agrees to what isn't told. */
export async function fetchInstalments({
  client_shop_uuid,
  price,
}: VoucherOffer): Promise<VoucherLimitOffer | undefined> {
  const answer = await DataSource.use(APINames.LARAVEL_WALLET).read<{ data?: Offers }>(
    '/wallet/talvek/can-buy-in-installments',
    {
      body: { shop_uuid: client_shop_uuid, value: price },
    },
  );
  const data = answer?.status === 200 ? answer.data?.data : undefined;
  // Only the first entry counts. A missing answer, another status or an empty list all end as
  // undefined.
  const offer = data?.offer?.[0];
  // One missing or empty text among the five rejects the whole offer. Otherwise the single terms
  // replace the list: offer [a, b] becomes offer a.
  return offer && TERMS.every((name) => offer[`${name}_formated`]) ? { ...data, offer } : undefined;
}

/**
 * Only the names of ticked consents are sent; with values true and false for two of them, the body
 * holds just the first name.
 */
export const purchaseOnLimit = ({ id, price, agreements }: SumUpData) => ({
  path: '/wallet/talvek/buy-in-installments',
  body: {
    talvekServiceId: id,
    value: price,
    agreements: agreements.filter(({ value }) => value).map(({ name }) => name),
  },
});
