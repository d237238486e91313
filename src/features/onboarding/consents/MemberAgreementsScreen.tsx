import { useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { useNews } from '#/app/services/useNews';
import { type TextKey, useText } from '#/i18n';
import { AgreementsForm } from './AgreementsForm';
import type { Agreement } from './agreements';
import { Notice } from './Notice';
import { checkAgreements } from './requests';

/** Right after a login, when a required consent is missing: without it nobody reaches the wallet. */
export default function MemberAgreementsScreen({ agreements = [] }: { agreements?: Agreement[] }) {
  const t = useText();
  const navigation = useNavigation();
  const [present, setPresent] = useState(agreements);

  // Their texts are those of the language.
  useNews(async () => {
    const translated = await checkAgreements();
    if (translated) setPresent(translated);
    return translated !== undefined;
  }, 'nobody');

  const enter = (message: TextKey) => {
    navigation.navigate('MemberHome');
    toastText(message);
  };

  return (
    <AgreementsForm
      agreements={present}
      heading={<Notice size={20}>{t('updated_consents_required')}</Notice>}
      buttonLabel="save"
      onSaved={() => enter('changes_have_been_saved')}
      // That locks nobody out: the next login asks again.
      onNoAnswer={() => enter('the_service_is_temporarily_unavailable')}
    />
  );
}
