import { useRef, useState } from 'react';
import type { Form } from '#/app/services/changes';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { Fields } from '#/ui/forms/Fields';
import { FormPage } from '#/ui/forms/FormPage';
import { areAnswered, tidied } from '#/ui/forms/questions';
import { SaveButton } from '#/ui/forms/SaveButton';
import { COMPANY, dataOf } from '../questions';
import { type CompanyData, saveCompany, sayWentWrong, type TipsCompany } from '../requests';

export default function CompanyInfoScreen({
  companyId,
  companyData,
  order = false,
}: {
  companyId: number;
  companyData: TipsCompany;
  /** An order of the starter kit waits for the address. */
  order?: boolean;
}) {
  const t = useText();
  const { navigate } = useNavigation();
  const [changes, setChanges] = useState<Partial<CompanyData>>();
  const sent = useRef<CompanyData>(undefined);
  const values = { ...dataOf(companyData), ...changes };

  const save = (form: Form) => {
    sent.current = tidied(COMPANY, values);
    return saveCompany(form, companyId, sent.current);
  };
  const leave = () =>
    order
      ? navigate('Products', { companyId, companyData: { ...companyData, ...sent.current } })
      : navigate('MainDovrin', { companyId: undefined });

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
        save={save}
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
