/** Phones hold all screens of their version. */
export const renewPage = async (): Promise<void> => {};
