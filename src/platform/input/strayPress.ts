/** On phones a new screen slides in, and takes no press on its way. */
export const dropStrayPresses = (): void => {};
