/*
 * Draws the logo, a line about the social login and the way back to another country, with the
 * language at the foot. It holds no state and offers no provider; what a press does is up to
 * ChangeCountry and LanguageBar.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '#/i18n';
import { useInsets } from '#/ui/insets';
import { font, usePalette } from '#/ui/theme';
import { ChangeCountry } from './ChangeCountry';
import { LanguageBar } from './LanguageBar';
import { Logo } from './Logo';

/** The login of countries where people use an account that they have elsewhere. */
export default function NonMemberSocialScreen() {
  const t = useText();
  const { neutral } = usePalette();
  const { top } = useInsets();

  return (
    <View style={[styles.page, { paddingTop: top }]}>
      <View style={styles.middle}>
        <Logo />
        <Text style={[font(16), styles.text, { color: neutral.darkGray }]}>{t('login_social_info')}</Text>
        <ChangeCountry text="want_change_region" />
      </View>
      <LanguageBar />
    </View>
  );
}

/**
 * The middle takes all the height that is left, which centres its content and pushes the language
 * bar to the bottom.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  middle: { flex: 1, justifyContent: 'center', paddingHorizontal: 30, gap: 30 },
  text: { textAlign: 'center' },
});
