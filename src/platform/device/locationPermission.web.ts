/** Browsers ask when the page does. */
export const prepareLocation = async (): Promise<void> => {};
