import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import { LocalDateTime } from '@/base/dates/dates';
import { hasUserChanged } from '@/base/global-actions';
import { PersistKey, persistSlice } from '@/base/persist';
import type { AppState } from '@/base/store';

/** How often a user has seen a campaign, and when last. */
export interface AnnouncementView {
  /** The campaign's name. */
  title: string;
  /** How often it was closed. */
  viewCount: number;
  /** On this device's clock. After a restart it is the date-time's text. */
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

/** What is to be stored when the user closes a campaign. */
export const viewedOnceMore = (title: string, viewCount = 0): AnnouncementView => ({
  title,
  viewCount: viewCount + 1,
  lastViewedDate: LocalDateTime.now(),
});
