/** The answer to the newest load; undefined when a newer one, or `drop`, has overtaken it. */
export type Newest<T> = { readonly value: T } | undefined;

interface NewestOnly {
  <T>(load: () => Promise<T>): Promise<Newest<T>>;
  /** Nothing under way counts any more: another user, a screen that has gone. */
  drop(): void;
}

/**
 * For loads that a newer one can overtake: another filter, another child, another language, another user. One instance
 * stands for one place that holds the result:
 *
 *     const newestSearch = newestOnly();
 *
 *     async function search(text: string) {
 *       const answer = await newestSearch(() => client.search(text));
 *       if (!answer) return; // the loading flag, too, belongs to the newer search now
 *       show(answer.value);
 *     }
 *
 * The failure of an overtaken load is dropped like its answer, so a `catch` sees only failures that still matter.
 */
export function newestOnly(): NewestOnly {
  let newest = 0;
  const run = async <T>(load: () => Promise<T>): Promise<Newest<T>> => {
    newest += 1;
    const own = newest;
    try {
      const value = await load();
      return own === newest ? { value } : undefined;
    } catch (error) {
      if (own === newest) throw error;
      return undefined;
    }
  };
  return Object.assign(run, {
    drop: () => {
      newest += 1;
    },
  });
}
