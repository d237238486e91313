/*
 * Picks one of two headers by the login mode in the screen props. Only 'sms' gets the banner that
 * can be pressed; any other mode, also one that isn't set, gets the plain header with the profile
 * title. `onPress` serves the banner alone, `goBack` and `backButton` the plain header alone.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useScreenProps } from '#/app/services/screenProps';
import { capitals, useText } from '#/i18n';
import { Press } from '#/ui/Press';
import { themes } from '#/ui/palettes';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { StackHeader } from './StackHeader';

/** White letters can't be read on the lighter pink. */
const GROUND = themes.default.amount.out;

/** Reminds new users to verify their account. Who came by a social login sees a plain header. */
export function VerifyAccountHeader({
  onPress,
  goBack,
  backButton,
}: {
  onPress: () => void;
  goBack: () => void;
  backButton?: boolean;
}) {
  // The hooks stand before the early return because React needs the same ones in the same order
  // when the login mode changes.
  const t = useText();
  const { top } = useSafeAreaInsets();
  const { background } = usePalette();
  const loginMode = useScreenProps((props) => props.loginMode);
  if (loginMode !== 'sms')
    return <StackHeader title={t('profile')} goBack={goBack} backButton={backButton} />;
  // The inset is padding of the outer view, so the colour reaches the top edge while the banner
  // keeps its 50 units below it.
  return (
    <View style={{ paddingTop: top, backgroundColor: GROUND }}>
      <Press onPress={onPress} style={styles.banner}>
        <Text numberOfLines={1} style={[styles.text, { color: background.white }]}>
          {capitals(t('verify_account'))}
        </Text>
      </Press>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { height: 50, paddingHorizontal: 20, alignItems: 'center', justifyContent: 'center' },
  text: font(18),
});
