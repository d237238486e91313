import { useEffect, useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { LoadedAgreementsForm } from './AgreementsForm';
import { Notice } from './Notice';
import { askBonus, getAgreements } from './requests';

/** The consents of a new account, between the SMS code and the new PIN. */
export default function NonMemberNewAgreementsScreen() {
  const navigation = useNavigation();
  const [bonus, setBonus] = useState('');

  useEffect(() => void askBonus(setBonus), []);

  return (
    <LoadedAgreementsForm
      load={getAgreements}
      hasAllTypes
      heading={bonus ? <Notice size={16}>{bonus}</Notice> : undefined}
      buttonLabel="continue"
      onSaved={() => navigation.replace('NonMemberPinCreate')}
    />
  );
}
