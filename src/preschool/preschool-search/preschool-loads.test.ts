import { PreschoolSortType } from '@contracts/preschool/preschool-enumerations';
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
  type TestAnswer,
} from '@/testing';
import { getBookmarkedCentresDetailsRequest } from './bookmark-loading';
import { PreschoolReducer } from './preschool-slice';
import { getBinCountsRequest, searchPreschoolRequest } from './search-loading';
import {
  filterSelector,
  getBinCountsSelector,
  pageNumberSelector,
  preschoolListSelector,
  resetPreschoolSearch,
} from './search-slice';
import { getSelectedPreschool, setSelectedPreschoolDetails } from './selected-preschool-slice';

const centreCodes = () => preschoolListSelector(store.getState()).map(({ centreCode }) => centreCode);
const shownCentre = () => getSelectedPreschool(store.getState()).details?.centreCode;
const openCentre = (code: string) =>
  store.dispatch(setSelectedPreschoolDetails(code, null, () => navigateToRoute('psResultDetailsPage')));

interface Search {
  page?: number;
  paginated?: boolean;
  onDone?: (isWanted: boolean) => void;
}
const search = ({ page = 1, paginated = true, onDone }: Search = {}) =>
  store.dispatch(
    searchPreschoolRequest(
      { lat: 1.3, lng: 103.8 },
      filterSelector(store.getState()),
      2000,
      { type: PreschoolSortType.DISTANCE, ascending: true },
      false,
      page,
      paginated,
      (_, isWanted) => onDone?.(isWanted),
    ),
  );
const found = (...codes: string[]): TestAnswer => ({
  data: { preschoolList: codes.map((centreCode) => ({ centreCode })), metadata: { totalResultSize: 9 } },
});

beforeEach(async () => {
  injectReducer({ preschool: PreschoolReducer });
  store.dispatch(resetPreschoolSearch());
  await signInAs('parent');
  await renderScreen({}, 'psResultPage');
});

it('opens the centre that was tapped last', async () => {
  const { requests, answer } = holdRequests();
  void openCentre('PS1');
  void openCentre('PS/2');
  await settled();
  expect(requests.map(({ path }) => path.split('details/')[1])).toEqual(['PS1', 'PS%2F2']);
  await answer(0, { data: { centreCode: 'PS1' } });
  await answer(1, { data: { centreCode: 'PS/2' } });
  expect([shownCentre(), currentPage()]).toEqual(['PS/2', 'psResultDetailsPage']);
});

it.each([
  ['an answer', { data: { centreCode: 'PS9' } }],
  ['a failure', { status: 500 }],
])('neither stores nor opens anything if the user has left the page before %s', async (_, late) => {
  const { answer } = holdRequests();
  const before = shownCentre();
  void openCentre('PS9');
  await settled();
  navigateToRoute('psFeesAndChargesPage');
  await answer(0, late);
  expect([shownCentre(), currentPage()]).toEqual([before, 'psFeesAndChargesPage']);
});

it('keeps the centre if the answer is empty, and only goes back on a retry', async () => {
  const answers: TestAnswer[] = [{ data: { centreCode: 'PS3' } }, { data: null }, { data: {} }, { status: 500 }];
  const requests = answerRequests(() => answers.shift() ?? {});
  await openCentre('PS3');
  rootNavigation().goBack();
  await settled();
  await openCentre('PS4');
  await openCentre('PS5');
  expect([shownCentre(), currentPage()]).toEqual(['PS3', 'psResultPage']);
  await openCentre('PS6');
  expect(currentPage()).toBe('genericErrorPage');
  await pressRetry();
  expect([currentPage(), requests.length]).toEqual(['psResultPage', 4]);
});

it('opens the bookmarks after a retry', async () => {
  const answers: TestAnswer[] = [{ status: 500 }, { data: [{ centreCode: 'PS1' }] }];
  answerRequests(() => answers.shift() ?? {});
  await store.dispatch(getBookmarkedCentresDetailsRequest());
  await pressRetry();
  expect(rootNavigation().getRoute()).toMatchObject({
    name: 'psBookmarkPage',
    params: { initialBookmarkedCentres: [{ centreCode: 'PS1' }] },
  });
});

it.each([
  ['fails', { status: 500 }],
  ['brings half an answer', { data: { preschoolList: [] } }],
])('keeps the list when a search %s, and repeats the same request on a retry', async (_, failure) => {
  const answers: TestAnswer[] = [found('A'), failure, found('B', 'C')];
  const requests = answerRequests(() => answers.shift() ?? {});
  const done: boolean[] = [];
  await search();
  await search({ page: 3, paginated: false, onDone: (isWanted) => done.push(isWanted) });
  expect([centreCodes(), currentPage(), done]).toEqual([['A'], 'genericErrorPage', []]);
  await pressRetry();
  expect([centreCodes(), currentPage(), done]).toEqual([['B', 'C'], 'psResultPage', [true]]);
  expect(requests[2]?.body).toEqual(requests[1]?.body);
  expect(requests[2]?.body).not.toHaveProperty('paginator');
});

it('never mixes the pages of two searches', async () => {
  const { requests, answer } = holdRequests();
  void search();
  await settled();
  await answer(0, found('A'));
  void search({ page: 2 });
  await settled();
  void search();
  await settled();
  // The user scrolls to the end of the old list again. This sends no request while a new search is in flight.
  void search({ page: 2 });
  await settled();
  expect(requests).toHaveLength(3);
  await answer(1, found('old'));
  await answer(2, found('B'));
  expect([centreCodes(), pageNumberSelector(store.getState())]).toEqual([['B'], 1]);
});

it('adds a page once, when both the list and the error page’s button have asked for it', async () => {
  const answers = [found('A'), { status: 500 }, found('B'), found('B')];
  answerRequests(() => answers.shift() ?? {});
  await search();
  await search({ page: 2 });
  await search({ page: 2 });
  await pressRetry();
  expect(centreCodes()).toEqual(['A', 'B']);
});

it('stores the results even if the user has closed the filter, and tells the callback', async () => {
  const { answer } = holdRequests();
  const done: boolean[] = [];
  void search({ onDone: (isWanted) => done.push(isWanted) });
  await settled();
  rootNavigation().goBack();
  await answer(0, found('A'));
  expect([centreCodes(), done]).toEqual([['A'], [false]]);
});

it('shows no histogram if its counts fail to load, and opens no login or error page', async () => {
  const counts = [{ binLowerLimit: 200, count: 3 }];
  const answers: TestAnswer[] = [{ data: { histogramBinCounts: counts } }, { status: 401 }];
  answerRequests(() => answers.shift() ?? {});
  const ask = () => store.dispatch(getBinCountsRequest({ lat: 1, lng: 103 }, 500, filterSelector(store.getState())));
  await ask();
  expect(getBinCountsSelector(store.getState())).toEqual(counts);
  await ask();
  expect([getBinCountsSelector(store.getState()), currentPage()]).toEqual([[], 'psResultPage']);
});
