import { useNavigation } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { useAfterPause } from '#/app/services/useAfterPause';
import { useText } from '#/i18n';
import { OperationList } from './OperationList';

/** The user types on before a search begins. */
const PAUSE = 1_000;

/** What the user has sent to accounts so far. */
export function TransferAnyScreen({
  phrase,
  showPeople,
}: {
  phrase: string;
  /** Who was searched for may stand there. */
  showPeople: () => void;
}) {
  const t = useText();
  const { navigate } = useNavigation();
  const isVerified = useScreenProps(({ status }) => status === 'verified');
  const searched = useAfterPause(phrase, PAUSE);
  return (
    <OperationList
      search={{ subject: 'any', phrase: searched }}
      {...(searched
        ? { start: { label: t('person'), onPress: showPeople } }
        : {
            emptyHint: t('no_recent_transactions__description'),
            start: isVerified ? { label: t('transfer'), onPress: () => navigate('AnyTransfer') } : undefined,
          })}
    />
  );
}
