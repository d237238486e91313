import { StyleSheet } from 'react-native';
import { navigate } from '#/app/services/navigation';
import { openSettings } from '#/platform/outside/openSettings';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { BottomSheetModal, type SheetProps } from './BottomSheetModal';

/** Tells a result. What follows, by default the services menu, opens once the notice has gone. */
export function InfoModal({
  isSuccess = true,
  iconName,
  onConfirm = () => navigate('MemberMenu'),
  onConfirmLabel = 'Ok',
  settingsLink,
  settingsLabel,
  ...sheet
}: SheetProps & {
  isSuccess?: boolean;
  onConfirm?: () => void;
  onConfirmLabel?: string;
  /** Adds a button to the app's page in the phone's settings, where a missing permission can be given. */
  settingsLink?: boolean;
  settingsLabel?: string;
}) {
  return (
    <BottomSheetModal
      {...sheet}
      iconName={iconName || (isSuccess ? 'successInfo' : 'failureInfo')}
      onModalHide={onConfirm}
    >
      {({ onClose }) => (
        <>
          <PrimaryButton inverted label={onConfirmLabel} onPress={onClose} style={styles.button} />
          {settingsLink && openSettings && (
            <PrimaryButton label={settingsLabel} onPress={openSettings} style={styles.button} />
          )}
        </>
      )}
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({ button: { height: 45, marginBottom: 10 } });
