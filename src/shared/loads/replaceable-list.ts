import { type Newest, newestOnly } from './newest-only';

export interface ReplaceableList {
  /** A new search: only the newest one counts, and no page of the list before it any more. */
  replace<T>(search: () => Promise<T>): Promise<Newest<T>>;
  /** A further page of the list in view. While a search is about to replace that list it isn't loaded at all. */
  continue<T>(load: () => Promise<T>): Promise<Newest<T>>;
}

/** For a list that searches replace and further pages continue. One instance stands for one list. */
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
