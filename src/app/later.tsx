import { type ComponentType, useEffect, useReducer } from 'react';

/** A part of the shell that isn't needed at the start: it is loaded when it is first drawn. */
export function later<Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) {
  let Loaded: ComponentType<Props> | undefined;
  /** `onLost` hears that it didn't come for this drawing. */
  return function Later({ onLost, ...props }: Props & { onLost?: () => void }) {
    const [, redraw] = useReducer((count: number) => count + 1, 0);
    useEffect(() => {
      if (Loaded) return;
      // Offline it stays away, and the next drawing asks again.
      load().then(
        (module) => {
          Loaded = module.default;
          redraw();
        },
        () => onLost?.(),
      );
    });
    return Loaded ? <Loaded {...(props as unknown as Props)} /> : null;
  };
}
