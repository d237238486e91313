import { StyleSheet, Text, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { walletStorage } from '#/app/services/storage';
import { useText } from '#/i18n';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { useInsets } from '#/ui/insets';
import { font, usePalette } from '#/ui/theme';
import { LanguageBar } from './LanguageBar';
import { Logo } from './Logo';

/** The login of countries where people use an account that they have elsewhere. */
export default function NonMemberSocialScreen() {
  const t = useText();
  const { neutral } = usePalette();
  const { top } = useInsets();
  const navigation = useNavigation();

  const changeCountry = async () => {
    await walletStorage.removeItem('loginMode').catch(() => {});
    navigation.navigate('NonMemberRegion', {});
  };

  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <View style={styles.middle}>
        <Logo />
        <Text style={[font(16), styles.text, { color: neutral.darkGray }]}>{t('login_social_info')}</Text>
        <PrimaryButton label={t('want_change_region')} onPress={changeCountry} style={styles.button} />
      </View>
      <LanguageBar />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  middle: { flex: 1, justifyContent: 'center', paddingHorizontal: 30, gap: 30 },
  text: { textAlign: 'center' },
  button: { paddingHorizontal: 20 },
});
