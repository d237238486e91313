import { Country } from '#/app/services/country';
import { navigate } from '#/app/services/navigation';
import { walletStorage } from '#/app/services/storage';
import { useText } from '#/i18n';
import { logoutSocial } from '../social/keptLogin';
import { Question } from './Question';

/** The way back to the choice of the country, which asks only those who have no login mode. */
export function ChangeCountry({
  text,
  disabled,
}: {
  text: 'want_change_country' | 'want_change_region';
  disabled?: boolean;
}) {
  const t = useText();
  const ask = async () => {
    await walletStorage.removeItem('loginMode').catch(() => {});
    await logoutSocial();
    // A start that has let the user in at once has loaded no countries.
    if (Country.getCountries().length > 0) navigate('NonMemberRegion', {});
    else navigate('Introduce');
  };
  return <Question text={t(text)} answer={t('change')} disabled={disabled} onPress={ask} />;
}
