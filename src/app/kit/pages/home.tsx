import { View } from 'react-native';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { Case } from '../Case';

const open = (loginMode: string) => globalThis.location.assign(`/?demo=${loginMode}`);

/** The whole app with the first demo account logged in, in each of its two layouts. */
export default function Home() {
  return (
    <Case title="Home screen">
      <View style={{ gap: 8 }}>
        <PrimaryButton label="Full wallet" onPress={() => open('sms')} />
        <PrimaryButton label="Assistants, after a social login" onPress={() => open('social')} />
      </View>
    </Case>
  );
}
