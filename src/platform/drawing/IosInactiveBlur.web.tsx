/** Browsers take no picture of a page that is left. */
export const IosInactiveBlur = () => null;
