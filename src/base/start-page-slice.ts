import { createAction, createReducer } from '@reduxjs/toolkit';
import { DeviceInfoUtil } from '@/platform/device';
import { type AppState, store } from './store';

interface StartPageState {
  /** Whether the splash transition is shown. */
  readonly animationDisplay: boolean;
  /** The splash transition has finished or was skipped; stays true for the rest of the process. */
  readonly animationFinish: boolean;
}

declare module '@/base/store' {
  interface AppState {
    startPage?: StartPageState;
  }
}

export const ActionType = {
  TOGGLE_ANIMATION_FINISH: 'ANIMATION_FINISH',
  TOGGLE_ANIMATION_DISPLAY: 'ANIMATION_DISPLAY',
} as const;

export const toggleAnimationFinish = createAction<boolean, typeof ActionType.TOGGLE_ANIMATION_FINISH>(
  ActionType.TOGGLE_ANIMATION_FINISH,
);
export const toggleAnimationDisplay = createAction<boolean, typeof ActionType.TOGGLE_ANIMATION_DISPLAY>(
  ActionType.TOGGLE_ANIMATION_DISPLAY,
);

const INITIAL_STATE: StartPageState = { animationDisplay: false, animationFinish: false };

export const StartPageReducer = createReducer(INITIAL_STATE, (builder) => {
  builder
    .addCase(toggleAnimationFinish, (state, { payload }) => ({ ...state, animationFinish: payload }))
    .addCase(toggleAnimationDisplay, (state, { payload }) => ({ ...state, animationDisplay: payload }));
});

export const startPageSelectors = {
  animationFinish: (state: AppState) => state.startPage?.animationFinish,
  animationDisplay: (state: AppState) => state.startPage?.animationDisplay,
};

/** Whether the splash transition is over. Phones that play no animations never show it. */
export const getAnimationFinishState = (): boolean =>
  DeviceInfoUtil.isBlacklistAnimatedPhone || startPageSelectors.animationFinish(store.getState()) === true;

/** Whether the start has led to the first screen. The splash transition may still be revealing it. */
export const isFirstScreenOpen = (): boolean =>
  getAnimationFinishState() || startPageSelectors.animationDisplay(store.getState()) === true;
