const memory = new Map<string, string>();

/** A browser has no safe place for secrets, so they last as long as the page. */
export const secureStore = {
  get: async (key: string): Promise<string | null> => memory.get(key) ?? null,
  set: async (key: string, value: string): Promise<void> => void memory.set(key, value),
  remove: async (key: string): Promise<void> => void memory.delete(key),
};
