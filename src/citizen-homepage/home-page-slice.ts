import { createAction, createReducer } from '@reduxjs/toolkit';
import { hasUserChanged } from '@/base/global-actions';
import type { AppState } from '@/base/store';

/** The state of the home page's cards and prompts. Not persisted, so each start of the app resets it. */
export interface HomePageState {
  readonly isNoRelevantContentCardDismissed: boolean;
  readonly isCampaignPromotionDismissed: boolean;
  readonly showNotificationPermissionsModal: boolean;
}

declare module '@/base/store' {
  interface AppState {
    homePage?: HomePageState;
  }
}

export const INITIAL_STATE: HomePageState = {
  isNoRelevantContentCardDismissed: false,
  isCampaignPromotionDismissed: false,
  showNotificationPermissionsModal: false,
};

export const ActionType = {
  DISMISS_NO_RELEVANT_CONTENT_CARD: 'DISMISS_NO_RELEVANT_CONTENT_CARD',
  DISMISS_CAMPAIGN_PROMOTION: 'DISMISS_CAMPAIGN_PROMOTION',
  SHOW_NOTIFICATION_PERMISSIONS_MODAL: 'SHOW_NOTIFICATION_PERMISSIONS_MODAL',
  DSMISS_NOTIFICATION_PERMISSIONS_MODAL: 'DSMISS_NOTIFICATION_PERMISSIONS_MODAL',
} as const;

export const dismissNoRelevantContentCardAction = createAction(ActionType.DISMISS_NO_RELEVANT_CONTENT_CARD);
export const dismissCampaignPromotionAction = createAction(ActionType.DISMISS_CAMPAIGN_PROMOTION);
export const showNotificationPermissionsModalAction = createAction(ActionType.SHOW_NOTIFICATION_PERMISSIONS_MODAL);
export const dismissNotificationPermissionsModalAction = createAction(ActionType.DSMISS_NOTIFICATION_PERMISSIONS_MODAL);

export const HomePageReducer = createReducer(INITIAL_STATE, (builder) => {
  builder
    .addCase(dismissNoRelevantContentCardAction, (state) => ({ ...state, isNoRelevantContentCardDismissed: true }))
    .addCase(dismissCampaignPromotionAction, (state) => ({ ...state, isCampaignPromotionDismissed: true }))
    .addCase(showNotificationPermissionsModalAction, (state) => ({ ...state, showNotificationPermissionsModal: true }))
    .addCase(dismissNotificationPermissionsModalAction, (state) => ({
      ...state,
      showNotificationPermissionsModal: false,
    }))
    .addMatcher(hasUserChanged, () => INITIAL_STATE);
});

const sliceOf = (state: AppState) => state.homePage ?? INITIAL_STATE;

export const homePageSelectors = {
  isNoRelevantContentCardDismissed: (state: AppState) => sliceOf(state).isNoRelevantContentCardDismissed,
  isCampaignPromotionDismissed: (state: AppState) => sliceOf(state).isCampaignPromotionDismissed,
  showNotificationPermissionsModal: (state: AppState) => sliceOf(state).showNotificationPermissionsModal,
};
