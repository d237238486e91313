const FOCUSABLE =
  'a[href], button, input, select, textarea, iframe, [contenteditable=""], [tabindex]:not([tabindex="-1"])';

export const focusedElement = (): Element | null => document.activeElement;

const isReachable = (element: HTMLElement) =>
  element.tabIndex >= 0 &&
  !element.matches(':disabled') &&
  !element.closest('[inert]') &&
  element.getClientRects().length > 0;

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
    const next = [...openers].reverse().find((opener) => opener.isConnected && !content.contains(opener));
    if (before) openers.splice(openers.lastIndexOf(before), 1);
    const { activeElement } = document;
    const isLost = !activeElement || activeElement === document.body || content.contains(activeElement);
    if (isLost) next?.focus({ preventScroll: true });
  };
}
