import { expect, it } from 'vitest';
import { newestOnly } from './newest-only';
import { type Page, type PagedState, pagedLoad } from './paged-load';

function held<T>() {
  const handles: { resolve(value: T): void; reject(error: unknown): void }[] = [];
  const load = () => new Promise<T>((resolve, reject) => handles.push({ resolve, reject }));
  return { handles, load };
}

it('drops the answers and failures of overtaken loads only', async () => {
  const { handles, load } = held<string>();
  const newest = newestOnly();
  const loads = [newest(load), newest(load), newest(load)];
  handles[2]?.resolve('new');
  handles[0]?.resolve('old');
  handles[1]?.reject(new Error('old'));
  expect(await Promise.all(loads)).toEqual([undefined, undefined, { value: 'new' }]);

  const failing = newest(load);
  handles[3]?.reject(new Error('current'));
  await expect(failing).rejects.toThrow('current');
  const dropped = newest(load);
  newest.drop();
  handles[4]?.resolve('of another user');
  expect(await dropped).toBeUndefined();
});

function list() {
  const { handles, load } = held<Page<string>>();
  const asked: [string, number][] = [];
  let state: PagedState<string> | undefined;
  const pages = pagedLoad({
    fetchPage: (query: string, page) => {
      asked.push([query, page]);
      return load();
    },
    onChange: (next: PagedState<string>) => {
      state = next;
    },
    keyOf: (item) => item,
  });
  const answer = (items: string[], isLast = false) => handles.at(-1)?.resolve({ items, isLast });
  return { pages, asked, handles, answer, state: () => state };
}

it('counts a page when it has arrived, and shows repeated items once', async () => {
  const { pages, asked, handles, answer, state } = list();
  const first = pages.refresh('all');
  expect(state()).toEqual({ items: [], loading: 'first', hasMore: false });
  await pages.more();
  answer(['a', 'b']);
  await first;

  const failing = pages.more();
  expect(state()?.loading).toBe('more');
  handles.at(-1)?.reject(new Error('lost'));
  await expect(failing).rejects.toThrow('lost');
  expect(state()).toEqual({ items: ['a', 'b'], loading: null, hasMore: true });

  const second = pages.more();
  answer(['b', 'c'], true);
  await second;
  expect(state()).toEqual({ items: ['a', 'b', 'c'], loading: null, hasMore: false });
  await pages.more();
  expect(asked).toEqual([
    ['all', 0],
    ['all', 1],
    ['all', 1],
  ]);
});

it('starts over on refresh, whatever is still under way', async () => {
  const { pages, asked, handles, answer, state } = list();
  const first = pages.refresh('old');
  answer(['old 1']);
  await first;
  const overtaken = pages.more();
  const refreshed = pages.refresh('new');
  handles[1]?.resolve({ items: ['old 2'], isLast: false });
  await overtaken;
  expect(state()).toMatchObject({ items: ['old 1'], loading: 'first' });
  handles[2]?.reject(new Error('lost'));
  await expect(refreshed).rejects.toThrow('lost');

  // What is shown is still the old list, and grows by its own pages.
  const again = pages.more();
  answer(['old 2']);
  await again;
  expect(state()).toEqual({ items: ['old 1', 'old 2'], loading: null, hasMore: true });
  expect(asked.at(-1)).toEqual(['old', 1]);

  const late = pages.more();
  pages.reset();
  answer(['of another user']);
  await late;
  expect(state()).toEqual({ items: [], loading: null, hasMore: false });
});

it('gives a list whose end is in view no reason to ask again', async () => {
  const { pages, asked, handles, answer, state } = list();
  const failing = pages.refresh('all');
  handles[0]?.reject(new Error('lost'));
  await expect(failing).rejects.toThrow('lost');
  await pages.more();
  expect(asked).toHaveLength(1);

  const first = pages.refresh('all');
  answer(['a', 'b']);
  await first;
  const shown = state()?.items;
  const lost = pages.more();
  handles.at(-1)?.reject(new Error('lost'));
  await expect(lost).rejects.toThrow('lost');
  const repeated = pages.more();
  answer(['a', 'b']);
  await repeated;
  expect(state()?.items).toBe(shown);
  const empty = pages.more();
  answer([]);
  await empty;
  expect(state()).toMatchObject({ items: shown, hasMore: false });
});
