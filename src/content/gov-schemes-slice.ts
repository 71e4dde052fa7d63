import { createFilterSlice, type FilterState } from './filter-reducer';

declare module '@/base/store' {
  interface AppState {
    govSchemes?: FilterState;
  }
}

export const GovSchemeActionTypes = { UPDATE_FILTERS: 'govSchemes/update/filters' } as const;

export const {
  updateFilters,
  reducer: GovSchemesReducer,
  selectors: GovSchemesSelector,
} = createFilterSlice(GovSchemeActionTypes.UPDATE_FILTERS, ({ govSchemes }) => govSchemes);
