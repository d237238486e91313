export const LIVE = { 'aria-live': 'polite' } as const;

/** Browsers read out what is marked as live. */
export const useAnnouncement = (_text: string): void => {};
