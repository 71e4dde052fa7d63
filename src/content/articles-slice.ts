import { createFilterSlice, type FilterState } from './filter-reducer';

declare module '@/base/store' {
  interface AppState {
    articles?: FilterState;
  }
}

export const ArticleActionTypes = { UPDATE_FILTERS: 'articles/update/filters' } as const;

export const {
  updateFilters,
  reducer: ArticlesReducer,
  selectors: ArticlesSelector,
} = createFilterSlice(ArticleActionTypes.UPDATE_FILTERS, ({ articles }) => articles);
