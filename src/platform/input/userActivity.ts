/** On phones the root view sees every touch and our fields tell of typing; nothing else is to be watched. */
export const watchUserActivity =
  (_report: () => void): (() => void) =>
  () => {};
