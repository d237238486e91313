import { useEffect, useRef } from 'react';

/** For sheets that offer several things: what was chosen happens once the sheet has gone, which `onHidden` tells. */
export function useChosen(isVisible: boolean) {
  const chosen = useRef<() => void>(undefined);
  useEffect(() => {
    if (isVisible) chosen.current = undefined;
  }, [isVisible]);
  return {
    choose: (action: (() => void) | undefined): void => void (chosen.current = action),
    onHidden: (): void => chosen.current?.(),
  };
}
