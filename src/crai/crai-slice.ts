import { combineReducers } from '@reduxjs/toolkit';
import { CraiSearchReducer, type CraiSearchState } from './crai-search-slice';

declare module '@/base/store' {
  interface AppState {
    crai?: { search: CraiSearchState };
  }
}

export const CraiReducer = combineReducers({ search: CraiSearchReducer });
