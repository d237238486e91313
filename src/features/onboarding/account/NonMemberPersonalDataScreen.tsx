/*
 * Shows a picture, a text and one button to the phone number page, without state or requests of
 * its own.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

/** Personal data are given after the login, so this page only leads there. */
export default function NonMemberPersonalDataScreen() {
  const t = useText();
  const { neutral } = usePalette();
  // The button passes no number along, unlike the recovery page, which hands over the one that was
  // typed.
  const navigation = useNavigation();
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <SvgIcon name="identifyId" size={220} />
      <Text style={[font(16), styles.text, { color: neutral.darkGray }]}>
        {t('personal_data__alert__fill')}
      </Text>
      <ButtonNext inverted label={t('log')} onPress={() => navigation.navigate('NonMemberPhone')} />
    </ScrollView>
  );
}

/**
 * With `flexGrow` the content is centred when it is short and can still grow and scroll when large
 * letters make it taller than the screen.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 20, gap: 20 },
  text: { textAlign: 'center' },
});
