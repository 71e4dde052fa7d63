import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import { ZonedDateTime } from '@/base/dates/dates';
import { createTransform, PersistKey, persistSlice } from '@/base/persist';
import type { AppState } from '@/base/store';

interface UserRatingState {
  /** When the user last went to the store to rate the app, or sent feedback. */
  readonly didSendFeedbackAt: ZonedDateTime | null;
  /** How often the event list has shown the card in `month`, which is from 1 to 12. */
  readonly eventListingShownCount: { readonly count: number; readonly month: number | null };
}

declare module '@/base/store' {
  interface AppState {
    userRating?: UserRatingState;
  }
}

export const INITIAL_STATE: UserRatingState = {
  didSendFeedbackAt: null,
  eventListingShownCount: { count: 0, month: null },
};

export const ActionTypes = {
  SET_DID_SEND_FEEDBACK_AT: 'userRating/didSendFeedbackAt/set',
  SET_EVENT_LISTING_SHOWN_COUNT: 'userRating/eventListingShownCount/set',
} as const;

export const setDidSendFeedbackAtAction = createAction(
  ActionTypes.SET_DID_SEND_FEEDBACK_AT,
  (feedbackDate: ZonedDateTime | null) => ({ payload: { feedbackDate } }),
);
export const setEventListingShownCountAction = createAction(
  ActionTypes.SET_EVENT_LISTING_SHOWN_COUNT,
  (count: number, month: number | null) => ({ payload: { count, month } }),
);

function readDateTime(text: unknown): ZonedDateTime | null {
  try {
    return typeof text === 'string' ? ZonedDateTime.parse(text) : null;
  } catch {
    return null;
  }
}

export const ZonedDateTimeTransform = createTransform<ZonedDateTime | null, string | null>(
  (value) => value?.toString() ?? null,
  readDateTime,
  { whitelist: ['didSendFeedbackAt'] },
);

/** Belongs to the device, so it survives a change of user. */
export const UserRatingReducer = persistSlice<UserRatingState>(
  { key: PersistKey.USER_RATING, transforms: [ZonedDateTimeTransform] },
  (state: UserRatingState = INITIAL_STATE, action: UnknownAction): UserRatingState => {
    if (setDidSendFeedbackAtAction.match(action)) return { ...state, didSendFeedbackAt: action.payload.feedbackDate };
    if (setEventListingShownCountAction.match(action)) return { ...state, eventListingShownCount: action.payload };
    return state;
  },
);

export const userRatingSelectors = {
  didSendFeedbackAt: (state: AppState) => state.userRating?.didSendFeedbackAt,
  eventListingShownCount: (state: AppState) => state.userRating?.eventListingShownCount,
};
