/** A press so soon and so near after another one is its second half. */
const SOON = 400;
const NEAR = 20;

const pressed = ({ target }: Event) => (target as Element).closest('[tabindex], [role]') ?? target;

/**
 * Many people press everything twice. By the second press a new screen may have come below the finger, whose
 * way back would lead them out again: such a press is dropped.
 */
export function dropStrayPresses(): () => void {
  let last: { thing: EventTarget | null; event: PointerEvent } | undefined;
  const onClick = (event: PointerEvent) => {
    const isRepeated =
      last !== undefined &&
      // Browsers count the presses of a mouse, and those of keys as none. Safari doesn't tell a finger by its type.
      (event.detail > 1 ||
        (event.detail === 1 &&
          event.pointerType !== 'mouse' &&
          event.timeStamp - last.event.timeStamp < SOON &&
          Math.hypot(event.clientX - last.event.clientX, event.clientY - last.event.clientY) < NEAR));
    const thing = pressed(event);
    if (isRepeated && thing !== last?.thing) {
      event.stopPropagation();
      event.preventDefault();
    } else {
      last = { thing, event };
    }
  };
  document.addEventListener('click', onClick, true);
  return () => document.removeEventListener('click', onClick, true);
}
