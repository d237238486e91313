import { use, useEffect, useLayoutEffect, useMemo } from 'react';
import { focusEvents, ScreenContext, type ScreenNavigation } from '#/app/services/navigation';

/** The screen's handle for one page, which has the focus only while it is chosen and the screen has it too. */
function handleOfPage(screen: ScreenNavigation) {
  const { addListener, turn } = focusEvents();
  let isChosen = false;
  const navigation: ScreenNavigation = Object.assign(Object.create(screen), {
    isFocused: () => isChosen && screen.isFocused(),
    addListener,
  });
  return {
    navigation,
    choose: (isNow: boolean) => {
      isChosen = isNow;
      turn(isChosen && screen.isFocused());
    },
    followScreen: () => {
      const ends = [
        screen.addListener('willFocus', () => turn(isChosen)),
        screen.addListener('willBlur', () => turn(false)),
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
