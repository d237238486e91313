/** Phones have no keyboard beside the one of a text field. */
export const watchTypedKeys =
  (_report: (key: string) => void): (() => void) =>
  () => {};
