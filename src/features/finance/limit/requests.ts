import { type Amount, type ScheduleEntry, wallet } from '../loans/requests';

export interface LimitData {
  /** Left to spend, of what was granted. */
  limit_dostepny?: number;
  limit_wartosc?: number;
  limit_wazny_do?: string;
  /** The next instalment of all purchases, and all that is left to repay. */
  zakupy_rata: Amount;
  zakupy_kwota_do_splaty: Amount;
  waluta: string;
  harmonogram?: boolean;
}

export interface LimitPurchase {
  id: string | number;
  shop_name: string;
  date_add: string;
  value_formated: string;
  order_details?: { title: string }[];
  date_next_payment?: string;
  installment_formated: string;
  month_count: number;
  saldo_formated: string;
  agreement_url?: string;
  form_info_url?: string;
}

export interface LimitInfo {
  /** Null for who has none. */
  limit: LimitData | null;
  purchases: LimitPurchase[];
  schedule: ScheduleEntry[];
}

export async function loadLimit(): Promise<LimitInfo | undefined> {
  const answer = await wallet().read<{ data?: LimitInfo }>('/wallet/loans/limit/info');
  const info = answer?.status === 200 ? answer.data?.data : undefined;
  return info && { ...info, purchases: info.purchases ?? [], schedule: info.schedule ?? [] };
}

export const LIMIT_REPAYMENT = '/wallet/user-operations/send-transfer-to-limit-with-app';
