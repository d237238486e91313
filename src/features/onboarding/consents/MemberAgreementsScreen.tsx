import { useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { type TextKey, useText } from '#/i18n';
import { AgreementsForm } from './AgreementsForm';
import type { Agreement } from './agreements';
import { Notice } from './Notice';

/** Right after a login, when a required consent is missing: without it nobody reaches the wallet. */
export default function MemberAgreementsScreen({ agreements = [] }: { agreements?: Agreement[] }) {
  const t = useText();
  const navigation = useNavigation();

  const enter = (message: TextKey) => {
    navigation.navigate('MemberHome');
    toastText(message);
  };

  return (
    <AgreementsForm
      agreements={agreements}
      heading={<Notice size={20}>{t('updated_consents_required')}</Notice>}
      buttonLabel="save"
      onSaved={() => enter('changes_have_been_saved')}
      // That locks nobody out: the next login asks again.
      onNoAnswer={() => enter('the_service_is_temporarily_unavailable')}
    />
  );
}
