import { StyleSheet, View } from 'react-native';
import { webAddress } from '#/app/services/opener';
import { useText } from '#/i18n';
import { EmbeddedPage } from '#/ui/EmbeddedPage';
import { Message } from './Message';

/** The lender's own page, on which users show who they are: with a photo of themselves, for instance. */
export default function LoanVerifyScreen({ url }: { url: string }) {
  const t = useText();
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
