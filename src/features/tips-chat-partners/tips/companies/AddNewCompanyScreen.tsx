import { useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { Fields } from '#/ui/forms/Fields';
import { FormPage } from '#/ui/forms/FormPage';
import { areAnswered, tidied } from '#/ui/forms/questions';
import { NEW_COMPANY } from '../questions';
import { addCompany } from '../requests';
import { refreshed } from '../rules';
import { SaveButton } from '../SaveButton';

export default function AddNewCompanyScreen() {
  const t = useText();
  const { navigate } = useNavigation();
  const [company, setCompany] = useState({ name: '', phone_number: '' });
  return (
    <FormPage contentContainerStyle={{ paddingTop: 15 }}>
      <Fields
        questions={NEW_COMPANY}
        values={company}
        onChange={(change) => setCompany((before) => ({ ...before, ...change }))}
      />
      <SaveButton
        label={t('save')}
        disabled={!areAnswered(NEW_COMPANY, company)}
        save={() => addCompany(tidied(NEW_COMPANY, company))}
        success={{ label: t('added_successfully') }}
        onSaved={() => navigate('MainDovrin', refreshed({ newCompany: true }))}
      />
    </FormPage>
  );
}
