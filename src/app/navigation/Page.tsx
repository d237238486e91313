import { useNavigationState } from '@react-navigation/native';
import {
  type ComponentType,
  createElement,
  type RefObject,
  useContext,
  useDeferredValue,
  useMemo,
  useRef,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { TAB_BAR_RISE } from '#/app/services/navigation';
import type { Entry } from '#/app/services/navigation/go';
import {
  ScreenContext,
  type ScreenLibrary,
  useFocus,
  useScreenPlace,
} from '#/app/services/navigation/screen';
import { useBackQuestion } from '#/app/services/navigation/service';
import { type NavigatorName, type Params, rowOf, tables } from '#/app/services/navigation/tables';
import { useOpener } from '#/app/services/openedPayments';
import { holdPayment } from '#/app/services/paying';
import { followFocus, screenLandmark } from '#/platform/input/focus';
import { covered } from '#/ui/covered';
import { LoadingOverlay } from '#/ui/LoadingOverlay';
import { NO_OUTLINE, usePalette } from '#/ui/theme';
import { ScreenBoundary } from './ScreenBoundary';
import { screenNamed } from './screens';
import { useHeader, useTitle } from './useHeader';

/** What stands around every screen and every mounted stack: its header, its place, and a net below it. */
export function Page({
  navigator,
  route,
  library,
  Content,
}: {
  navigator: NavigatorName;
  route: Entry;
  library: ScreenLibrary;
  /** A screen gets its parameters as properties. */
  Content: ComponentType<Params>;
}) {
  const { background } = usePalette();
  const isFirst = useNavigationState((state) => state.routes[0].key === route.key);
  // A screen that opens under another one, as the first of its stack, is drawn after that.
  const firstLook = useRef<boolean>(undefined);
  const opensOnTop = useNavigationState(
    ({ index, routes }) => (firstLook.current ??= routes[index].key === route.key),
  );
  const isDue = useDeferredValue(true, opensOnTop);
  // Being covered or uncovered is no reason to draw a whole screen again.
  const { isWaiting, round } = useOpener(route.key);
  const content = useMemo(() => <Content key={round} {...route.params} />, [Content, route.params, round]);
  const parent = useContext(ScreenContext);
  const hasScreenBelow = (tables[navigator].kind === 'stack' && !isFirst) || Boolean(parent?.hasScreenBelow);
  const place = useScreenPlace(library, route, hasScreenBelow);
  const title = useTitle(navigator, route);
  const header = useHeader(navigator, route, title, hasScreenBelow);
  const view = useRef<View>(null);
  const isScreen = !rowOf(navigator, route.name).child;
  const hasHeader = header !== null;
  const insets = useSafeAreaInsets();
  const isTab = tables[navigator].kind === 'tabs';
  // Below a header there is no notch left to avoid, and the
  // tab bar stands on the home bar.
  const below = useMemo(
    () => ({ ...insets, ...(hasHeader && { top: 0 }), ...(isTab && { bottom: 0 }) }),
    [hasHeader, isTab, insets],
  );
  return (
    <ScreenContext value={place}>
      <View
        ref={view}
        {...(isScreen && screenLandmark(title))}
        {...covered(isWaiting)}
        style={[styles.page, { backgroundColor: background.main }, isTab && styles.tab]}
      >
        {header}
        <SafeAreaInsetsContext value={below}>
          <ScreenBoundary>{isDue && content}</ScreenBoundary>
        </SafeAreaInsetsContext>
      </View>
      {isWaiting && <AwaitedPayment />}
      {isScreen && <FocusFollower view={view} isCovered={isWaiting} />}
      <Question screenKey={route.key} />
    </ScreenContext>
  );
}

/** Over a screen that has led to a payment whose answer is awaited. */
function AwaitedPayment() {
  useFocus(holdPayment);
  return <LoadingOverlay />;
}

/** Takes the focus along when the screen comes to the front, or has nothing over it any more. */
function FocusFollower({ view, isCovered }: { view: RefObject<View | null>; isCovered: boolean }) {
  useFocus(() => followFocus(view.current as any), [isCovered]);
  return null;
}

/** Stands ready once it has been asked, so that it can fade out. */
function Question({ screenKey }: { screenKey: string }) {
  const question = useBackQuestion((state) => (state.question?.key === screenKey ? state.question : null));
  const ask = question && screenNamed(question.ask);
  if (!ask) return null;
  const setIsVisible = (isVisible: boolean) =>
    useBackQuestion.setState({ question: { ...question, isVisible } });
  return createElement(ask, { ...question.with, isVisible: question.isVisible, setIsVisible });
}

const styles = StyleSheet.create({
  page: { flex: 1, ...NO_OUTLINE },
  tab: { paddingBottom: TAB_BAR_RISE },
});
