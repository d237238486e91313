const FOCUSABLE =
  'a[href], button, input, select, textarea, iframe, [contenteditable=""], [tabindex]:not([tabindex="-1"])';

export const focusedElement = (): Element | null => document.activeElement;

const isShown = (element: HTMLElement) => element.getClientRects().length > 0;

const isReachable = (element: HTMLElement) =>
  element.tabIndex >= 0 && !element.matches(':disabled') && !element.closest('[inert]') && isShown(element);

/** Openers, outermost first: when one has gone with its sheet, the focus returns to the one before. */
const openers: HTMLElement[] = [];

/** Moves the focus into the content and keeps it there. The function returned gives it back. */
export function holdFocus(content: HTMLElement, before: HTMLElement | null): () => void {
  if (before) openers.push(before);
  if (!content.contains(document.activeElement)) content.focus({ preventScroll: true });

  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Tab') return;
    const stops = Array.from(content.querySelectorAll<HTMLElement>(FOCUSABLE)).filter(isReachable);
    const [first, last] = event.shiftKey ? [stops.at(-1), stops[0]] : [stops[0], stops.at(-1)];
    const { activeElement } = document;
    if (activeElement !== last && activeElement !== content && content.contains(activeElement)) return;
    event.preventDefault();
    first?.focus();
  };
  content.addEventListener('keydown', onKeyDown);

  return () => {
    content.removeEventListener('keydown', onKeyDown);
    const next = [...openers].reverse().find((opener) => isShown(opener) && !content.contains(opener));
    if (before) openers.splice(openers.lastIndexOf(before), 1);
    const { activeElement } = document;
    const isLost = !activeElement || activeElement === document.body || content.contains(activeElement);
    if (!isLost) return;
    const screens = document.querySelectorAll<HTMLElement>('main');
    (next ?? Array.from(screens).find(isShown))?.focus({ preventScroll: true });
  };
}

/** What had the focus last in each screen that is open. */
const lastFocused = new WeakMap<HTMLElement, HTMLElement>();

/** Marks what surrounds a screen; the title is read out when the screen comes to the front. */
export const screenLandmark = (title: string): object => ({
  role: 'main',
  tabIndex: -1,
  'aria-label': title || undefined,
});

function takeFocus(screen: HTMLElement): void {
  const { activeElement } = document;
  const place = activeElement?.closest('main, [role="dialog"]');
  const isLost = !activeElement || activeElement === document.body;
  if (!isLost && (!place?.matches('main') || place === screen)) return;
  const before = lastFocused.get(screen);
  // A field would bring up the keyboard of a phone.
  const isWanted = before?.isConnected && !before.matches('input, textarea');
  (isWanted ? before : screen).focus({ preventScroll: true });
}

/**
 * The screen has come to the front: the focus, if it was in the one before, goes on in it, and on the way back
 * where it was. The function returned ends that when the screen is left.
 */
export function followFocus(screen: HTMLElement): () => void {
  // Only now the browser lays the screen out, which it must before anything takes the focus.
  const frame = requestAnimationFrame(() => takeFocus(screen));
  const note = ({ target }: FocusEvent) => {
    if (target !== screen) lastFocused.set(screen, target as HTMLElement);
  };
  screen.addEventListener('focusin', note);
  return () => {
    cancelAnimationFrame(frame);
    screen.removeEventListener('focusin', note);
  };
}
