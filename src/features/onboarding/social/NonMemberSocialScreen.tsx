/*
 * Lets somebody pick the outside account they log in with. Loaded calls loadProviders and hands
 * its list to Providers, which draws a button for each entry or a notice when there are none. A
 * press goes through run to open: for Google the login kept on the phone is tried first, and if
 * that doesn't lead the user on, or for the other providers at once, the provider's page is
 * opened. ChangeCountry and LanguageBar are the ways out for who has come here with the wrong
 * country or language.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useGlobalData } from '#/app/services/globalData';
import { useNavigation } from '#/app/services/navigation';
import { useWork } from '#/app/services/useWork';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { useCard } from '#/ui/cards/useCard';
import { useInsets } from '#/ui/insets';
import { ListIndicator } from '#/ui/ListIndicator';
import { Loaded } from '#/ui/Loaded';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { ChangeCountry } from '../start/ChangeCountry';
import { ConsentNote } from '../start/ConsentNote';
import { LanguageBar } from '../start/LanguageBar';
import { Logo } from '../start/Logo';
import { PROVIDERS, type Provider } from './callback';
import { loadProviders } from './requests';
import { socialAutologin } from './socialAutologin';

/**
 * Stands outside the component so that the hook gets the same object at each render, not a new
 * one.
 */
const NO_HELP_DATA = {};

/** The login of countries where people use an account that they have elsewhere. */
export default function NonMemberSocialScreen() {
  const t = useText();
  const { neutral } = usePalette();
  const { top } = useInsets();
  const card = useCard();
  useGlobalData(NO_HELP_DATA);

  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingTop: 20 + top }]}>
      <View style={styles.middle}>
        <Logo />
        <Text style={[font(16), styles.text, { color: neutral.darkGray }]}>{t('login_social_info')}</Text>
        <View style={[card, styles.box]}>
          <Loaded load={loadProviders} waiting={<ListIndicator />}>
            {(providers) => <Providers providers={providers} />}
          </Loaded>
        </View>
        <ConsentNote />
        <ChangeCountry text="want_change_region" />
      </View>
      <LanguageBar />
    </ScrollView>
  );
}

function Providers({ providers }: { providers: Provider[] }) {
  const t = useText();
  const { navigate, isFocused } = useNavigation();
  const [isBusy, run] = useWork();
  // For Apple and Facebook the condition ends at its first half, so nothing is awaited before the
  // navigation. That is why only the Google button shows that it is loading, while all of them are
  // disabled.
  const open = async (provider: Provider) => {
    // Who has only been away for long is in again at once.
    if (provider === 'google' && (await socialAutologin(isFocused, provider))) return;
    // The try for Google may take a while, and it also gives false when the user has left
    // meanwhile. Without this check they would be pulled to the login page from wherever they are
    // by then.
    if (isFocused()) navigate('NonMemberSocialLogin', { provider });
  };
  // An empty list is an answer too: the operator was reached and has switched on none. A failed
  // request gives undefined in loadProviders, not an empty list.
  if (!providers.length)
    return <ListIndicator show={false} text={t('the_service_is_temporarily_unavailable')} />;
  return providers.map((provider) => (
    <ButtonNext
      key={provider}
      label={PROVIDERS[provider]}
      disabled={isBusy}
      isLoading={isBusy && provider === 'google'}
      onPress={() => run(() => open(provider))}
      style={styles.button}
    />
  ));
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  middle: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 20, gap: 20 },
  text: { textAlign: 'center' },
  // As high as with all three, so that nothing jumps when they come.
  box: { minHeight: 214, justifyContent: 'center', paddingHorizontal: 20, paddingVertical: 14 },
  button: { marginVertical: 6 },
});
