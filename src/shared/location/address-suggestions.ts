import { orNothing } from '@/base/async-errors';
import type { Coordinates } from '../device/position';
import { AsyncAction, RetryCondition } from '../requests/async-action';
import { fetchLocations } from './national-map-client';
import type { Suggestions } from './use-suggestions';

/** The callers have their own way of showing a failure. */
const fetchPage = (text: string, page: number) =>
  AsyncAction.create(() => fetchLocations(text, page))
    .options({ retry: RetryCondition.NONE })
    .execute();

/**
 * Addresses that match the text, page by page. The first call asks for two pages, because one doesn't fill a screen. Answers
 * can come out of order: run it in a `newestOnly()` of the screen's own.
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
