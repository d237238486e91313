/*
 * Loads the consents into the shared form and, after saving, returns to the first page of the
 * stack with a toast. Without `onNoAnswer`, a missing answer leaves the user on the form.
 */
import { useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { LoadedAgreementsForm } from './AgreementsForm';
import { checkAgreements } from './requests';

/** Where members look up their consents and change their minds. */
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
