import { type Newest, newestOnly } from './newest-only';

export interface ReplaceableList {
  /** Runs a new search. Older searches, and further pages of the old list, are ignored from now on. */
  replace<T>(search: () => Promise<T>): Promise<Newest<T>>;
  /** Loads a further page. Does nothing while a search is in flight, because its result will replace the list. */
  continue<T>(load: () => Promise<T>): Promise<Newest<T>>;
}

/** For a list that new searches replace and further pages extend. Create one instance for each list. */
export function replaceableList(): ReplaceableList {
  const newestSearch = newestOnly();
  const newestPage = newestOnly();
  let replacement: Promise<unknown> | undefined;
  return {
    replace(search) {
      newestPage.drop();
      const own = newestSearch(search).finally(() => {
        if (replacement === own) replacement = undefined;
      });
      replacement = own;
      return own;
    },
    async continue(load) {
      return replacement ? undefined : newestPage(load);
    },
  };
}
