import { ScrollView, StyleSheet } from 'react-native';
import { Country } from '#/app/services/country';
import { useNavigation } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { type TextKey, useText } from '#/i18n';
import { isConnected } from '#/platform/outside/network';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';

const KINDS: Record<string, { picture: string; text: TextKey }> = {
  noConnection: { picture: 'noSignal', text: 'error__connection' },
  token: { picture: 'notebookLock', text: 'error__token' },
  somethingWasWrong: { picture: 'notebookLock', text: 'error__somethingWasWrong' },
};
const GENERAL = { picture: 'gears', text: 'error__general' } as const;

interface Props {
  /** One of `KINDS`; any other is a general failure. */
  errorType?: string;
  buttonLabel?: string;
  /** Instead of the way to the login. */
  onPress?: () => void;
}

/** Fills the whole screen when the app can't go on: what has happened, and one button. */
export default function ErrorsScreen({ errorType = 'noConnection', buttonLabel, onPress }: Props) {
  const t = useText();
  const { primary, irregular } = usePalette();
  const { navigate } = useNavigation();
  const { picture, text } = KINDS[errorType] ?? GENERAL;

  // The login can't be shown without the countries and their area codes; the first screen loads them.
  // Whoever has chosen a country is led on from its choice to the login.
  const toLogin = () => navigate(Country.getCountries().length > 0 ? 'NonMemberRegion' : 'Introduce');

  const reconnect = async () => {
    if (await isConnected()) toLogin();
    else toastText('check_connection_to_the_internet');
  };

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <SvgIcon name={picture} size={240} color={primary.main} />
      <Text role="alert" style={[font(18), styles.text, { color: irregular.primaryToWhiteColor }]}>
        {t(text)}
      </Text>
      <PrimaryButton
        inverted
        label={buttonLabel ?? t('retry')}
        onPress={errorType === 'noConnection' ? reconnect : (onPress ?? toLogin)}
        style={styles.button}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 30, gap: 30 },
  text: { textAlign: 'center' },
  button: { minWidth: '60%', maxWidth: '100%', paddingHorizontal: 20 },
});
