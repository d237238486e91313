import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { clock } from '#/app/services/clock';
import { Country } from '#/app/services/country';
import { endSession } from '#/app/services/endSession';
import { preload, useNavigation } from '#/app/services/navigation';
import { failureText } from '#/app/services/notices';
import { walletStorage } from '#/app/services/storage';
import { useOpening } from '#/app/services/useOpening';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { Logo } from './Logo';

/** Who waits longer than the logo takes is shown that something happens. */
const LOGO_TIME = 1200;

async function loadCountries(): Promise<boolean> {
  const answers = await Country.loadAll();
  return answers.every((answer) => answer?.status === 200) && Country.getCountries().length > 0;
}

/** Nobody else waits for its code. */
async function renewSocialLogin(isHere: () => boolean): Promise<boolean> {
  if ((await walletStorage.read('loginMode')) !== 'social') return false;
  const code = await import('../social/socialAutologin').catch(() => undefined);
  return code?.socialAutologin(isHere) ?? false;
}

/** The first screen of every start: a social user is let in again; for all others the login gets its countries. */
export default function IntroduceScreen() {
  const t = useText();
  const { neutral } = usePalette();
  const navigation = useNavigation();
  const [state, setState] = useState<'new' | 'slow' | 'failed'>('new');

  const prepare = async () => {
    setState('new');
    const cancel = clock.after(LOGO_TIME, () => setState('slow'));
    if (await renewSocialLogin(navigation.isFocused)) return cancel();
    const isReady = await loadCountries();
    cancel();
    if (!navigation.isFocused()) return;
    if (isReady) navigation.navigate('NonMemberRegion', { isLogin: true });
    else setState('failed');
  };

  useOpening(() => {
    endSession();
    // The page for a lost network can't be fetched without one.
    preload('NonMemberRegionScreen', 'NonMemberPhoneScreen', 'ErrorsScreen');
    void prepare();
  });

  return (
    <View style={styles.page}>
      <Logo />
      <View style={styles.below}>
        {state === 'slow' && <Spinner />}
        {state === 'failed' && (
          <>
            <Text role="alert" style={[font(16), styles.text, { color: neutral.darkGray }]}>
              {failureText()}
            </Text>
            <ButtonNext inverted label={t('retry')} onPress={prepare} />
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center' },
  // Out of the flow: the logo stays where it is.
  below: { position: 'absolute', top: '62%', start: 30, end: 30, alignItems: 'center', gap: 20 },
  text: { textAlign: 'center' },
});
