import type { KeyboardEvent } from 'react';

/** Which keys press what has the focus: Enter presses everything, the space bar everything but links. */
export function pressByKey(event: KeyboardEvent<HTMLElement>): void {
  const { key, currentTarget, target, repeat } = event;
  const isPressed = key === 'Enter' || (key === ' ' && currentTarget.getAttribute('role') !== 'link');
  if (!isPressed || target !== currentTarget) return;
  // Browsers press their own buttons by themselves, and again and again while the key is held.
  if (currentTarget.tagName === 'BUTTON' && !repeat) return;
  event.preventDefault();
  if (!repeat) currentTarget.click();
}
