/*
 * Collects the name and phone number of a new company. NEW_COMPANY drives the fields, the check
 * that enables saving and the tidying before addCompany, so the three agree. After a save the
 * panel is opened with newCompany set.
 */
import { useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { Fields } from '#/ui/forms/Fields';
import { FormPage } from '#/ui/forms/FormPage';
import { areAnswered, tidied } from '#/ui/forms/questions';
import { SaveButton } from '#/ui/forms/SaveButton';
import { NEW_COMPANY } from '../questions';
import { addCompany, sayWentWrong } from '../requests';

export default function AddNewCompanyScreen() {
  const t = useText();
  const { navigate } = useNavigation();
  // Both keys start as empty strings, and each change is merged in, so editing one field keeps the
  // other.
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
        save={(form) => addCompany(form, tidied(NEW_COMPANY, company))}
        success={{ label: t('added_successfully') }}
        onSaved={() => navigate('MainDovrin', { newCompany: true })}
        onRefused={sayWentWrong}
      />
    </FormPage>
  );
}
