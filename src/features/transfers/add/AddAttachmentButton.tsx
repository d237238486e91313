import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { navigate } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import type { UserStatus } from '#/app/services/session';
import { useText } from '#/i18n';
import { FloatingActionButton } from '#/ui/buttons/FloatingActionButton';
import { VerifyAccountModal } from '#/ui/sheets/VerifyAccountModal';
import { WalkthroughStep } from '#/ui/tutorial/Walkthrough';

/** As high as the floating help at the other side. */
export const IN_LINE = { bottom: 17 };

/** The floating button that opens the add menu. Whoever isn't verified yet learns what to do first. */
export function AddAttachmentButton({
  setShowModal,
  status: given,
  navigation,
  step,
}: {
  setShowModal: (isOpen: true) => void;
  /** In place of the user's own. */
  status?: UserStatus;
  navigation?: { navigate: typeof navigate };
  /** Where the screen's walkthrough explains the button. */
  step?: { name: string; text: string; order: number };
}) {
  const t = useText();
  const own = useScreenProps((props) => props.status);
  const status = given ?? own;
  const [isAsking, setIsAsking] = useState(false);
  return (
    <>
      {step && (
        <WalkthroughStep {...step} style={styles.place}>
          {null}
        </WalkthroughStep>
      )}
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

const styles = StyleSheet.create({
  // Right under the button, which moves when it bounces.
  place: { position: 'absolute', ...IN_LINE, end: 10, width: 45, height: 45 },
});
