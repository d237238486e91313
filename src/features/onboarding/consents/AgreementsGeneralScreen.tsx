import { useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { LoadedAgreementsForm } from './AgreementsForm';
import { checkAgreements } from './requests';

/** Where a member looks up his consents and changes his mind. */
export default function AgreementsGeneralScreen() {
  const navigation = useNavigation();
  return (
    <LoadedAgreementsForm
      load={checkAgreements}
      buttonLabel="save"
      isButtonInList
      onSaved={() => {
        navigation.popToTop();
        toastText('changes_have_been_saved');
      }}
    />
  );
}
