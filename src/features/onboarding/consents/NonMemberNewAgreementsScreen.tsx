import { useEffect, useState } from 'react';
import { APINames, DataSource } from '#/app/services/dataSource';
import { useNavigation } from '#/app/services/navigation';
import { LoadedAgreementsForm } from './AgreementsForm';
import { getAgreements } from './agreements';
import { Notice } from './Notice';

/** The consents of a new account, between the SMS code and the new PIN. */
export default function NonMemberNewAgreementsScreen() {
  const navigation = useNavigation();
  const [bonus, setBonus] = useState('');

  useEffect(() => {
    void DataSource.use(APINames.LARAVEL_WALLET).post(
      '/wallet/users/is-user-should-bonus',
      {},
      {
        onStatus200: ({ data: { data } }) => {
          if (data?.is_user_should_bonus) setBonus(data.message || '');
        },
      },
    );
  }, []);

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
