import { View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { useInsets } from '#/ui/insets';
import { InAppBrowser } from './InAppBrowser';

/** The page of a shop, a banner or a lender. */
export default function WebViewScreen({ url = '' }: { url?: string }) {
  const { goBack } = useNavigation();
  const { top, bottom } = useInsets();
  return (
    <View style={{ flex: 1, paddingTop: top, paddingBottom: bottom }}>
      <InAppBrowser url={url} goBack={goBack} />
    </View>
  );
}
