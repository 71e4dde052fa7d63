import type { CraiApiDomain, CraiFilters, CraiSortOption } from '@contracts/crai/crai-records';
import type { Coordinate } from '@contracts/preschool/coordinate';
import type { AppThunk } from '@/base/store';
import { type CraiSearchAnswer, searchCraiRequest } from '../crai-search-loading';
import {
  craiListSelector,
  filterSelector,
  INITIAL_STATE,
  pageNumberSelector,
  radiusSelector,
  resetFilter,
  resetRadius,
  sortOptionSelector,
  totalResultSizeSelector,
  updateFilter,
  updateRadius,
  updateSortSelection,
} from '../crai-search-slice';
import { type ResultsSortOptions, ResultsSortOptionsToSortByMapping } from '../sort-options';

interface SearchChanges {
  filter?: CraiFilters;
  radius?: number;
  sortOption?: CraiSortOption;
  showLoadingModal?: boolean;
  page?: number;
  paginated?: boolean;
}

type OnDone = (answer: CraiSearchAnswer, isWanted: boolean) => void;

/** Searches by the choices that belong to the list in view, which the store holds, but for the given ones. */
export const searchAgain =
  (coordinates: Coordinate, changes: SearchChanges, onDone: OnDone): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const state = getState();
    const { filter = filterSelector(state), radius = radiusSelector(state) } = changes;
    const { sortOption = sortOptionSelector(state), showLoadingModal = true, page = 1, paginated = true } = changes;
    return dispatch(
      searchCraiRequest(coordinates, filter, radius, sortOption, showLoadingModal, page, paginated, onDone),
    );
  };

/** Lists after which nothing more has come, whatever the total says. */
const completeLists = new WeakSet<readonly CraiApiDomain[]>();

export const loadNextPage =
  (coordinates: Coordinate): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const list = craiListSelector(state);
    if (completeLists.has(list) || (list.length > 0 && list.length >= totalResultSizeSelector(state))) return;
    const nextPage = { showLoadingModal: false, page: pageNumberSelector(state) + 1 };
    await dispatch(
      searchAgain(coordinates, nextPage, ({ craiList }) => {
        if (craiList.length === 0) completeLists.add(craiListSelector(getState()));
      }),
    );
  };

/** The map shows the same institutions as the list, and all of them: they take the place of its pages. */
export const loadAllResults =
  (coordinates: Coordinate, openMap: () => void): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    dispatch(
      searchAgain(coordinates, { page: pageNumberSelector(getState()), paginated: false }, (_answer, isWanted) => {
        if (isWanted) openMap();
      }),
    );

let visit = 0;

/** The next search begins with the nearest institutions of the categories that were chosen before it. */
export const leaveResults = (): AppThunk => (dispatch) => {
  visit += 1;
  dispatch(updateSortSelection(INITIAL_STATE.selectedOption));
  dispatch(resetFilter());
  dispatch(resetRadius());
};

/**
 * A choice is stored together with its list, also when its modal has been closed meanwhile. When the results have been left,
 * it isn't: it would narrow the next search.
 */
function whenDone(storeChoice: () => void, closeModal: () => void): OnDone {
  const begun = visit;
  return (_answer, isWanted) => {
    if (visit === begun) storeChoice();
    if (isWanted) closeModal();
  };
}

export const applySort =
  (coordinates: Coordinate, selection: ResultsSortOptions, closeModal: () => void): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(
      searchAgain(
        coordinates,
        { sortOption: ResultsSortOptionsToSortByMapping[selection] },
        whenDone(() => dispatch(updateSortSelection(selection)), closeModal),
      ),
    );

export const applyFilter =
  (coordinates: Coordinate, filter: CraiFilters, radius: number, closeModal: () => void): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(
      searchAgain(
        coordinates,
        { filter, radius },
        whenDone(() => {
          dispatch(updateFilter(filter));
          dispatch(updateRadius(radius));
        }, closeModal),
      ),
    );
