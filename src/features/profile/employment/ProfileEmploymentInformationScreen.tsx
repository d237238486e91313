/*
 * Loads the user's employment data, lets them change it and sends it back. The page is drawn only
 * once the record has come, so that record can serve as its first state. Edits stay in the page
 * until the save button sends them, and a finished save leads back to the previous screen.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { FormPage } from '#/ui/forms/FormPage';
import { SaveButton } from '#/ui/forms/SaveButton';
import { Loaded } from '#/ui/Loaded';
import { EmploymentInformationForm, isComplete } from './EmploymentInformationForm';
import { type Employment, loadEmployment, saveEmployment } from './requests';

export default function ProfileEmploymentInformationScreen() {
  return <Loaded load={loadEmployment}>{(saved) => <EmploymentPage saved={saved} />}</Loaded>;
}

function EmploymentPage({ saved }: { saved: Employment }) {
  const t = useText();
  const { goBack } = useNavigation();
  // `saved` counts on the first render only; a later one wouldn't replace what the user has typed.
  const [employment, setEmployment] = useState(saved);

  return (
    <FormPage contentContainerStyle={styles.page}>
      <EmploymentInformationForm state={employment} setState={setEmployment} />
      <SaveButton
        label={t('save')}
        disabled={!isComplete(employment)}
        save={(form) => saveEmployment(form, employment)}
        success={{ label: t('changes_have_been_saved') }}
        onSaved={goBack}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 10 } });
