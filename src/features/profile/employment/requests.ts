import type { Form } from '#/app/services/changes';
import { APINames, DataSource } from '#/app/services/dataSource';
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
  form: Form,
  { company, companyAddress, maritalStatus, income, expenses }: Employment,
) {
  const body = {
    company: company?.trim(),
    companyAddress: companyAddress?.trim(),
    maritalStatus,
    income: moneyText(readMoney(income)),
    expenses: moneyText(readMoney(expenses)),
  };
  return wallet().save(form, '/wallet/users/employment/update', {
    corrects: true,
    name: body.company ?? '',
    body,
    statusOnly: true,
  });
}
