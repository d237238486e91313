import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { Loaded } from '#/ui/Loaded';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { EmploymentInformationForm, isComplete } from './EmploymentInformationForm';
import { type Employment, loadEmployment, saveEmployment } from './requests';

export default function ProfileEmploymentInformationScreen() {
  return <Loaded load={loadEmployment}>{(saved) => <EmploymentPage saved={saved} />}</Loaded>;
}

function EmploymentPage({ saved }: { saved: Employment }) {
  const t = useText();
  const navigation = useNavigation();
  const [employment, setEmployment] = useState(saved);
  const [isLoading, setIsLoading] = useState(false);
  const isSaving = useRef(false);
  const [isSaved, setIsSaved] = useState(false);

  const save = () => {
    if (isSaving.current) return;
    isSaving.current = true;
    setIsLoading(true);
    void saveEmployment(employment, {
      onStatus200: () => setIsSaved(true),
      onEnd: () => {
        isSaving.current = false;
        setIsLoading(false);
      },
    });
  };

  return (
    <FormPage contentContainerStyle={styles.page}>
      <EmploymentInformationForm state={employment} setState={setEmployment} />
      <ButtonNext
        inverted
        label={t('save')}
        disabled={!isComplete(employment)}
        isLoading={isLoading}
        onPress={save}
        style={styles.button}
      />
      <InfoModal
        isVisible={isSaved}
        setIsVisible={setIsSaved}
        label={t('changes_have_been_saved')}
        onConfirm={navigation.goBack}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({ page: { paddingTop: 10 }, button: { marginTop: 25 } });
