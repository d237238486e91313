import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { useGuard } from '#/app/services/paymentGuard';
import { EmbeddedPage } from '#/ui/EmbeddedPage';
import { StackHeader } from '#/ui/headers/StackHeader';
import { LoadingOverlay } from '#/ui/LoadingOverlay';
import { endAt, PROVIDERS, type Provider, providerPage, type SocialiteCallbackData } from './callback';
import { keepLogin } from './keptLogin';
import { accountOf, checkAccount, isRefusal } from './requests';

/** Providers turn away what they take for a browser within an app. */
const DESKTOP =
  'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/99.0.4844.51 Safari/537.36';

/** The provider's own page, and from its answer the way on. Back from there leads to the choice. */
export default function NonMemberSocialLoginScreen({ provider }: { provider: Provider }) {
  const { navigate, replace, goBack, isFocused } = useNavigation();
  const guard = useGuard();
  const [hasEnded, setHasEnded] = useState(false);

  const fail = () => navigate('Errors', { errorType: 'somethingWasWrong' });

  const enter = async (told: SocialiteCallbackData) => {
    const answer = await checkAccount(told, isFocused);
    if (!isFocused()) return;
    if (isRefusal(answer)) return replace('NonMemberTokenStatus', { status: 'disabled' });
    const account = accountOf(answer);
    if (!account) return fail();
    await keepLogin(provider, told, account.access_token);
    replace(account.status === 'registration' ? 'NonMemberNewAgreements' : 'NonMemberPinEnter');
  };

  const follow = (address: string, { isLoading }: { isLoading: boolean }) => {
    const end = endAt(address, isLoading);
    if (!end || !guard.take()) return;
    setHasEnded(true);
    if (end === 'failed') fail();
    else void enter(end);
  };

  return (
    <>
      <StackHeader title={PROVIDERS[provider]} goBack={goBack} />
      <View style={styles.page}>
        <EmbeddedPage
          // Android keeps one store for all pages, and empties it for a new private one: shops mustn't know
          // the user after the logout.
          key={String(hasEnded)}
          address={hasEnded ? 'about:blank' : providerPage(provider)}
          title={PROVIDERS[provider]}
          userAgent={DESKTOP}
          // Or the next one who presses the button would be in the account of the last.
          isPrivate
          onAddress={follow}
        />
        {hasEnded && <LoadingOverlay />}
      </View>
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
