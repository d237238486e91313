import { type Context, use, useEffect, useId, useLayoutEffect, useRef } from 'react';
import { ScreenContext } from '#/app/services/navigation';
import { type Carried, type FloatingProps, leave, put, remove } from './floats';

const contexts = new Set<Context<any>>([ScreenContext]);

/** What is shown above the screens finds this context of its owner too. Call it once, beside the context. */
export const carryIntoLayer = (context: Context<any>) => void contexts.add(context);

/**
 * Shows its content above all screens, in the phone's frame: every sheet, dialogue, menu and picker stands
 * in one. The owner holds the flag `isVisible`; `onHidden` tells when the content has gone.
 */
export function Floating(props: FloatingProps) {
  const id = useId();
  const latest = useRef(props);
  const carried: Carried[] = [];
  for (const context of contexts) carried.push([context, use(context)]);

  useLayoutEffect(() => {
    latest.current = props;
    if (props.isVisible) put({ id, isLeaving: false, shown: props, carried, latest });
    else leave(id);
  });
  useEffect(() => () => remove(id), [id]);
  return null;
}
