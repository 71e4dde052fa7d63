/** The result of a load. Undefined if a newer load or `drop` has overtaken it. */
export type Newest<T> = { readonly value: T } | undefined;

interface NewestOnly {
  <T>(load: () => Promise<T>): Promise<Newest<T>>;
  /** Ignores the load in flight, for instance after a change of user or when the screen unmounts. */
  drop(): void;
}

/**
 * Prevents race conditions between loads: after the user has chosen another filter, child or language, a late answer
 * for the old choice must not replace the new one. Create one instance for each place that shows a result:
 *
 *     const newestSearch = newestOnly();
 *
 *     async function search(text: string) {
 *       const answer = await newestSearch(() => client.search(text));
 *       if (!answer) return; // don't reset the loading flag: the newer search is still running
 *       show(answer.value);
 *     }
 *
 * If an overtaken load fails, its error is dropped, too. So a `catch` gets only errors that still matter.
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
