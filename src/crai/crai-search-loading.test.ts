import { CraiServiceTypeCode } from '@contracts/crai/crai-enumerations';
import { beforeEach, expect, it } from 'vitest';
import { rootNavigation } from '@/base/navigation-ref';
import { navigateToRoute } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import {
  answerRequests,
  currentPage,
  holdRequests,
  pressRetry,
  renderScreen,
  settled,
  signInAs,
  signOut,
  type TestAnswer,
} from '@/testing';
import {
  applyFilter,
  applySort,
  leaveResults,
  loadAllResults,
  loadNextPage,
  searchCraiRequest,
  searchSelectedCraiInstitution,
} from './crai-search-loading';
import {
  craiListSelector,
  filterSelector,
  isFilterAppliedSelector,
  pageNumberSelector,
  radiusSelector,
  resetCraiSearch,
  sortOptionSelector,
  sortSelectionSelector,
  totalResultSizeSelector,
  updatePrefilter,
} from './crai-search-slice';
import { CraiReducer } from './crai-slice';
import { ResultsSortOptions } from './sort-options';

const { HC, PH, CC } = CraiServiceTypeCode;
const place = { lat: 1.3, lng: 103.8 };
const select = <T>(selector: (state: ReturnType<typeof store.getState>) => T) => selector(store.getState());
const codes = () => select(craiListSelector).map(({ institutionCode }) => institutionCode);
const search = () =>
  store.dispatch(searchCraiRequest(place, select(filterSelector), select(radiusSelector), select(sortOptionSelector)));
const found = (institutionCodes: string[], totalResultSize = 9): TestAnswer => ({
  data: { craiList: institutionCodes.map((institutionCode) => ({ institutionCode })), metadata: { totalResultSize } },
});

beforeEach(async () => {
  injectReducer({ crai: CraiReducer });
  store.dispatch(resetCraiSearch());
  await signInAs('parent');
  await renderScreen({}, 'craiResultsPage', { coordinates: place });
});

it('adds pages until one is empty, and loads all results at once for the map', async () => {
  const answers = [found(['A']), found(['B']), found([]), found(['A', 'B', 'C'])];
  const requests = answerRequests(() => answers.shift() ?? {});
  await search();
  await store.dispatch(loadNextPage(place));
  expect([codes(), select(pageNumberSelector)]).toEqual([['A', 'B'], 2]);
  await store.dispatch(loadNextPage(place));
  await store.dispatch(loadNextPage(place));
  expect(requests).toHaveLength(3);
  await store.dispatch(loadAllResults(place, () => navigateToRoute('craiResultsMapViewPage')));
  expect([codes(), currentPage()]).toEqual([['A', 'B', 'C'], 'craiResultsMapViewPage']);
  expect(requests.map(({ body }) => Object(body).paginator)).toEqual([
    { page: 1, pageSize: 20 },
    { page: 2, pageSize: 20 },
    { page: 3, pageSize: 20 },
    undefined,
  ]);
});

it('ignores a late page of an earlier search', async () => {
  const { requests, answer } = holdRequests();
  void search();
  await settled();
  await answer(0, found(['A']));
  void store.dispatch(loadNextPage(place));
  await settled();
  const positions: number[][] = [];
  void store.dispatch(searchSelectedCraiInstitution('PH1', (...position) => positions.push(position)));
  await settled();
  await answer(2, { data: { crai: { institutionCode: 'PH1', latitude: 1.4, longitude: 103.9 } } });
  await answer(1, found(['late']));
  expect(requests[2]?.body).toEqual({ institutionCode: 'PH1' });
  expect([codes(), select(totalResultSizeSelector), positions]).toEqual([['PH1'], 1, [[1.4, 103.9]]]);
});

it.each([
  ['has no list', { data: { metadata: { totalResultSize: 1 } } }],
  ['has no total', { data: { craiList: [] } }],
])('changes nothing when an answer %s', async (_, useless) => {
  const answers = [found(['A']), useless, { data: {} }];
  answerRequests(() => answers.shift() ?? {});
  await search();
  await search();
  await store.dispatch(searchSelectedCraiInstitution('PH1'));
  expect([codes(), currentPage()]).toEqual([['A'], 'craiResultsPage']);
});

it('sends no request if nobody is signed in', async () => {
  await signOut();
  const requests = answerRequests(() => found(['A']));
  await search();
  expect([requests.length, codes(), currentPage()]).toEqual([0, [], 'craiResultsPage']);
});

it('stores filter, radius and order together with their results', async () => {
  const answers = [{ status: 500 }, found(['A']), found(['B'])];
  const requests = answerRequests(() => answers.shift() ?? {});
  const closed: string[] = [];
  store.dispatch(updatePrefilter({ serviceTypeCodes: [HC] }));
  await store.dispatch(applyFilter(place, { serviceTypeCodes: [HC, PH] }, 500, () => closed.push('filter')));
  expect([currentPage(), select(radiusSelector), select(isFilterAppliedSelector)]).toEqual([
    'genericErrorPage',
    2000,
    false,
  ]);
  await pressRetry();
  expect([select(filterSelector).serviceTypeCodes, select(radiusSelector)]).toEqual([[HC, PH], 500]);
  await store.dispatch(applySort(place, ResultsSortOptions.ALPHABETICAL_Z_A, () => closed.push('sort')));
  expect(requests.at(-1)?.body).toMatchObject({
    filters: { serviceTypeCodes: [HC, PH] },
    radius: 500,
    sortOption: { type: 'NAME', ascending: false },
  });
  expect([select(sortSelectionSelector), closed]).toEqual([ResultsSortOptions.ALPHABETICAL_Z_A, ['filter', 'sort']]);

  store.dispatch(leaveResults());
  expect([select(filterSelector).serviceTypeCodes, select(radiusSelector), select(isFilterAppliedSelector)]).toEqual([
    [HC],
    2000,
    false,
  ]);
});

it('closes only the modal, and drops the choice if the user has left the results', async () => {
  const { answer } = holdRequests();
  const closed: string[] = [];
  const apply = () => store.dispatch(applyFilter(place, { serviceTypeCodes: [CC] }, 500, () => closed.push('filter')));
  void apply();
  await settled();
  rootNavigation().goBack();
  await settled();
  await answer(0, found(['A']));
  expect([select(radiusSelector), closed]).toEqual([500, []]);

  store.dispatch(leaveResults());
  void apply();
  await settled();
  store.dispatch(leaveResults());
  await answer(1, found(['B']));
  expect(select(radiusSelector)).toBe(2000);
});
