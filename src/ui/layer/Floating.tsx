import {
  type Context,
  use,
  useCallback,
  useEffect,
  useId,
  useLayoutEffect,
  useRef,
  useSyncExternalStore,
} from 'react';
import { ScreenContext } from '#/app/services/navigation';
import { type Carried, type FloatingProps, leave, put, remove } from './floats';

const contexts = new Set<Context<any>>([ScreenContext]);

/** What is shown above the screens finds this context of its owner too. Call it once, beside the context. */
export const carryIntoLayer = (context: Context<any>) => void contexts.add(context);

/** Whether the screen around is in front; watched only while there is something to show. */
function useIsInFront(isWatching: boolean): boolean {
  const navigation = use(ScreenContext)?.navigation;
  const watch = useCallback(
    (tell: () => void) => {
      if (!isWatching || !navigation) return () => {};
      const listeners = [navigation.addListener('willFocus', tell), navigation.addListener('willBlur', tell)];
      return () => listeners.forEach((listener) => listener.remove());
    },
    [isWatching, navigation],
  );
  return useSyncExternalStore(watch, () => navigation?.isFocused() ?? true);
}

/**
 * Shows its content above all screens, in the phone's frame: every sheet, dialogue, menu and picker stands
 * in one. The owner holds the flag `isVisible`; `onHidden` tells when the content has gone. What belongs to
 * a screen goes when the user is led elsewhere, and comes back with the screen.
 */
export function Floating(props: FloatingProps) {
  const id = useId();
  const latest = useRef(props);
  const isInFront = useIsInFront(props.isVisible);
  const carried: Carried[] = [];
  for (const context of contexts) carried.push([context, use(context)]);

  useLayoutEffect(() => {
    latest.current = props;
    if (!props.isVisible) leave(id);
    else if (isInFront) put({ id, isLeaving: false, shown: props, carried, latest });
    else remove(id);
  });
  useEffect(() => () => remove(id), [id]);
  return null;
}
