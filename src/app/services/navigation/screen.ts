import { createContext, useContext, useEffect, useMemo, useRef } from 'react';
import { type FocusEvent, focusEvents } from './focusEvents';
import { leave, popToTop, replace, reset, setParams } from './go';
import type { CommonParams, ParamsArgument, WithParams } from './params';
import { navigate, update } from './service';
import type { Params, RouteName } from './tables';

/** What a screen knows of its place, and its ways out. */
export interface ScreenNavigation<Own = unknown> {
  /** `params` are those of this moment; the screen's properties are those of its last drawing. */
  readonly state: { routeName: RouteName; key: string; params: Own & CommonParams };
  navigate: typeof navigate;
  /** Merged into the parameters that the screen has. */
  setParams: (params: Partial<Own & CommonParams>) => void;
  /** Closes this screen and no other, also where it isn't in front. */
  goBack: () => void;
  replace: <Name extends RouteName>(name: Name, ...params: ParamsArgument<Name>) => void;
  /** The screen's stack holds these screens then; `index` says which one is in front, by default the last. */
  reset: <const Names extends readonly RouteName[]>(
    screens: { [At in keyof Names]: { name: Names[At] } & WithParams<Names[At]> },
    index?: number,
  ) => void;
  popToTop: () => void;
  isFocused: () => boolean;
  /** Tells of changes from now on, not of the focus that the screen has already. */
  addListener: (event: FocusEvent, listener: () => void) => { remove: () => void };
}

interface Route {
  key: string;
  name: string;
  params?: object;
}

/** The part of the library's own handle that is needed here. */
export interface ScreenLibrary {
  isFocused: () => boolean;
  addListener: (event: 'focus' | 'blur', listener: () => void) => () => void;
}

/** What surrounds a screen; a new object with every change of its parameters. */
export interface ScreenPlace {
  navigation: ScreenNavigation;
  /** Whether one step back leads to another screen. */
  hasScreenBelow: boolean;
}

export const ScreenContext = createContext<ScreenPlace | null>(null);

/**
 * The way a screen moves on. The object stays the same as long as the screen is open. Who changes the screen's
 * parameters names their type.
 */
export function useNavigation<Own = unknown>(): ScreenNavigation<Own> {
  const place = useContext(ScreenContext);
  if (!place) throw new Error('useNavigation works inside of screens only; elsewhere import navigate');
  return place.navigation as ScreenNavigation<Own>;
}

/**
 * Runs the effect whenever the screen comes to the front, its clean-up when it is left or closed. Both also run
 * when one of the values in `again` changes while the screen is in front.
 */
export function useFocus(effect: () => void | (() => void), again: readonly unknown[] = []): void {
  const navigation = useNavigation();
  const latest = useRef(effect);
  useEffect(() => {
    latest.current = effect;
  });
  useEffect(() => {
    let end: void | (() => void);
    const enter = () => {
      end = latest.current();
    };
    const exit = () => {
      end?.();
      end = undefined;
    };
    if (navigation.isFocused()) enter();
    const listeners = [navigation.addListener('willFocus', enter), navigation.addListener('willBlur', exit)];
    return () => {
      for (const listener of listeners) listener.remove();
      exit();
    };
    // oxlint-disable-next-line react/exhaustive-deps
  }, [navigation, ...again]);
}

/** The value of `ScreenContext` for the screen at `route`. */
export function useScreenPlace(library: ScreenLibrary, route: Route, hasScreenBelow: boolean): ScreenPlace {
  const latest = useRef(route);
  // The screen reads its parameters while it is drawn.
  // oxlint-disable-next-line react/refs
  latest.current = route;
  const { key } = route;

  const { navigation, turn } = useMemo(() => {
    const { isInFront, addListener, turn } = focusEvents();
    const handle: ScreenNavigation = {
      get state() {
        const { name, params } = latest.current;
        return { routeName: name as RouteName, key, params: (params ?? {}) as Params };
      },
      navigate,
      setParams: (params) => {
        latest.current = { ...latest.current, params: { ...latest.current.params, ...params } };
        update((state) => setParams(state, key, params));
      },
      goBack: () => void update((state) => leave(state, key)),
      replace: (name: RouteName, params?: unknown) =>
        void update((state) => replace(state, key, name, params as Params)),
      reset: (screens, index) =>
        void update((state) => reset(state, key, [...screens] as { name: string }[], index)),
      popToTop: () => void update((state) => popToTop(state, key)),
      isFocused: () => isInFront() && library.isFocused(),
      addListener,
    };
    return { navigation: handle, turn };
  }, [library, key]);

  useEffect(() => {
    let isOpen = true;
    const enter = () => isOpen && library.isFocused() && turn(true);
    const exit = () => turn(false);
    const ends = [library.addListener('focus', enter), library.addListener('blur', exit)];
    // The very first screen gets no event. Waiting lets the screen before be left first.
    void Promise.resolve().then(enter);
    return () => {
      isOpen = false;
      for (const end of ends) end();
      // Nor does a screen that is closed.
      exit();
    };
  }, [library, turn]);

  // With `route` in it, other parameters make another place, and the screen is drawn with them.
  return useMemo(() => ({ navigation, hasScreenBelow, route }), [navigation, hasScreenBelow, route]);
}
