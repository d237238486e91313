import { useEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Layer } from '#/ui/layer/Layer';
import { PhoneFrame } from '#/ui/PhoneFrame';
import { usePalette } from '#/ui/theme';
import { GestureLegendModal } from './gestures/GestureLegendModal';
import { TouchArea } from './gestures/TouchArea';
import { HelpButton } from './help/HelpButton';
import { AppNavigator } from './navigation/AppNavigator';
import { checkLanguage } from './services/language';
import { useScreenProps } from './services/screenProps';
import { startUp } from './startUp';
import { SurveyModal } from './survey/SurveyModal';
import { useFaces } from './useFaces';

function ThemedStatusBar() {
  const isDark = useScreenProps((props) => props.theme === 'dark');
  const { background } = usePalette();
  return <StatusBar backgroundColor={background.main} barStyle={isDark ? 'light-content' : 'dark-content'} />;
}

/** The whole app: what runs beside the screens, the screens, and what floats above them. */
export function App() {
  const hasFaces = useFaces();
  const [hasTexts, setHasTexts] = useState(false);
  useEffect(() => void checkLanguage().finally(() => setHasTexts(true)), []);
  useEffect(startUp, []);
  if (!hasFaces || !hasTexts) return null;
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <PhoneFrame>
        <TouchArea>
          <Layer>
            <GestureLegendModal />
            <SurveyModal />
            <ThemedStatusBar />
            <AppNavigator />
            <HelpButton />
          </Layer>
        </TouchArea>
      </PhoneFrame>
    </SafeAreaProvider>
  );
}
