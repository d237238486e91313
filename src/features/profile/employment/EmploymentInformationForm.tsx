/*
 * Describes the employment form as data and leaves the drawing to `Fields`. One list of questions,
 * built from the current answers, feeds both the form and `isComplete`, so the fields and the
 * page's save button go by the same questions. The answers live with the caller, who gets a whole
 * new object at each change.
 */
import { Common } from '#/app/services/common';
import { validators } from '#/app/services/validators';
import { Fields } from '#/ui/forms/Fields';
import { areAnswered, type Choices, type Questions } from '#/ui/forms/questions';
import type { Employment } from './requests';

const MARITAL_STATUSES: Choices = {
  zonaty: 'married',
  rozwiedziony: 'divorced',
  wdowiec: 'widow',
  partnerski: 'affiliate',
  wolny: 'single',
};

function questions({ editable }: Employment): Questions<Employment> {
  // Only an explicit false locks the text fields; a record without `editable` can be changed. The
  // marital status doesn't build on this and has no such lock.
  const text = { kind: 'text', isReadOnly: editable === false } as const;
  // Builds on `text`, so the amounts are locked together with the company's fields.
  const amount = {
    ...text,
    maxLength: 8,
    clean: Common.onlyMonetaryAsString,
    input: { keyboardType: 'numeric' },
  } as const;
  return [
    {
      name: 'company',
      ...text,
      label: 'company',
      placeholder: 'enter_company_name',
      maxLength: 250,
      check: validators.isValidCompany,
    },
    {
      name: 'companyAddress',
      ...text,
      label: 'company_address',
      placeholder: 'enter_company_address',
      maxLength: 100,
      check: validators.isValidCompanyAddress,
    },
    { name: 'maritalStatus', kind: 'choice', label: 'choose_marital_status', choices: MARITAL_STATUSES },
    {
      name: 'income',
      ...amount,
      label: 'income',
      placeholder: 'enter_gross_monthly_income',
      check: validators.isValidIncome,
      error: 'income_too_low',
    },
    {
      name: 'expenses',
      ...amount,
      label: 'expenses',
      placeholder: 'enter_monthly_expenses',
      check: validators.isValidExpenses,
      error: 'expenses_too_low',
    },
  ];
}

export const isComplete = (employment: Employment) => areAnswered(questions(employment), employment);

export function EmploymentInformationForm({
  state,
  setState,
}: {
  state: Employment;
  /**
   * Gets the full record: a change is laid over the present state, so the other answers and
   * `editable` are kept.
   */
  setState: (values: Employment) => void;
}) {
  return (
    <Fields
      questions={questions(state)}
      values={state}
      onChange={(change) => setState({ ...state, ...change })}
    />
  );
}
