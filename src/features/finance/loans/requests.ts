import { APINames, DataSource } from '#/app/services/dataSource';
import { usePagedList } from '#/app/services/pagedList';

export type Amount = string | number;

export interface ScheduleEntry {
  kwota: Amount;
  waluta: string;
  termin: string;
}

export interface LoanRecord {
  id: string | number;
  /** "-1" rejected, "0" being verified, "1" being paid out, "2" active, "4" sold. */
  status_id: string;
  /** Lent, to repay in all, still owed, and due next. */
  value: Amount;
  pay: Amount;
  saldo?: Amount | null;
  installment: Amount;
  amount?: unknown;
  date_next_payment?: string;
  value_formated: string;
  installment_formated: string;
  pay_formated: string;
  month_count: string | number;
  /** `kwota` begins with a sign. */
  payment_history?: { kwota: string; data_transakcji: string }[] | null;
  time_table?: ScheduleEntry[];
  agreement_url?: string;
  form_info_url?: string;
}

export interface LoanInfo {
  status?: string;
  code?: number;
  message?: string;
  data?: {
    offer?: { value: Amount }[];
    /** "0" an application waits, "1" there is a loan, "2" a new one is possible only later. */
    status: string;
    customer_id: string | number;
    loans?: LoanRecord[] | null;
    date_next_possible?: string;
    limit_deatils?: { limit_exists?: boolean };
  } | null;
}

export const wallet = () => DataSource.use(APINames.LARAVEL_WALLET);

/** Nothing when the service has failed or leaves out the loan: that is not its "no offer". */
export async function loadLoanInfo(): Promise<LoanInfo | undefined> {
  const answer = await wallet().read<LoanInfo | undefined>('/wallet/loans/info');
  const info = answer && answer.status < 500 ? answer.data : undefined;
  const isWhole = info?.data?.status && (info.data.status !== '1' || info.data.loans);
  return info?.status === 'error' || isWhole ? info : undefined;
}

export const LOAN_REPAYMENT = '/wallet/user-operations/send-transfer-to-loan-with-app';

export interface LoanApplication {
  id: string | number;
  /** "harvix", "netcredit"; any other is Aasa. */
  provider: string;
  external_status_label: string;
  created_at: string;
  amount: Amount;
}

/** A row of the history, as the lenders' details get it too. "moneyRelease" marks a payout. */
export interface LoanHistoryItem {
  item: LoanApplication;
  operationType?: string;
}

export type ListedApplication = LoanApplication & Pick<LoanHistoryItem, 'operationType'>;

export const applicationKey = ({ provider, id }: LoanApplication) => `${provider} ${id}`;

export const useApplications = () =>
  usePagedList<ListedApplication>({
    client: wallet(),
    path: '/wallet/loans/applications/index',
    changedBy: 'others',
    rowKey: applicationKey,
  });
