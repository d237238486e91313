import {
  DefaultTheme,
  getFocusedRouteNameFromRoute,
  NavigationContainer,
  type RouteProp,
} from '@react-navigation/native';
import { type ComponentType, memo, useEffect, useMemo } from 'react';
import { Platform } from 'react-native';
import { clock } from '#/app/services/clock';
import { DataSource } from '#/app/services/dataSource';
import { chooseLanguage } from '#/app/services/language';
import { type Entry, initialState, leave, ROOT, replace, type State } from '#/app/services/navigation/go';
import type { ScreenLibrary } from '#/app/services/navigation/screen';
import {
  activeRoute,
  back,
  backToHome,
  navigate,
  reportStateChange,
  setTopLevelNavigator,
  update,
} from '#/app/services/navigation/service';
import type { TabBarProps } from '#/app/services/navigation/tabBar';
import { type NavigatorName, type RouteRow, rowOf, tables } from '#/app/services/navigation/tables';
import { useNotices } from '#/app/services/notices';
import { screenProps, takeLoginMode } from '#/app/services/screenProps';
import { session } from '#/app/services/session';
import { walletStorage } from '#/app/services/storage';
import { ignoreWarnings } from '#/platform/device/ignoreWarnings';
import { onBackButton } from '#/platform/input/backButton';
import { closeTopmost } from '#/ui/layer/floats';
import { usePalette } from '#/ui/theme';
import { createStack, createTabs } from './navigators';
import { Page } from './Page';
import { screenNamed } from './screens';

// Functions in parameters are fine here: the state is neither stored nor written into addresses.
ignoreWarnings('Non-serializable values were found in the navigation state');

interface LibraryProps {
  navigation: ScreenLibrary;
  route: Entry;
}

/** What a row of the tables shows. */
const contentOf = (row: RouteRow): ComponentType =>
  row.child ? navigatorOf(row.child) : screenNamed(row.screen);

/** The components that the library asks for, one a row. */
function pagesOf(navigator: NavigatorName) {
  return Object.entries(tables[navigator].routes).map(([name, row]) => {
    let content: ComponentType | undefined;
    // Made when it is first shown: a navigator brings all those within it.
    const getContent = () => (content ??= contentOf(row));
    const RoutePage = ({ navigation, route }: LibraryProps) => (
      <Page navigator={navigator} route={route} library={navigation} Content={getContent()} />
    );
    return { name, component: RoutePage as ComponentType<any> };
  });
}

/** A swipe goes one step back, so it is off where the tables say something else about the way back. */
function canSwipe(navigator: NavigatorName, route: RouteProp<any>): boolean {
  const { back: way, child } = rowOf(navigator, route.name);
  if (!child) return !way;
  const shown = getFocusedRouteNameFromRoute(route) ?? tables[child].initial;
  return !rowOf(child, shown).back;
}

function makeStack(navigator: NavigatorName): ComponentType {
  const { initial, kind } = tables[navigator];
  const Stack = createStack();
  const pages = pagesOf(navigator);
  return () => (
    <Stack.Navigator
      initialRouteName={initial}
      screenOptions={({ route }) => ({
        headerShown: false,
        animation: kind === 'switch' ? 'fade' : 'default',
        gestureEnabled: kind === 'stack' && canSwipe(navigator, route),
      })}
    >
      {pages.map((page) => (
        <Stack.Screen key={page.name} {...page} />
      ))}
    </Stack.Navigator>
  );
}

function makeTabs(navigator: NavigatorName): ComponentType {
  const Tabs = createTabs();
  const pages = pagesOf(navigator);
  // The library asks for the bar several times a press.
  const TabBar = memo(
    screenNamed('tabBar') as ComponentType<TabBarProps>,
    (was, is) => JSON.stringify(was) === JSON.stringify(is),
  );
  return () => (
    <Tabs.Navigator
      initialRouteName={tables[navigator].initial}
      backBehavior="none"
      screenOptions={{ headerShown: false }}
      tabBar={({ state }) => <TabBar {...tabBarProps(navigator, state as unknown as State)} />}
    >
      {pages.map((page) => (
        <Tabs.Screen key={page.name} {...page} />
      ))}
    </Tabs.Navigator>
  );
}

function tabBarProps(navigator: NavigatorName, state: State): TabBarProps {
  const tabs = state.routes.map(({ name, state: own }) => {
    const { child } = rowOf(navigator, name);
    const { routes, index = routes.length - 1 } = own ?? initialState(child!);
    return { name, first: tables[child!].initial, top: routes[index].name };
  });
  return { tabs, index: state.index } as TabBarProps;
}

const made: Partial<Record<NavigatorName, ComponentType>> = {};

/** The component of a navigator, made from its table when it is first shown. */
function navigatorOf(name: NavigatorName): ComponentType {
  made[name] ??= tables[name].kind === 'tabs' ? makeTabs(name) : makeStack(name);
  return made[name];
}

if (process.env.EXPO_PUBLIC_KIT === '1') {
  Object.assign(globalThis, {
    __zelvora: {
      navigate,
      back,
      activeRoute,
      tables,
      screenProps,
      session,
      chooseLanguage,
      clock,
      walletStorage,
      takeLoginMode,
      DataSource,
      useNotices,
      closeFront: () => update((state) => leave(state, activeRoute().key)),
      renewFront: () => {
        const { key, name, params } = activeRoute();
        update((state) => replace(state, key, name, params));
      },
    },
  });
}

const Site = navigatorOf(ROOT);
const start = initialState(ROOT);

/** All screens of the app. */
export function AppNavigator() {
  const { background, neutral } = usePalette();
  const theme = useMemo(
    () => ({
      ...DefaultTheme,
      colors: { ...DefaultTheme.colors, background: background.main, text: neutral.darkGray },
    }),
    [background, neutral],
  );
  // What floats above the screens goes first. Who leaves the page of a browser has to log in again, so another
  // tab leads to the home before.
  useEffect(
    () => onBackButton(() => closeTopmost() || back() || (Platform.OS === 'web' && backToHome())),
    [],
  );
  return (
    <NavigationContainer
      ref={setTopLevelNavigator}
      initialState={start as any}
      theme={theme}
      documentTitle={{ enabled: false }}
      onReady={reportStateChange}
      onStateChange={reportStateChange}
    >
      <Site />
    </NavigationContainer>
  );
}
