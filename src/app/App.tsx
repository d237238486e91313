import { type ReactNode, useEffect, useState } from 'react';
import { Dimensions, KeyboardAvoidingView, Platform, StatusBar } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { IosInactiveBlur } from '#/platform/drawing/IosInactiveBlur';
import { dropStrayPresses } from '#/platform/input/strayPress';
import { Layer } from '#/ui/layer/Layer';
import { PhoneFrame } from '#/ui/PhoneFrame';
import { useIsDark, usePalette } from '#/ui/theme';
import { GestureLegendModal } from './gestures/GestureLegendModal';
import { TouchArea } from './gestures/TouchArea';
import { HelpButton } from './help/HelpButton';
import { AppNavigator } from './navigation/AppNavigator';
import { checkLanguage } from './services/language';
import { useActiveRoute } from './services/navigation';
import { useScreenProps } from './services/screenProps';
import { startUp } from './startUp';
import { SurveyModal } from './survey/SurveyModal';
import { followTheme } from './theme';
import { useFaces } from './useFaces';

/** Browsers keep a page clear of notches. Untold, the app would be drawn only after they had been measured. */
const IN_BROWSERS = {
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
};

function ThemedStatusBar() {
  const isDark = useIsDark();
  const { background } = usePalette();
  return <StatusBar backgroundColor={background.main} barStyle={isDark ? 'light-content' : 'dark-content'} />;
}

/** Keeps balances out of the picture that a phone shows in its list of open apps. */
function Cover() {
  const isLeft = useScreenProps((props) => props.appState !== 'active');
  return isLeft && <IosInactiveBlur />;
}

/**
 * Android draws apps behind its keyboard too, and no longer makes their window smaller for it. On iPhones the
 * pages with fields see to that themselves.
 */
const AboveKeyboard = ({ children }: { children: ReactNode }) => (
  <KeyboardAvoidingView enabled={Platform.OS === 'android'} behavior="padding" style={{ flex: 1 }}>
    {children}
  </KeyboardAvoidingView>
);

/** What runs beside the screens may lead to one of them at once, so it waits until they are there. */
function StartUp() {
  const isThere = useActiveRoute(({ key }) => key !== '');
  useEffect(() => (isThere ? startUp() : undefined), [isThere]);
  return null;
}

/** The whole app: what runs beside the screens, the screens, and what floats above them. */
export function App() {
  const hasFaces = useFaces();
  const [hasTexts, setHasTexts] = useState(false);
  useEffect(() => void checkLanguage().finally(() => setHasTexts(true)), []);
  useEffect(followTheme, []);
  useEffect(dropStrayPresses, []);
  if (!hasFaces || !hasTexts) return null;
  return (
    <SafeAreaProvider initialMetrics={Platform.OS === 'web' ? IN_BROWSERS : initialWindowMetrics}>
      <PhoneFrame>
        <TouchArea>
          <Layer>
            <GestureLegendModal />
            <SurveyModal />
            <ThemedStatusBar />
            <AboveKeyboard>
              <AppNavigator />
            </AboveKeyboard>
            <StartUp />
            <HelpButton />
          </Layer>
          <Cover />
        </TouchArea>
      </PhoneFrame>
    </SafeAreaProvider>
  );
}
