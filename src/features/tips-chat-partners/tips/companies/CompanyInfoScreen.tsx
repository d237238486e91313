/*
 * Loads a company and lets its data be edited. The form is mounted only with the loaded company,
 * and keeps the user's changes apart from it. Where it leads after a save depends on whether a
 * starter kit order is waiting.
 */
import { useCallback, useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { Fields } from '#/ui/forms/Fields';
import { FormPage } from '#/ui/forms/FormPage';
import { areAnswered, tidied } from '#/ui/forms/questions';
import { SaveButton } from '#/ui/forms/SaveButton';
import { Loaded } from '#/ui/Loaded';
import { COMPANY, dataOf } from '../questions';
import { type CompanyData, fetchCompany, saveCompany, sayWentWrong, type TipsCompany } from '../requests';

interface Props {
  companyId: number;
  /** An order of the starter kit waits for the address. */
  order?: boolean;
}

export default function CompanyInfoScreen({ companyId, order }: Props) {
  // Stays the same function until companyId changes, so a mere render doesn't hand Loaded a new
  // load.
  const load = useCallback(() => fetchCompany(companyId), [companyId]);
  return <Loaded load={load}>{(saved) => <CompanyForm {...{ companyId, order, saved }} />}</Loaded>;
}

function CompanyForm({ companyId, order = false, saved }: Props & { saved: TipsCompany }) {
  const t = useText();
  const { navigate } = useNavigation();
  // Undefined until the first edit, which keeps saving disabled on an untouched form. Typing a
  // value and restoring it still counts as a change.
  const [changes, setChanges] = useState<Partial<CompanyData>>();
  // Edited fields cover the saved ones, and the rest show through. The whole set is checked and
  // sent, not just the changes.
  const values = { ...dataOf(saved), ...changes };
  const leave = () =>
    order ? navigate('Products', { companyId }) : navigate('MainDovrin', { companyId: undefined });

  return (
    <FormPage contentContainerStyle={{ paddingTop: 15 }}>
      <Fields
        questions={COMPANY}
        values={values}
        onChange={(change) => setChanges((before) => ({ ...before, ...change }))}
      />
      <SaveButton
        label={t('save')}
        disabled={!changes || !areAnswered(COMPANY, values)}
        save={(form) => saveCompany(form, companyId, tidied(COMPANY, values))}
        success={{
          iconName: 'applause',
          label: t(order ? 'added_successfully_order_now' : 'added_successfully'),
        }}
        onSaved={leave}
        onRefused={sayWentWrong}
      />
    </FormPage>
  );
}
