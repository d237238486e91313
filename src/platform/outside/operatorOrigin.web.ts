/** Where the operator answers: a build setting, else the address that the page comes from. */
export const operatorOrigin =
  process.env.EXPO_PUBLIC_OPERATOR ?? (typeof location === 'undefined' ? '' : location.origin);
