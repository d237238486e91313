/** "willBlur" also comes when the screen is closed. `didFocus` comes with `willFocus`. */
export type FocusEvent = 'willFocus' | 'didFocus' | 'willBlur';

/** Tells those who listen when a screen, or a page within one, comes to the front and when it is left. */
export function focusEvents() {
  let isInFront = false;
  const listeners: Record<FocusEvent, Set<() => void>> = {
    willFocus: new Set(),
    didFocus: new Set(),
    willBlur: new Set(),
  };
  // Who hears it may stop listening.
  const tell = (event: FocusEvent) => [...listeners[event]].forEach((listener) => listener());
  return {
    isInFront: (): boolean => isInFront,
    addListener(event: FocusEvent, listener: () => void) {
      listeners[event].add(listener);
      return { remove: () => void listeners[event].delete(listener) };
    },
    turn(toFront: boolean): void {
      if (toFront === isInFront) return;
      isInFront = toFront;
      if (!toFront) return tell('willBlur');
      tell('willFocus');
      tell('didFocus');
    },
  };
}
