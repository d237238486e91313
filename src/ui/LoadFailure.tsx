import { StyleSheet, View } from 'react-native';
import { failureText } from '#/app/services/notices';
import { useText } from '#/i18n';
import { LiveText } from '#/ui/LiveText';
import { PrimaryButton } from './buttons/PrimaryButton';
import { font, usePalette } from './theme';

/** Stands in place of what couldn't be loaded, and offers to try again. */
export function LoadFailure({
  mayBeOffline = false,
  text,
  onRetry,
}: {
  /** Reminds the user of the connection too. */
  mayBeOffline?: boolean;
  /** In place of the usual words. */
  text?: string;
  onRetry: () => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  return (
    <View testID="loadFailure" style={styles.column}>
      <LiveText role="alert" style={[font(16), { textAlign: 'center', color: neutral.darkGray }]}>
        {text ?? (mayBeOffline ? failureText() : t('the_service_is_temporarily_unavailable'))}
      </LiveText>
      <PrimaryButton inverted label={t('retry')} onPress={onRetry} style={{ paddingHorizontal: 40 }} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 30 },
});
