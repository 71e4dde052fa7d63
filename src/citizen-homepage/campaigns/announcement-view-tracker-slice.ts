import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import { LocalDateTime } from '@/base/dates/dates';
import { hasUserChanged } from '@/base/global-actions';
import { PersistKey, persistSlice } from '@/base/persist';
import type { AppState } from '@/base/store';

/** How often the user has seen a campaign, and when they last did. */
export interface AnnouncementView {
  title: string;
  /** How often the user has closed the campaign. */
  viewCount: number;
  /** In the device's time. A string after a restart. */
  lastViewedDate: LocalDateTime | string;
}

interface AnnouncementViewTrackerState {
  readonly tracked: readonly AnnouncementView[];
}

declare module '@/base/store' {
  interface AppState {
    announcementViewTracker?: AnnouncementViewTrackerState;
  }
}

export const INITIAL_STATE: AnnouncementViewTrackerState = { tracked: [] };

export const updateAnnouncementViewTracker = createAction(
  'announcement_view_tracker/update',
  (tracked: AnnouncementView) => ({ payload: { tracked } }),
);

function reduceViews(state = INITIAL_STATE, action: UnknownAction): AnnouncementViewTrackerState {
  if (hasUserChanged(action)) return INITIAL_STATE;
  if (!updateAnnouncementViewTracker.match(action)) return state;
  const { tracked } = action.payload;
  const isKnown = state.tracked.some(({ title }) => title === tracked.title);
  return {
    ...state,
    tracked: isKnown
      ? state.tracked.map((view) => (view.title === tracked.title ? tracked : view))
      : [...state.tracked, tracked],
  };
}

export const AnnouncementViewTrackerReducer = persistSlice<AnnouncementViewTrackerState>(
  { key: PersistKey.ANNOUNCEMENT_VIEW_TRACKER },
  reduceViews,
);

const getAnnouncementViewTracker = (state: AppState) => (state.announcementViewTracker ?? INITIAL_STATE).tracked;

export const announcementViewTrackerSelectors = { getAnnouncementViewTracker };

/** Creates the record to store when the user closes a campaign. */
export const viewedOnceMore = (title: string, viewCount = 0): AnnouncementView => ({
  title,
  viewCount: viewCount + 1,
  lastViewedDate: LocalDateTime.now(),
});
