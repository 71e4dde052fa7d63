import { CommonAnalyticsEvent } from '@contracts/analytics/vocabulary';
import { createAction, createReducer, createSelector } from '@reduxjs/toolkit';
import { hasUserChanged } from '../global-actions';
import { PersistKey, persistSlice } from '../persist';
import type { AppState } from '../store';

/** A tap on, or an impression of, a service bundle or an e-service. */
export interface AnalyticsEventRecord {
  readonly itemId?: string;
  readonly contentType: 'service_bundles' | 'eservices';
  /** Milliseconds since the epoch. */
  readonly timestamp: number;
}

export interface AnalyticsEventsState {
  readonly clicks: readonly AnalyticsEventRecord[];
  readonly impressions: readonly AnalyticsEventRecord[];
}

declare module '@/base/store' {
  interface AppState {
    analyticsEvents?: AnalyticsEventsState;
  }
}

export const INITIAL_STATE: AnalyticsEventsState = { clicks: [], impressions: [] };

export const addAnalyticsEvent = createAction(
  'analytics_events/add',
  (eventName: string, eventData: AnalyticsEventRecord) => ({ payload: { eventName, eventData } }),
);
export const pruneAnalyticsEvent = createAction('analytics_events/prune', (maxAgeMs: number) => ({
  payload: { maxAgeMs },
}));

const reducer = createReducer(INITIAL_STATE, (builder) => {
  builder
    .addCase(addAnalyticsEvent, (state, { payload: { eventName, eventData } }) =>
      eventName === CommonAnalyticsEvent.SELECT_CONTENT
        ? { ...state, clicks: [...state.clicks, eventData] }
        : { ...state, impressions: [...state.impressions, eventData] },
    )
    .addCase(pruneAnalyticsEvent, (state, { payload: { maxAgeMs } }) => {
      const now = Date.now();
      const isYoung = ({ timestamp }: AnalyticsEventRecord) => now - timestamp < maxAgeMs;
      return { ...state, clicks: state.clicks.filter(isYoung), impressions: state.impressions.filter(isYoung) };
    })
    .addMatcher(hasUserChanged, () => INITIAL_STATE);
});

export const AnalyticsEventsReducer = persistSlice({ key: PersistKey.USER_ANALYTICS_EVENTS }, reducer);

export const analyticsEventsSelectors = {
  /** Sent to the backend as it is, so this leaves out `_persist`, which the persistence library adds to the slice. */
  getAnalyticsEvents: createSelector(
    [(state: AppState) => state.analyticsEvents],
    (events): AnalyticsEventsState | undefined => events && { clicks: events.clicks, impressions: events.impressions },
  ),
};
