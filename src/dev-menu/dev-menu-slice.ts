/*
 * Stores whether the floating button is hidden and, separately, answers whether the feature
 * toggles allow the developer menu. Neither check looks at the other.
 */
import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import type { AppState } from '@/base/store';
import { FeatureStatus, featureDecisions } from '@/config/feature-config';

interface DevMenuState {
  /** True hides the floating button. */
  readonly toggleDevMenuBtnOff: boolean;
}

/**
 * Optional, because the reducer is injected at run time and the state lacks this key until then.
 */
declare module '@/base/store' {
  interface AppState {
    devMenu?: DevMenuState;
  }
}

export const INITIAL_STATE: DevMenuState = { toggleDevMenuBtnOff: true };

/**
 * Sets the flag to the given value and doesn't flip it: `false` shows the button, however often it
 * is sent.
 */
export const toggleDevMenu = createAction('dev_menu_btn/toggle', (toggleDevMenuOff: boolean) => ({
  payload: { toggleDevMenuOff },
}));

export const DevMenuReducer = (state = INITIAL_STATE, action: UnknownAction): DevMenuState =>
  toggleDevMenu.match(action) ? { ...state, toggleDevMenuBtnOff: action.payload.toggleDevMenuOff } : state;

/**
 * Undefined until the reducer has been injected.
 */
export const getDevMenuStateSelector = (state: AppState): boolean | undefined => state.devMenu?.toggleDevMenuBtnOff;

/** Whether the feature toggles show the developer menu on this device. */
export const showDevMenu = (): boolean => featureDecisions().DEVELOPER_MENU() === FeatureStatus.SHOW;
