/*
 * Shows one translated text on a scrolling page; nothing here sends a request or removes anything.
 * The text is selectable so that it can be copied, and the tabIndex lets a keyboard reach the
 * scroll area.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useText } from '#/i18n';
import { HELP_ROOM } from '#/ui/insets';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** What removing the account means, and whom to write to. */
export default function ProfileRemoveAccountScreen() {
  const t = useText();
  const { neutral } = usePalette();
  return (
    <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
      <Text selectable style={[font(16, 'medium'), { color: neutral.darkGray }]}>
        {t('remove_account_text')}
      </Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { padding: 20, paddingBottom: HELP_ROOM } });
