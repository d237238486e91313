import { StyleSheet, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { useFocus, useNavigation } from '#/app/services/navigation';
import { webAddress } from '#/app/services/openAddress';
import { useText } from '#/i18n';
import { EmbeddedPage } from '#/ui/EmbeddedPage';
import { Message } from './Message';
import { type ApplicationId, loadApplication } from './requests';

const ASK_AGAIN = 3_000;

/**
 * The lender's own page, on which users show who they are: with a photo of themselves, for instance. Each lender's
 * ends in its own way, so the application tells when the user has done their part, and the screen before leads on.
 */
export default function LoanVerifyScreen({ url, id }: { url: string; id: ApplicationId }) {
  const t = useText();
  const { goBack } = useNavigation();
  useFocus(() =>
    clock.every(ASK_AGAIN, async () => {
      const application = await loadApplication(id);
      if (application && application.status !== 'verification') goBack();
    }),
  );
  const address = webAddress(url);
  return (
    <View style={styles.page}>
      {address ? (
        <EmbeddedPage address={address} title={t('verification')} allowsCamera />
      ) : (
        <Message>{t('something_was_wrong')}</Message>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, paddingHorizontal: 10 } });
