import { StyleSheet, View } from 'react-native';
import { useScreenProps } from '#/app/services/screenProps';
import { Spinner } from '#/ui/Spinner';
import { useDispatch } from '../dispatch/useDispatch';
import type { VerificationParams } from '../verification/useVerification';
import { SocialHome } from './SocialHome';
import { useHomeData } from './useHomeData';
import { WalletHome } from './WalletHome';

const NOTHING_OFF = {};

/** The first screen after the login: the full wallet, or the assistants for those who came by a social login. */
export default function MemberHomeScreen(_params: VerificationParams) {
  const loginMode = useScreenProps((props) => props.loginMode);
  const hasConfig = useHomeData();
  useDispatch();
  // Until the configuration is there every assistant can be asked.
  const disabledModules = useScreenProps((props) => (hasConfig ? props.userDisabledModules : NOTHING_OFF));
  if (loginMode === null) {
    return (
      <View style={styles.waiting}>
        <Spinner />
      </View>
    );
  }
  return loginMode === 'sms' ? (
    <WalletHome hasConfig={hasConfig} disabledModules={disabledModules} />
  ) : (
    <SocialHome disabledModules={disabledModules} />
  );
}

const styles = StyleSheet.create({ waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
