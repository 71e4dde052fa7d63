import {
  PreschoolChildCitizenship,
  PreschoolLevel,
  PreschoolServiceType,
  PreschoolType,
} from '@contracts/preschool/preschool-enumerations';
import { PreschoolApiDomain, PreschoolLocation } from '@contracts/preschool/preschool-records';
import type { UnknownAction } from '@reduxjs/toolkit';
import { beforeEach, expect, it } from 'vitest';
import { login, logout } from '@/base/global-actions';
import { injectReducer, store } from '@/base/store';
import { addBookmark, PreschoolBookmarkSelectors, removeBookmark, undoRemoveBookmark } from './bookmark-slice';
import { PreschoolReducer } from './preschool-slice';
import {
  appliedFilterSelector,
  filterSelector,
  pageNumberSelector,
  preschoolListSelector,
  preschoolResultsClusteredByPostalCodeSelector,
  resetFilter,
  resetPreschoolSearch,
  searchPreschoolSuccess,
  updateFilter,
  updatePreschoolFilter,
} from './search-slice';

const { SC, FR } = PreschoolChildCitizenship;
const { getBookmarkCentreCodes, getLastEvent } = PreschoolBookmarkSelectors;
const select = <T>(selector: (state: ReturnType<typeof store.getState>) => T) => selector(store.getState());
const dispatchAll = (...actions: UnknownAction[]) => {
  for (const action of actions) store.dispatch(action);
};

const centre = (centreCode: string, postalCode = '310001', latitude = 1) =>
  new PreschoolApiDomain({ centreCode, location: new PreschoolLocation({ postalCode, latitude, longitude: 103 }) });
const prefilter = { level: PreschoolLevel.N1, types: [PreschoolType.CHILDCARE_CENTRE], childCitizenship: SC };

beforeEach(() => {
  injectReducer({ preschool: PreschoolReducer });
  dispatchAll(resetPreschoolSearch(), ...select(getBookmarkCentreCodes).map(removeBookmark));
});

it('extends the list with further pages, and replaces it with all other results', () => {
  const codes = () => select(preschoolListSelector).map(({ centreCode }) => centreCode);
  dispatchAll(searchPreschoolSuccess([centre('A')], 3, 1, true), searchPreschoolSuccess([centre('B')], 3, 2, true));
  expect([codes(), select(pageNumberSelector)]).toEqual([['A', 'B'], 2]);
  store.dispatch(searchPreschoolSuccess([centre('C')], 1, 2, false));
  expect([codes(), select(pageNumberSelector)]).toEqual([['C'], 2]);
  store.dispatch(searchPreschoolSuccess([], 0, 1, true));
  expect(codes()).toEqual([]);
});

it('resets the filter to the answers from before the search', () => {
  const chosen = { serviceType: PreschoolServiceType.FULL_DAY, transportation: true, feeRange: { min: 400, max: 600 } };
  dispatchAll(updatePreschoolFilter({ ...prefilter, childCitizenship: FR }), updateFilter(chosen), resetFilter());
  expect(select(filterSelector)).toEqual({
    ...prefilter,
    childCitizenship: FR,
    feeRange: { min: 0 },
    foods: [],
    motherTongues: [],
    transportation: false,
    histogramFeeRange: { min: 0, max: 3000 },
    histogramBinInterval: 200,
  });
  dispatchAll(updatePreschoolFilter({ childCitizenship: null }), resetFilter());
  expect(select(filterSelector).feeRange).toBeUndefined();
});

it('counts the active filters', () => {
  const counts = [select(appliedFilterSelector)];
  for (const action of [
    updatePreschoolFilter(prefilter),
    resetFilter(),
    updateFilter({ serviceType: PreschoolServiceType.FULL_DAY, transportation: true }),
    updateFilter({ serviceType: undefined, foods: ['VEGETARIAN'] }),
  ]) {
    store.dispatch(action);
    counts.push(select(appliedFilterSelector));
  }
  // Until the first reset, the filter's own empty values override the answers in `prefilter`.
  expect(counts).toEqual([4, 4, 5, 7, 7]);
});

it('groups the results by postal code or position, and marks the bookmarked ones', () => {
  const withoutCode = [centre('D', '000000', 1.5), centre('E', '000000', 2)];
  const centres = [centre('A'), centre('B', 'constructor'), centre('C', '310001', 1.1), ...withoutCode];
  store.dispatch(searchPreschoolSuccess(centres, 5, 1, true));
  store.dispatch(addBookmark('C'));
  const clusters = Object.entries(select(preschoolResultsClusteredByPostalCodeSelector));
  expect(
    clusters.map(([code, its]) => [code, ...its.map((it) => `${it.preschool.centreCode} ${it.isShortlisted}`)]),
  ).toEqual([
    ['310001', 'A false', 'C true'],
    ['constructor', 'B false'],
    ['1.5,103', 'D false'],
    ['2,103', 'E false'],
  ]);
});

it('keeps up to ten bookmarks, even after a change of user', () => {
  const codes = Array.from({ length: 10 }, (_, index) => `PS${index}`);
  dispatchAll(...codes.map(addBookmark), logout(), login(false));
  expect(select(getLastEvent)?.message).toBe('10/10 centres bookmarked!');
  store.dispatch(addBookmark('one too many'));
  expect(select(getBookmarkCentreCodes)).toEqual(codes);

  store.dispatch(removeBookmark('PS0'));
  expect(select(getLastEvent)?.message).toBe('Bookmark removed!');
  dispatchAll(undoRemoveBookmark(), undoRemoveBookmark());
  expect(select(getBookmarkCentreCodes)).toEqual([...codes.slice(1), 'PS0']);
});
