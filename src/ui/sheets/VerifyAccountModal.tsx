/*
 * Turns the user's status into the texts and buttons of a `ConfirmModal`. An 'active' user can go
 * on to the verification or cancel, a 'pre_verified' one gets a single "Ok", and with another
 * status both buttons show but nothing follows.
 */
import { navigate } from '#/app/services/navigation';
import type { UserStatus } from '#/app/services/session';
import { useText } from '#/i18n';
import { ConfirmModal } from './ConfirmModal';

/** Tells a user without a verified account why they can't go on, and leads to the verification if they may. */
export function VerifyAccountModal({
  isVisible = false,
  setIsVisible = () => {},
  navigation = { navigate },
  userStatus,
}: {
  isVisible?: boolean;
  setIsVisible?: (isVisible: boolean) => void;
  navigation?: { navigate: typeof navigate };
  userStatus: UserStatus | '';
}) {
  const t = useText();
  const canVerify = userStatus === 'active';
  return (
    <ConfirmModal
      isVisible={isVisible}
      setIsVisible={setIsVisible}
      iconName="planetFlag"
      label={t('attention')}
      content={t(canVerify ? 'account_verify__info__use' : 'account_pre_verified__info__use')}
      onConfirmLabel={canVerify ? t('verify_account') : 'Ok'}
      hideCancelButton={userStatus === 'pre_verified'}
      onConfirm={() => {
        // The check is needed because, without a cancel button, every way of closing confirms: a
        // 'pre_verified' user would otherwise be led on.
        if (canVerify) navigation.navigate('MemberHome', { shouldVerify: true });
      }}
    />
  );
}
