/*
 * Reads and saves the employment data. In between, the answers are held as text, amounts included,
 * and are tidied only on their way out.
 */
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
  // The first `data` is the body of the response, the second the record inside it.
  return response?.status === 200 ? response.data?.data : undefined;
}

/**
 * `editable` steers the form and is no answer of the user's, so it is kept out of the body.
 */
export function saveEmployment(form: Form, { editable: _editable, ...answers }: Employment) {
  // The answers are spread first, so that the trimmed names and the rewritten amounts replace
  // them.
  const body = {
    ...answers,
    company: answers.company?.trim(),
    companyAddress: answers.companyAddress?.trim(),
    income: moneyText(readMoney(answers.income)),
    expenses: moneyText(readMoney(answers.expenses)),
  };
  return wallet().save(form, '/wallet/users/employment/update', {
    corrects: true,
    name: body.company ?? '',
    body,
    statusOnly: true,
  });
}
