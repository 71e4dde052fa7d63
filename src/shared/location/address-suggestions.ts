import { orNothing } from '@/base/async-errors';
import type { Coordinates } from '../device/position';
import { AsyncAction, RetryCondition } from '../requests/async-action';
import { fetchLocations } from './national-map-client';
import type { Suggestions } from './use-suggestions';

/** Shows no retry alert, because the callers show failures in their own way. */
const fetchPage = (text: string, page: number) =>
  AsyncAction.create(() => fetchLocations(text, page))
    .options({ retry: RetryCondition.NONE })
    .execute();

/**
 * Returns the addresses that match the text, page by page. The first call loads two pages, because one doesn't fill the
 * screen. Answers can arrive out of order, so each screen has to call this in its own `newestOnly()`.
 */
export async function fetchAddressSuggestions(text: string, lastPage = 0): Promise<Suggestions<Coordinates>> {
  const wanted = [fetchPage(text, lastPage + 1)];
  if (lastPage === 0) wanted.push(orNothing(fetchPage(text, 2)));
  const pages = (await Promise.all(wanted)).flatMap((page) => page ?? []);
  return {
    totalRecords: pages[0]?.found ?? 0,
    items: pages.flatMap(({ results }) =>
      results.map(({ address, coordinates }) => ({ text: address, dataToPassBack: coordinates })),
    ),
    lastPage: lastPage + pages.length,
  };
}
