/** The app's table of screens fills this in. */
export const preloader = { load: (_screen: string): void => {} };

/** Fetches screens that are likely to come next while the user still reads or types. */
export const preload = (...screens: string[]): void => screens.forEach((screen) => preloader.load(screen));
