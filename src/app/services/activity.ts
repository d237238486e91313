const listeners = new Set<() => void>();

/** Signs of a user who is there: touches, typing, a form on its way. They put off the logout for idling. */
export const activity = {
  report: (): void => listeners.forEach((listener) => listener()),
  watch(listener: () => void): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
