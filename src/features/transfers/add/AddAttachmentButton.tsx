import { useState } from 'react';
import type { navigate } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import type { UserStatus } from '#/app/services/session';
import { useText } from '#/i18n';
import { FloatingActionButton } from '#/ui/buttons/FloatingActionButton';
import { VerifyAccountModal } from '#/ui/sheets/VerifyAccountModal';

/** As high as the floating help at the other side. */
export const IN_LINE = { bottom: 17 };

/** The floating button that opens the add menu. Whoever isn't verified yet learns what to do first. */
export function AddAttachmentButton({
  setShowModal,
  status: given,
  navigation,
}: {
  setShowModal: (isOpen: true) => void;
  /** In place of the user's own. */
  status?: UserStatus;
  navigation?: { navigate: typeof navigate };
}) {
  const t = useText();
  const own = useScreenProps((props) => props.status);
  const status = given ?? own;
  const [isAsking, setIsAsking] = useState(false);
  return (
    <>
      <FloatingActionButton
        icon="ellipsis1"
        aria-label={t('more__more_options')}
        style={IN_LINE}
        onPress={() => (status === 'verified' ? setShowModal(true) : setIsAsking(true))}
      />
      <VerifyAccountModal
        isVisible={isAsking}
        setIsVisible={setIsAsking}
        navigation={navigation}
        userStatus={status}
      />
    </>
  );
}
