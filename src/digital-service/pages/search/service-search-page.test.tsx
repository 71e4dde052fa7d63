import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { navigateBack } from '@/base/root-routes';
import { injectReducer } from '@/base/store';
import {
  answerRequests,
  currentPage,
  pass,
  press,
  pressRetry,
  renderScreen,
  settled,
  signInAs,
  signOut,
  type TestAnswer,
} from '@/testing';
import { DigitalServicesReducer } from '../../digital-services-slice';
import { servicePageScreens } from '../service-page-screens';

injectReducer({ digitalServices: DigitalServicesReducer });
const logEvent = vi.spyOn(AnalyticsLogger, 'logEvent');

const record = (title: string) => ({ uuid: `u-${title}`, contentId: title, title, eserviceGroupName: 'Travel' });
const group = { id: 'category-4', name: 'Travel' };
const shown = { currentStatus: 'SHOW', action: { route: 'appointmentListingPage' } };

/** The answers to requests whose path contains the key. Other requests get their normal answer. */
let answers: { [text: string]: TestAnswer | Promise<TestAnswer> };
let service: object;
let requests: ReturnType<typeof answerRequests>;

const searches = () => requests.filter(({ path }) => path.includes('searchEServices')).map(({ body }) => body);

function answerOf(path: string, body: unknown): TestAnswer {
  if (path.includes('searchEServices')) {
    const { term, from = 0 } = body as { term: string; from?: number };
    const count = term.trim() === 'none' ? 0 : 25;
    const results = Array.from({ length: count }, (_, index) => record(`${term.trim()} ${index}`));
    return { data: { results: results.slice(from, from + 20), totalRecords: count } };
  }
  if (path.includes('queryEServiceRecentSearch')) {
    return { data: { eserviceRecentSearch: [{ uuid: 'u0', contentId: 'old', title: 'Old find' }], totalRecords: 1 } };
  }
  if (path.includes('ByContentID')) return { data: { id: 'u1', eserviceGroupId: group.id, ...service } };
  if (path.includes('queryEServiceGroupDetail')) {
    return { data: { eserviceGroup: { ...group, subGroups: [{ name: 'Abroad', services: [] }] } } };
  }
  return { data: { eserviceGroups: [group] } };
}

beforeEach(async () => {
  vi.useFakeTimers();
  answers = {};
  service = shown;
  requests = answerRequests(({ path, body }) => {
    const key = Object.keys(answers).find((text) => path.includes(text));
    return (key && answers[key]) || answerOf(path, body);
  });
  await signInAs('parent');
  logEvent.mockClear();
});
afterEach(() => vi.useRealTimers());

const open = () => renderScreen(servicePageScreens, 'digitalServiceSearchPage');
const type = (text: string) =>
  fireEvent.change(screen.getByPlaceholderText('Search for a service'), { target: { value: text } });

async function find(text: string) {
  type(text);
  await pass(300);
  await settled();
}
const eventTypes = () => logEvent.mock.calls.map(([, parameters]) => parameters?.event_type);

it('searches from three letters on, when the user pauses', async () => {
  await open();
  for (const text of ['p', 'pa', 'pas', 'pass ']) {
    type(text);
    await pass(200);
  }
  await pass(300);
  expect(searches()).toEqual([{ term: 'pass' }]);
  expect(screen.getByText('Results')).toBeTruthy();
  await find('pa');
  expect(screen.queryByText('Results')).toBeNull();
  expect(searches()).toHaveLength(1);
});

it('shows "No Results Found" only after an answer', async () => {
  await open();
  type('none');
  expect(screen.queryByText('No Results Found')).toBeNull();
  await find('none');
  expect(screen.getByText('No Results Found')).toBeTruthy();
  type('none at all');
  expect(screen.queryByText('No Results Found')).toBeNull();
});

it('retries a failed search, and shows no outdated results if the user gives up', async () => {
  await open();
  answers = { searchEServices: { status: 500 } };
  await find('pass');
  expect(currentPage()).toBe('genericErrorPage');
  answers = {};
  await pressRetry();
  expect([currentPage(), !!screen.queryByText('Results')]).toEqual(['digitalServiceSearchPage', true]);
  answers = { searchEServices: { status: 500 } };
  await find('none');
  act(navigateBack);
  await settled();
  expect(screen.queryByTestId('loading-icon')).toBeNull();
  expect(screen.queryByText('No Results Found')).toBeNull();
  expect(screen.queryByText('Results')).toBeNull();
});

it.each([
  ['a guest', signOut, undefined],
  ['a user whose recent searches fail to load', async () => {}, { status: 500 }],
])('opens without recent searches for %s', async (_, prepare, answer) => {
  await prepare();
  if (answer) answers = { queryEServiceRecentSearch: answer };
  await open();
  expect([currentPage(), screen.queryByText('Recent Searches')]).toEqual(['digitalServiceSearchPage', null]);
});

it('clears the recent searches', async () => {
  await open();
  answers = { clearEServiceRecentSearch: { status: 500 } };
  fireEvent.click(screen.getByText('clear'));
  await settled();
  expect(currentPage()).toBe('genericErrorPage');
  answers = {};
  await pressRetry();
  expect(screen.queryByText('Old find')).toBeNull();
});

it.each<[string, object, string]>([
  ['an available service', shown, 'appointmentListingPage'],
  ['the group of a service under maintenance', { ...shown, currentStatus: 'MAINTENANCE' }, 'digitalServiceListingPage'],
  [
    'nothing for a hidden service without a group',
    { currentStatus: 'HIDE', eserviceGroupId: 'gone' },
    'digitalServiceSearchPage',
  ],
])('opens %s, and saves the service as recently used', async (_, chosen, page) => {
  service = chosen;
  await open();
  await find('pas');
  await find('pass');
  // The page must not wait until the service is saved as a recent one.
  answers = { saveEService: new Promise(() => {}) };
  await press(/pass 2$/);
  await settled();
  expect(currentPage()).toBe(page);
  const saved = requests.filter(({ path }) => path.includes('saveEService'));
  expect(saved.map(({ path, body }) => [path.split('/').at(-1), body])).toEqual([
    ['saveEServiceRecentAccess', { uuid: 'u-pass 2' }],
    ['saveEServiceRecentSearch', { uuid: 'u-pass 2' }],
  ]);
  expect(eventTypes()).toEqual(['press_search_result_success', 'search_results']);
});

it('ignores a second tap, and opens no service after the user has left', async () => {
  await open();
  let answer = (_: TestAnswer) => {};
  answers = { ByContentID: new Promise((resolve) => (answer = resolve)) };
  await press('Old find');
  await press('Old find');
  expect(requests.filter(({ path }) => path.includes('ByContentID'))).toHaveLength(1);
  expect(eventTypes()).toEqual(['recent_search']);
  act(navigateBack);
  await settled();
  const page = currentPage();
  answer({ data: shown });
  await settled();
  expect(currentPage()).toBe(page);
});
