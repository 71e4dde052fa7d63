import { screen } from '@testing-library/react';
import { act, useState } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { rootNavigation } from '@/base/navigation-ref';
import { answerRequests, currentPage, pass, pressRetry, renderScreen, settled, type TestAnswer } from '@/testing';
import { AddressTabContent } from './address-tab-content';
import { useSuggestions } from './use-suggestions';

let type: (text: string) => Promise<void>;
let isTyping = false;

function Search({ loadsAgainOnRetry = false }) {
  const [text, setText] = useState('');
  const [isUserTyping, setUserTyping] = useState(false);
  isTyping = isUserTyping;
  type = async (next) => {
    act(() => {
      setText(next);
      setUserTyping(true);
    });
    await pass(300);
  };
  return (
    <AddressTabContent
      searchInput={text}
      updateSearchInput={setText}
      isUserTyping={isUserTyping}
      setUserTyping={setUserTyping}
      loadsAgainOnRetry={loadsAgainOnRetry}
      onSelect={() => {}}
    />
  );
}

const addresses = (text: string, found = 1): TestAnswer => ({
  body: { found, results: [{ ADDRESS: `1 ${text} Road`, LATITUDE: 1, LONGITUDE: 2 }] },
});
/** The heading of the suggestions, and how many are listed. */
const shown = () => [screen.queryByText(/results for/)?.textContent, screen.queryAllByText(/ Road$/).length];
const queryOf = (address: string) => {
  const query = new URL(address, 'http://host').searchParams;
  return `${query.get('searchVal')} ${query.get('pageNum')}`;
};

beforeEach(() => void vi.useFakeTimers());
afterEach(() => vi.useRealTimers());
const open = (loadsAgainOnRetry = false) =>
  renderScreen({ psSearchPage: { component: () => <Search loadsAgainOnRetry={loadsAgainOnRetry} /> } }, 'psSearchPage');

it('searches after a pause in typing, and never shows suggestions for an earlier text', async () => {
  const held: (() => void)[] = [];
  const requests = answerRequests(
    ({ address }) => new Promise((resolve) => held.push(() => resolve(addresses(queryOf(address))))),
  );
  await open();
  await type('ol');
  expect([requests.length, isTyping]).toEqual([0, false]);
  await type('old');
  await type('orchid');
  expect(requests.map(({ address }) => queryOf(address))).toEqual(['old 1', 'old 2', 'orchid 1', 'orchid 2']);
  for (const answer of held.slice(2)) answer();
  await settled();
  for (const answer of held.slice(0, 2)) answer();
  await settled();
  expect(shown()).toEqual(['1 results for "orchid"', 2]);
  expect(screen.queryByText(/old/)).toBeNull();
});

it.each([
  ['no results for a text that the service refuses', 404, 'psSearchPage', ['No results for "harbour"', 0]],
  ['an error page after any other failure', 503, 'genericErrorPage', [undefined, 0]],
])('shows %s', async (_, status, page, expected) => {
  const requests = answerRequests(() => ({ status }));
  await open();
  await type('harbour');
  expect([currentPage(), shown()]).toEqual([page, expected]);
  if (page !== 'genericErrorPage') return;
  await pressRetry();
  expect([currentPage(), requests.length]).toEqual(['psSearchPage', 2]);
});

it('shows the first page of addresses if only the second one fails', async () => {
  answerRequests(({ address }) => (queryOf(address).endsWith('2') ? { status: 500 } : addresses('Harbour')));
  await open();
  await type('harbour');
  expect([currentPage(), shown()]).toEqual(['psSearchPage', ['1 results for "harbour"', 1]]);
});

it('loads again from the error page if `loadsAgainOnRetry` is set', async () => {
  const answers = [{ status: 500 }, { status: 500 }];
  answerRequests(() => answers.shift() ?? addresses('Harbour'));
  await open(true);
  await type('harbour');
  await pressRetry();
  expect([currentPage(), shown()]).toEqual(['psSearchPage', ['1 results for "harbour"', 2]]);
});

it('opens no error page if the user has gone to another page', async () => {
  let fail = () => {};
  answerRequests(
    () =>
      new Promise((resolve) => {
        fail = () => resolve({ status: 500 });
      }),
  );
  await open();
  await type('harbour');
  rootNavigation().navigate('CommonStack', { screen: 'psResultPage' });
  await settled();
  fail();
  await settled();
  expect(currentPage()).toBe('psResultPage');
});

const pages = [['a', 'b'], ['c'], []];
let totalRecords: number | undefined;
const fetchSuggestions = vi.fn(async (_text: string, lastPage: number) => ({
  totalRecords,
  items: (pages[lastPage] ?? []).map((text) => ({ text, dataToPassBack: text })),
  lastPage: lastPage + 1,
}));
let suggestions: ReturnType<typeof useSuggestions<string>>;
function List() {
  const isNothingFound = () => true;
  suggestions = useSuggestions({ searchInput: 'abc', setUserTyping: () => {}, fetchSuggestions, isNothingFound });
  return null;
}

it.each([
  [9, 9],
  [undefined, 3],
])('extends a list with a total of %s until it is complete or a page is empty', async (total, count) => {
  totalRecords = total;
  fetchSuggestions.mockClear();
  await renderScreen({ psSearchPage: { component: List } }, 'psSearchPage');
  for (let end = 0; end < 4; end += 1) {
    void suggestions.loadMore();
    await settled();
  }
  expect(suggestions.suggestionResults.map(({ text }) => text)).toEqual(['a', 'b', 'c']);
  expect(suggestions.totalRecords).toBe(count);
  expect(fetchSuggestions.mock.calls.map(([, lastPage]) => lastPage)).toEqual([0, 1, 2]);
});

it('ends the list if the service refuses a further page', async () => {
  fetchSuggestions.mockClear();
  await renderScreen({ psSearchPage: { component: List } }, 'psSearchPage');
  fetchSuggestions.mockRejectedValueOnce(new Error('refused'));
  for (let end = 0; end < 2; end += 1) {
    void suggestions.loadMore();
    await settled();
  }
  expect(suggestions.suggestionResults.map(({ text }) => text)).toEqual(['a', 'b']);
  expect(fetchSuggestions).toHaveBeenCalledTimes(2);
});
