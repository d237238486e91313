import { useEffect, useState } from 'react';
import { clock } from '#/app/services/clock';
import { useNavigation } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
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
  const [searched, setSearched] = useState(phrase);
  useEffect(() => {
    if (phrase !== searched) return clock.after(PAUSE, () => setSearched(phrase));
  }, [phrase, searched]);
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
