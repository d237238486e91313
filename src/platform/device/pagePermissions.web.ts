/** Browsers ask when the page does. */
export const prepareLocation = async (): Promise<void> => {};
export const prepareCamera = async (): Promise<void> => {};
