import { createAction, createSelector, type UnknownAction } from '@reduxjs/toolkit';
import type { ReactNode } from 'react';
import type { AppState } from './store';

interface CommonState {
  readonly loadingOverlay: boolean;
  /** A stack: only the last one is shown. */
  readonly globalModalChildren: readonly ReactNode[];
  readonly externalUrlRedirectionModal: boolean;
  readonly privacyOverlay: boolean;
}

declare module '@/base/store' {
  interface AppState {
    common?: CommonState;
  }
}

export const ActionType = {
  TOGGLE_LOADING_OVERLAY: 'LOADING_OVERLAY',
  SHOW_GLOBAL_MODAL: 'SHOW_GLOBAL_MODAL',
  DISMISS_GLOBAL_MODAL: 'DISMISS_GLOBAL_MODAL',
  TOGGLE_EXTERNAL_URL_REDIRECTION_MODAL: 'EXTERNAL_URL_REDIRECTION_MODAL/TOGGLE',
  TOGGLE_PRIVACY_OVERLAY: 'PRIVACY_OVERLAY',
} as const;

export const toggleLoadingOverlay = createAction<boolean, typeof ActionType.TOGGLE_LOADING_OVERLAY>(
  ActionType.TOGGLE_LOADING_OVERLAY,
);
export const showGlobalModal = createAction(ActionType.SHOW_GLOBAL_MODAL, (element: ReactNode) => ({
  payload: element,
}));
export const dismissGlobalModal = createAction(ActionType.DISMISS_GLOBAL_MODAL);
export const toggleExternalUrlRedirectionModal = createAction<
  boolean,
  typeof ActionType.TOGGLE_EXTERNAL_URL_REDIRECTION_MODAL
>(ActionType.TOGGLE_EXTERNAL_URL_REDIRECTION_MODAL);
export const togglePrivacyOverlay = createAction<boolean, typeof ActionType.TOGGLE_PRIVACY_OVERLAY>(
  ActionType.TOGGLE_PRIVACY_OVERLAY,
);

const INITIAL_STATE: CommonState = {
  loadingOverlay: false,
  globalModalChildren: [],
  externalUrlRedirectionModal: false,
  privacyOverlay: false,
};

/** Not made with `createReducer`: Immer would replace the props and refs of the React elements with copies. */
export function CommonReducer(state: CommonState = INITIAL_STATE, action: UnknownAction): CommonState {
  if (toggleLoadingOverlay.match(action)) return { ...state, loadingOverlay: action.payload };
  if (showGlobalModal.match(action)) {
    return { ...state, globalModalChildren: [...state.globalModalChildren, action.payload] };
  }
  if (dismissGlobalModal.match(action)) {
    return { ...state, globalModalChildren: state.globalModalChildren.slice(0, -1) };
  }
  if (toggleExternalUrlRedirectionModal.match(action)) {
    return { ...state, externalUrlRedirectionModal: action.payload };
  }
  if (togglePrivacyOverlay.match(action)) return { ...state, privacyOverlay: action.payload };
  return state;
}

const globalModalChildren = (state: AppState) => state.common?.globalModalChildren;

export const commonSelectors = {
  loadingOverlay: (state: AppState) => state.common?.loadingOverlay,
  globalModalChildren,
  externalUrlRedirectionModalSelector: (state: AppState) => state.common?.externalUrlRedirectionModal,
  privacyOverlay: (state: AppState) => state.common?.privacyOverlay,
  isGlobalModalShowing: createSelector([globalModalChildren], (children) => children && children.length > 0),
};
