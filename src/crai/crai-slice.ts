import { combineReducers } from '@reduxjs/toolkit';
import { userBound } from '@/base/global-actions';
import { CraiSearchReducer, type CraiSearchState } from './crai-search-slice';

declare module '@/base/store' {
  interface AppState {
    crai?: { search: CraiSearchState };
  }
}

export const CraiReducer = combineReducers({ search: userBound(CraiSearchReducer) });
