import { ScrollView, StyleSheet } from 'react-native';
import { logOut } from '#/app/services/logOut';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { HELP_ROOM } from '#/ui/insets';

/** The user's own account, and the way out of it. */
export default function MemberProfileScreen() {
  const t = useText();
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <ButtonNext inverted label={t('logout')} onPress={logOut} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { padding: 20, paddingBottom: HELP_ROOM } });
