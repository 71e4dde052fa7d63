import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { answerRequests } from '@/testing/answer-requests';
import { pass } from '@/testing/settled';
import { useServiceSearch } from './use-service-search';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('requests pages until all services are loaded, and an empty page again', async () => {
  const uuids = (from: number, to: number) => Array.from({ length: to - from }, (_, index) => ({ uuid: from + index }));
  // The results have changed meanwhile, so the second page repeats the end of the first.
  const pages = [uuids(0, 20), [], uuids(19, 25)];
  const requests = answerRequests(() => ({ data: { results: pages.shift() ?? [], totalRecords: 25 } }));
  const { result } = renderHook(useServiceSearch);
  act(() => void result.current.search(' tax '));
  await pass(300);
  for (let times = 0; times < 3; times += 1) await act(() => result.current.loadMore());

  const second = { term: ' tax ', from: 20, size: 20 };
  expect(requests.map(({ body }) => body)).toEqual([{ term: 'tax' }, second, second]);
  expect(result.current.searchResults.items.map(({ uuid }) => uuid)).toEqual(uuids(0, 25).map(({ uuid }) => uuid));
});
