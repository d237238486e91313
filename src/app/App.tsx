import { getLocales } from 'expo-localization';
import { useEffect, useState } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { setLanguage } from '#/i18n';
import { Layer } from '#/ui/layer/Layer';
import { PhoneFrame } from '#/ui/PhoneFrame';
import { AppNavigator } from './navigation/AppNavigator';
import { useFaces } from './useFaces';

export function App() {
  const hasFaces = useFaces();
  const [hasTexts, setHasTexts] = useState(false);
  useEffect(() => {
    void setLanguage(getLocales()[0]?.languageTag).finally(() => setHasTexts(true));
  }, []);
  if (!hasFaces || !hasTexts) return null;
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <PhoneFrame>
        <Layer>
          <AppNavigator />
        </Layer>
      </PhoneFrame>
    </SafeAreaProvider>
  );
}
