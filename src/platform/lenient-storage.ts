interface TextStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, text: string): Promise<void>;
  removeItem(key: string): Promise<void>;
}

/**
 * Wraps a storage so that it never fails. A text that the device can't store (no space left, a broken key store) is
 * kept in memory until the app is closed. Callers need no error handling.
 */
export function lenient(storage: TextStorage): TextStorage {
  /** The texts that the device couldn't store. Null if it couldn't remove the stored one. */
  const refused = new Map<string, string | null>();

  async function change(key: string, text: string | null, store: () => Promise<void>): Promise<void> {
    try {
      await store();
      refused.delete(key);
    } catch (error) {
      refused.set(key, text);
      console.warn(`The device couldn't store ${key}`, error);
    }
  }

  return {
    async getItem(key) {
      const held = refused.get(key);
      if (held !== undefined) return held;
      try {
        return await storage.getItem(key);
      } catch (error) {
        console.warn(`The device couldn't read ${key}`, error);
        return null;
      }
    },
    setItem: (key, text) => change(key, text, () => storage.setItem(key, text)),
    removeItem: (key) => change(key, null, () => storage.removeItem(key)),
  };
}
