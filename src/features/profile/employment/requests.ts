import { APINames, DataSource, type Handlers } from '#/app/services/dataSource';
import { moneyText, readMoney } from '#/app/services/money';

export interface Employment {
  company?: string;
  companyAddress?: string;
  maritalStatus?: string;
  /** Gross, in a month; like the expenses an amount as text. */
  income?: string;
  expenses?: string;
  editable?: boolean;
}

const wallet = () => DataSource.use(APINames.LARAVEL_WALLET);

export async function loadEmployment(): Promise<Employment | undefined> {
  const response = await wallet().read<{ data?: Employment }>('/wallet/users/employment/show');
  return response?.status === 200 ? response.data?.data : undefined;
}

export function saveEmployment(
  { company, companyAddress, maritalStatus, income, expenses }: Employment,
  handlers: Handlers,
) {
  const body = {
    company: company?.trim(),
    companyAddress: companyAddress?.trim(),
    maritalStatus,
    income: moneyText(readMoney(income)),
    expenses: moneyText(readMoney(expenses)),
  };
  return wallet().post(
    '/wallet/users/employment/update',
    { body, fromPress: true, statusOnly: true },
    handlers,
  );
}
