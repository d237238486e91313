import { use, useEffect, useLayoutEffect, useMemo } from 'react';
import { ScreenContext, type ScreenNavigation } from '#/app/services/navigation';

/** The screen's handle for one page, which has the focus only while it is chosen and the screen has it too. */
function handleOfPage(screen: ScreenNavigation) {
  const listeners = {
    willFocus: new Set<() => void>(),
    didFocus: new Set<() => void>(),
    willBlur: new Set<() => void>(),
  };
  const tell = (event: keyof typeof listeners) =>
    Array.from(listeners[event]).forEach((listener) => listener());
  let isChosen = false;
  let isInFront = false;
  const update = (isNow: boolean) => {
    if (isNow === isInFront) return;
    isInFront = isNow;
    if (!isNow) return tell('willBlur');
    tell('willFocus');
    tell('didFocus');
  };
  const navigation: ScreenNavigation = Object.assign(Object.create(screen), {
    isFocused: () => isChosen && screen.isFocused(),
    addListener: (event: keyof typeof listeners, listener: () => void) => {
      listeners[event].add(listener);
      return { remove: () => void listeners[event].delete(listener) };
    },
  });
  return {
    navigation,
    choose: (isNow: boolean) => {
      isChosen = isNow;
      update(isChosen && screen.isFocused());
    },
    followScreen: () => {
      const ends = [
        screen.addListener('willFocus', () => update(isChosen)),
        screen.addListener('willBlur', () => update(false)),
      ];
      return () => ends.forEach((end) => end.remove());
    },
  };
}

/** The value of `ScreenContext` for a page of a tab set. */
export function usePagePlace(isChosen: boolean) {
  const screen = use(ScreenContext);
  const navigation = screen?.navigation;
  const page = useMemo(() => navigation && handleOfPage(navigation), [navigation]);
  // Before the effects of the page itself, which ask whether it has the focus.
  useLayoutEffect(() => page?.choose(isChosen), [page, isChosen]);
  useEffect(() => page?.followScreen(), [page]);
  return useMemo(() => (page && screen ? { ...screen, navigation: page.navigation } : null), [screen, page]);
}
