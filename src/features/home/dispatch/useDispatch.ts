import { useEffect, useRef } from 'react';
import { type Cancel, clock } from '#/app/services/clock';
import { activeRoute, isOpen, openerOf, useActiveRoute, useFocus } from '#/app/services/navigation';
import { toastText } from '#/app/services/notices';
import { isPaying, usePaying } from '#/app/services/paying';
import { INTAKE_FIELDS, screenProps, useScreenProps } from '#/app/services/screenProps';
import { nextOpening, type Opening } from './openings';

/** Users see where they are before they are led away from there. */
const PAUSE = 2_000;

/** Nobody is led away from a payment, and none is exchanged for another under their finger. */
const mustWait = ({ confirmation }: Opening) =>
  isPaying() || (confirmation !== undefined && isOpen(confirmation));

/**
 * Opens what links and pushes have left, one thing at a time: what an address sets opens at once, what else it
 * set when the user is back on the home screen.
 */
export function makeDispatcher() {
  let isFree = true;
  let isOpening = false;
  let isOver = false;
  /** The one that was opened last, and the screen that it led to. */
  let last = { link: '', screen: '' };
  let cancelWait: Cancel = () => {};

  const pause = () =>
    new Promise<void>((resolve) => {
      cancelWait = clock.after(PAUSE, resolve);
    });

  /** Until the user has left what they pay, and seen that they have. */
  const untilFree = async (next: Opening): Promise<void> => {
    await new Promise<void>((resolve) => {
      const look = () => mustWait(next) || resolve();
      const ends = [usePaying.subscribe(look), useActiveRoute.subscribe(look)];
      cancelWait = () => ends.forEach((end) => end());
    });
    cancelWait();
    await pause();
    if (mustWait(next)) await untilFree(next);
  };

  const take = async (): Promise<void> => {
    const props = screenProps();
    const next = isFree && !isOpening && !isOver ? nextOpening(props) : undefined;
    if (!next) return;
    isOpening = true;
    isFree = false;
    const value = props[next.field];
    props.setState({ [next.field]: null });
    const link = JSON.stringify([next.field, value]);
    /** It has led to what is being paid, which would stand there again afterwards. */
    const isInHand = () => {
      const { key } = activeRoute();
      return link === last.link && isPaying() && [key, openerOf(key)].includes(last.screen);
    };
    let isRepeated = isInHand();
    // Whatever somebody has put into a link, the next one must still open.
    const open = await Promise.resolve(value)
      .then((left) => next.find(left, props))
      .catch(() => undefined);
    if (open && !next.isAtOnce) await pause();
    isRepeated ||= isInHand();
    if (open && !isRepeated && !isOver && mustWait(next)) {
      toastText('more__link_waits', 'long');
      await untilFree(next);
    }
    // The user has logged out on the way.
    if (isOver) return;
    isOpening = false;
    if (open && !isRepeated) {
      open();
      last = { link, screen: activeRoute().key };
    } else isFree = true;
    await take();
  };

  const end = useScreenProps.subscribe((now, before) => {
    const isNew = INTAKE_FIELDS.some((field) => now[field] !== before[field] && now[field] !== null);
    if (isNew) isFree = true;
    void take();
  });

  return {
    /** The home screen is in front. */
    visit: () => {
      if (!isOpening) isFree = true;
      void take();
    },
    end: () => {
      isOver = true;
      cancelWait();
      end();
    },
  };
}

/** For the home screen, which is there as long as somebody is logged in. */
export function useDispatch(): void {
  const dispatcher = useRef<ReturnType<typeof makeDispatcher>>(undefined);
  useEffect(() => {
    const made = makeDispatcher();
    dispatcher.current = made;
    return made.end;
  }, []);
  useFocus(() => dispatcher.current?.visit());
}
