import { createAction, createReducer } from '@reduxjs/toolkit';
import type { AppState } from './store';

interface BottomNavState {
  /** Whether the tab bar is in view. The bar reports this when its animation has ended. */
  readonly isBottomTabVisible: boolean;
  /** Whether the tab bar should be in view. The bar then slides in or out. */
  readonly shouldShowBottomTab: boolean;
}

declare module '@/base/store' {
  interface AppState {
    bottomNav?: BottomNavState;
  }
}

export const ActionType = {
  SET_BOTTOM_TAB_VISIBILITY: 'SET_BOTTOM_TAB_VISIBILITY',
  SHOW_BOTTOM_TAB: 'SHOW_BOTTOM_TAB',
} as const;

export const setBottomTabVisbility = createAction<boolean, typeof ActionType.SET_BOTTOM_TAB_VISIBILITY>(
  ActionType.SET_BOTTOM_TAB_VISIBILITY,
);
export const toggleBottomTab = createAction<boolean, typeof ActionType.SHOW_BOTTOM_TAB>(ActionType.SHOW_BOTTOM_TAB);

const INITIAL_STATE: BottomNavState = { isBottomTabVisible: true, shouldShowBottomTab: true };

export const BottomNavReducer = createReducer(INITIAL_STATE, (builder) => {
  builder
    .addCase(setBottomTabVisbility, (state, { payload }) => ({ ...state, isBottomTabVisible: payload }))
    .addCase(toggleBottomTab, (state, { payload }) => ({ ...state, shouldShowBottomTab: payload }));
});

export const bottomNavSelectors = {
  getBottomTabVisbility: (state: AppState) => state.bottomNav?.isBottomTabVisible,
  getShouldShowBottomTab: (state: AppState) => state.bottomNav?.shouldShowBottomTab,
};
