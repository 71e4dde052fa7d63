interface TextStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, text: string): Promise<void>;
  removeItem(key: string): Promise<void>;
}

/**
 * A storage that never fails: what a full one or a broken key store refuses holds for this run. Whoever notes something
 * needn't think of what happens when it can't be noted.
 */
export function lenient(storage: TextStorage): TextStorage {
  /** Null for what could not be removed. */
  const refused = new Map<string, string | null>();

  async function change(key: string, text: string | null, store: () => Promise<void>): Promise<void> {
    try {
      await store();
      refused.delete(key);
    } catch (error) {
      refused.set(key, text);
      console.warn(`The device doesn't store ${key}`, error);
    }
  }

  return {
    async getItem(key) {
      const held = refused.get(key);
      if (held !== undefined) return held;
      try {
        return await storage.getItem(key);
      } catch (error) {
        console.warn(`The device doesn't tell ${key}`, error);
        return null;
      }
    },
    setItem: (key, text) => change(key, text, () => storage.setItem(key, text)),
    removeItem: (key) => change(key, null, () => storage.removeItem(key)),
  };
}
