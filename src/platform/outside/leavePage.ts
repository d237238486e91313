/** Phones keep what an app has begun, so nobody has to be asked. */
export const askBeforeLeaving = (): (() => void) => () => {};
