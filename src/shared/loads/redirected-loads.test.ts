import { act } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { QELApiError } from '@/base/async-errors';
import { navigateBack, navigateToRoute } from '@/base/root-routes';
import { currentPage, pressRetry, renderScreen, settled } from '@/testing';
import { redirectedLoads } from './redirected-loads';

const failure = QELApiError.createHttpError(500);

/** Loads as a slice with several lists has them. `seen` records everything that they store and report. */
function visits(whenFailed = () => {}) {
  const loads = redirectedLoads();
  const asked: { what: string; answer(value: string): void; fail(): void }[] = [];
  const seen: string[] = [];
  const ask = (what: string) =>
    new Promise<string>((resolve, reject) => asked.push({ what, answer: resolve, fail: () => reject(failure) }));
  const callbacks = (what: string) => ({
    showLoadingModal: false,
    onSuccess: () => seen.push(`${what} done`),
    onFailure: () => {
      seen.push(`${what} failed`);
      whenFailed();
    },
  });
  return {
    seen,
    asked: () => asked.map(({ what }) => what),
    /** Without a value, the request fails. */
    async answer(what: string, value?: string) {
      const request = asked.findLast((it) => it.what === what);
      if (value) request?.answer(value);
      else request?.fail();
      await settled();
    },
    first: (child: string) =>
      loads.first({ ...callbacks(child), load: () => ask(child), store: (answer) => seen.push(answer) }),
    next: (list: string) =>
      loads.next({
        ...callbacks(list),
        list,
        load: (page) => ask(`${list} ${page}`),
        store: (answer, page) => seen.push(`${answer} as page ${page}`),
      }),
  };
}

beforeEach(() => renderScreen({}, 'appointmentListingPage'));

it('ignores an overtaken load: it stores nothing, and opens no error page', async () => {
  const { first, answer, seen } = visits();
  for (const child of ['Ann', 'Bob', 'Cem']) void first(child);
  await answer('Ann', 'visits of Ann');
  await answer('Bob');
  expect([seen, currentPage()]).toEqual([[], 'appointmentListingPage']);
  await answer('Cem', 'visits of Cem');
  expect(seen).toEqual(['visits of Cem', 'Cem done']);
});

it('counts the arrived pages of each list', async () => {
  const { first, next, answer, asked, seen } = visits();
  void first('Ann');
  void next('past');
  await answer('Ann', 'Ann');
  for (const list of ['past', 'past', 'coming']) void next(list);
  await answer('past 1');
  expect(currentPage()).toBe('genericErrorPage');
  await pressRetry();
  await answer('past 1', 'more');
  void next('past');
  expect(asked()).toEqual(['Ann', 'past 1', 'coming 1', 'past 1', 'past 2']);
  expect(seen).toEqual(['Ann', 'Ann done', 'past failed', 'more as page 1', 'past done']);
});

it('ignores late pages of lists that a first load has replaced', async () => {
  const { first, next, answer, asked, seen } = visits();
  void next('past');
  void first('Bob');
  await answer('Bob', 'Bob');
  await answer('past 1', 'visits of Ann');
  void next('past');
  expect(asked()).toEqual(['past 1', 'Bob', 'past 1']);
  expect(seen).toEqual(['Bob', 'Bob done']);
});

it('keeps the lists and their pages when a first load fails', async () => {
  const { first, next, answer, asked } = visits();
  void next('past');
  await answer('past 1', 'more');
  void first('Bob');
  await answer('Bob');
  void next('past');
  expect(asked()).toEqual(['past 1', 'Bob', 'past 2']);
});

it('loads again when the user comes back, if the load has failed behind another page', async () => {
  const { first, answer, asked, seen } = visits();
  void first('Ann');
  await settled();
  act(() => navigateToRoute('benefitsList'));
  await answer('Ann');
  expect([seen, currentPage()]).toEqual([[], 'benefitsList']);
  act(navigateBack);
  await settled();
  await answer('Ann');
  expect([seen, currentPage()]).toEqual([['Ann failed'], 'genericErrorPage']);
  await pressRetry();
  await answer('Ann', 'visits of Ann');
  expect(asked()).toEqual(['Ann', 'Ann', 'Ann']);
  expect(seen).toEqual(['Ann failed', 'visits of Ann', 'Ann done']);
});

it('loads again when the user comes back, if a link has opened a page in place of the error page', async () => {
  const { first, answer, asked, seen } = visits();
  void first('Ann');
  await answer('Ann');
  expect(currentPage()).toBe('genericErrorPage');
  act(() => navigateToRoute('benefitsList'));
  await settled();
  expect([asked(), currentPage()]).toEqual([['Ann'], 'benefitsList']);
  act(navigateBack);
  await settled();
  await answer('Ann', 'visits of Ann');
  expect([seen, currentPage()]).toEqual([['Ann failed', 'visits of Ann', 'Ann done'], 'appointmentListingPage']);
});

it('loads again when the user comes back, if they left just before the error page could open', async () => {
  const { first, answer, asked } = visits(() => act(() => navigateToRoute('benefitsList')));
  void first('Ann');
  await answer('Ann');
  expect([asked(), currentPage()]).toEqual([['Ann'], 'benefitsList']);
  act(navigateBack);
  await settled();
  expect(asked()).toEqual(['Ann', 'Ann']);
});

it('leaves it at the failure when the user has closed the error page', async () => {
  const { first, answer, asked } = visits();
  void first('Ann');
  await answer('Ann');
  act(navigateBack);
  await settled();
  act(() => navigateToRoute('benefitsList'));
  act(navigateBack);
  await settled();
  expect([asked(), currentPage()]).toEqual([['Ann'], 'appointmentListingPage']);
});
