/*
 * Gives a screen a navigation object that only keeps its listeners, and the test a `focus`
 * function that calls them.
 */
import type { ScreenNavigation } from '#/app/services/navigation';

/** What surrounds a screen whose focus the test decides. */
export function makePlace(isFocused = true) {
  let listeners: { event: string; listener: () => void }[] = [];
  const navigation = {
    isFocused: () => isFocused,
    addListener: (event: string, listener: () => void) => {
      const entry = { event, listener };
      listeners.push(entry);
      return { remove: () => void (listeners = listeners.filter((other) => other !== entry)) };
    },
  } as unknown as ScreenNavigation;
  const focus = (isNow: boolean) => {
    isFocused = isNow;
    // The flag has changed already, so a listener that asks `isFocused()` gets the new answer. One
    // removed during the round is still called.
    const told = listeners.filter(({ event }) => event === (isNow ? 'willFocus' : 'willBlur'));
    for (const { listener } of told) listener();
  };
  return { place: { navigation, hasScreenBelow: false }, focus };
}
