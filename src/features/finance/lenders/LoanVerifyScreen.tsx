import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { webAddress } from '#/app/services/opener';
import { useText } from '#/i18n';
import { prepareCamera } from '#/platform/device/pagePermissions';
import { EmbeddedPage } from '#/ui/EmbeddedPage';
import { Message } from './Message';

/** The lender's own page, on which the user shows who he is: with a photo of himself, for instance. */
export default function LoanVerifyScreen({ url }: { url: string }) {
  const t = useText();
  const address = webAddress(url);
  const [hasAsked, setHasAsked] = useState(false);
  useEffect(() => void prepareCamera().then(() => setHasAsked(true)), []);
  return (
    <View style={styles.page}>
      {!address ? (
        <Message>{t('something_was_wrong')}</Message>
      ) : (
        hasAsked && <EmbeddedPage address={address} title={t('verification')} allowsCamera />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, paddingHorizontal: 10 } });
