/*
 * Tells that the service is unavailable and offers a button to try again; it loads nothing itself
 * but leaves that to the onRetry of whoever draws it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '#/i18n';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { font, usePalette } from '#/ui/theme';

/** Stands in a list that couldn't be loaded. */
export function ListFailure({ onRetry }: { onRetry: () => void }) {
  const t = useText();
  const { neutral } = usePalette();
  // The alert role is there so that screen readers can announce the failure when it appears.
  return (
    <View style={styles.column}>
      <Text role="alert" style={[font(14), { textAlign: 'center', color: neutral.infoGray }]}>
        {t('the_service_is_temporarily_unavailable')}
      </Text>
      <PrimaryButton inverted label={t('retry')} onPress={onRetry} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 16, padding: 30 },
  button: { paddingHorizontal: 40 },
});
