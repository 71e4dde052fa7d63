/**
 * Stores texts in the browser's local storage, with a prefix for their keys. When the browser refuses (private windows,
 * blocked site data, no space left), the texts are kept in memory until the page is closed.
 */
export function browserStorage(prefix: string) {
  const inMemory = new Map<string, string>();

  const attempt = <T>(action: (storage: Storage) => T): T | undefined => {
    try {
      return action(window.localStorage);
    } catch {
      return undefined;
    }
  };

  return {
    getItem: async (key: string): Promise<string | null> =>
      inMemory.get(key) ?? attempt((storage) => storage.getItem(prefix + key)) ?? null,

    async setItem(key: string, text: string): Promise<void> {
      const stored = attempt((storage) => {
        storage.setItem(prefix + key, text);
        return true;
      });
      if (stored) inMemory.delete(key);
      else inMemory.set(key, text);
    },

    async removeItem(key: string): Promise<void> {
      inMemory.delete(key);
      attempt((storage) => storage.removeItem(prefix + key));
    },

    /** Calls the listener when another browser tab or window has changed the text. */
    onChangeElsewhere(key: string, listener: () => void): void {
      window.addEventListener('storage', (change) => {
        if (change.key === prefix + key) listener();
      });
    },

    async clear(): Promise<void> {
      inMemory.clear();
      attempt((storage) => {
        for (const key of Object.keys(storage)) if (key.startsWith(prefix)) storage.removeItem(key);
      });
    },
  };
}
