import type { Coordinate } from '@contracts/preschool/coordinate';
import { fireEvent, screen, within } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { rootNavigation } from '@/base/navigation-ref';
import { navigateToRoute } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import { preschoolScreens } from '@/preschool/preschool-screens';
import {
  answerRequests,
  currentPage,
  openRoutes,
  press,
  pressRetry,
  renderScreen,
  settled,
  signInAs,
  type TestAnswer,
} from '@/testing';
import { PreschoolReducer } from '../preschool-slice';
import { loadNextPage } from '../search-loading';
import { filterSelector, preschoolListSelector, resetPreschoolSearch, sortSelectionSelector } from '../search-slice';

const coordinates: Coordinate = { lat: 1.3, lng: 103.8 };
const centre = (centreCode: string, serviceModel = 'CC') => ({
  centreCode,
  centreName: `Centre ${centreCode}`,
  serviceModel,
  location: { centreAddress: '5 Lantern Walk', postalCode: '310105', latitude: 1.3, longitude: 103.8 },
});
const found = (...codes: string[]): TestAnswer => ({
  data: { preschoolList: codes.map((code) => centre(code)), metadata: { totalResultSize: 9 } },
});

/** Answers searches in the given order, and other requests with nothing. Pass a promise to delay an answer. */
function answerSearches(...answers: (TestAnswer | Promise<TestAnswer>)[]) {
  const searches: unknown[] = [];
  answerRequests(({ path, body }) => {
    if (!path.endsWith('searchByLocation')) return {};
    searches.push(body);
    return answers.shift() ?? { status: 500 };
  });
  return searches;
}

async function openResults(...answers: (TestAnswer | Promise<TestAnswer>)[]) {
  const searches = answerSearches(found('A', 'B'), ...answers);
  await store.dispatch(loadNextPage(coordinates));
  await renderScreen(preschoolScreens, 'psResultPage', { coordinates, isSearchByCurrentLocation: false });
  return searches;
}

const codes = () => preschoolListSelector(store.getState()).map(({ centreCode }) => centreCode);
const wantsTransport = () => filterSelector(store.getState()).transportation;

beforeEach(async () => {
  injectReducer({ preschool: PreschoolReducer });
  store.dispatch(resetPreschoolSearch());
  await signInAs('parent');
});

it.each([
  ['waits for its list', 0, true],
  ['has closed the filters before', 1, true],
  ['has left the results before: the next search is as wide as ever', 2, false],
])('keeps a filter for a user who %s', async (_, timesBack, isKept) => {
  let answer: (it: TestAnswer) => void = () => {};
  await openResults(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  await press(/^Filter/);
  await press('Transportation services', 'checkbox');
  await press('Apply');
  for (let count = 0; count < timesBack; count++) rootNavigation().goBack();
  await settled();
  const page = currentPage();
  answer(found('C'));
  await settled();
  expect(wantsTransport()).toBe(isKept);
  expect(currentPage()).toBe(timesBack === 0 ? 'psResultPage' : page);
});

it('stores a filter only after its search has succeeded', async () => {
  const searches = await openResults({ status: 500 }, found());
  await press(/^Filter/);
  await press('Transportation services', 'checkbox');
  await press('Apply');
  expect([codes(), wantsTransport(), currentPage()]).toEqual([['A', 'B'], false, 'genericErrorPage']);
  await pressRetry();
  expect([codes(), wantsTransport(), currentPage()]).toEqual([[], true, 'psResultPage']);
  expect(searches[2]).toMatchObject({ filters: { transportation: true }, paginator: { page: 1 } });
  await press('Edit filter');
  expect(screen.getByRole('checkbox', { name: 'Transportation services', checked: true })).toBeTruthy();
});

it('sorts the results until the user leaves the page', async () => {
  const searches = await openResults(found('B', 'A'));
  await press('Sort');
  fireEvent.click(screen.getByRole('radio', { name: 'Fees - Low to High' }));
  await press('Apply');
  expect(searches[1]).toMatchObject({ sortOption: { type: 'FEE', ascending: true } });
  expect([codes(), sortSelectionSelector(store.getState())]).toEqual([['B', 'A'], 'Fees - Low to High']);
  rootNavigation().goBack();
  await settled();
  expect(sortSelectionSelector(store.getState())).toBe('Distance - Nearest Location First');
});

it('requests no further page after an empty one, but goes on when the map has not got all results', async () => {
  const searches = await openResults(found('C'), found(), found('A', 'B', 'C'), found('D'));
  const loadTwice = async () => {
    await store.dispatch(loadNextPage(coordinates));
    await store.dispatch(loadNextPage(coordinates));
  };
  await loadTwice();
  await loadTwice();
  expect([codes(), searches.length]).toEqual([['A', 'B', 'C'], 3]);
  await press('Map');
  expect(currentPage()).toBe('psResultsMapViewPage');
  await loadTwice();
  expect([codes(), searches.length]).toEqual([['A', 'B', 'C', 'D'], 6]);
});

it('has no button inside another button, because screen readers could not reach it', async () => {
  await openResults();
  const centreButton = screen.getByRole('button', { name: /Centre A/ });
  expect(within(centreButton).queryByRole('button')).toBeNull();
  expect(centreButton.parentElement?.closest('[role="button"]')).toBeNull();
  expect(screen.getAllByRole('button', { name: 'Bookmark' })).toHaveLength(2);
});

it('lists a centre with an unknown service model', async () => {
  store.dispatch(resetPreschoolSearch());
  answerSearches({ data: { preschoolList: [centre('A', 'FOREST')], metadata: { totalResultSize: 1 } } });
  await store.dispatch(loadNextPage(coordinates));
  await renderScreen(preschoolScreens, 'psResultPage', { coordinates });
  expect(screen.getByText('Centre A')).toBeTruthy();
  expect(screen.getByText('Contact centre directly for vacancy availability')).toBeTruthy();
});

it('lists a centre without a location, but not on the map', async () => {
  store.dispatch(resetPreschoolSearch());
  const answer = { data: { preschoolList: [{ ...centre('A'), location: null }], metadata: { totalResultSize: 1 } } };
  answerSearches(answer, answer);
  await store.dispatch(loadNextPage(coordinates));
  await renderScreen(preschoolScreens, 'psResultPage', { coordinates });
  expect(screen.getByText('Centre A')).toBeTruthy();
  await press('Map');
  expect([currentPage(), screen.queryByText('Oops!')]).toEqual(['psResultsMapViewPage', null]);
});

it.each(['psResultPage', 'psResultsMapViewPage', 'psResultDetailsPage'] as const)(
  'opens "page not found" if a link opens %s without data',
  async (route) => {
    await renderScreen(preschoolScreens, route);
    expect(currentPage()).toBe('pageNotFound');
  },
);

it('opens a centre above the results, even if the page of another centre is open below them', async () => {
  answerSearches(found('A', 'B'));
  await store.dispatch(loadNextPage(coordinates));
  await renderScreen({ psResultPage: preschoolScreens.psResultPage }, 'psResultDetailsPage');
  navigateToRoute('psResultPage', { coordinates, isSearchByCurrentLocation: false });
  answerRequests(() => ({ data: { centreCode: 'A' } }));
  await press(/Centre A/);
  expect(openRoutes().slice(1)).toEqual(['psResultDetailsPage', 'psResultPage', 'psResultDetailsPage']);
});
