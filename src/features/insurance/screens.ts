/**
 * Exports an empty table: no screen is listed in it.
 */
export const screens = {};
