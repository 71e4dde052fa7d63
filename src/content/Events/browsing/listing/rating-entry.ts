import { EventSummaryApiDomain } from '@contracts/content/content-summaries';
import type { ViewToken } from 'react-native';
import { LocalDate } from '@/base/dates/dates';
import { store } from '@/base/store';
import { setEventListingShownCountAction, userRatingSelectors } from '@/user-ratings/user-rating-slice';

/** The id of the list entry that asks for a rating instead of showing an event. */
export const USER_RATING_SECTION_ID = 'user-rating-section-id';

const POSITION = 5;
const MOST_SHOWN_A_MONTH = 3;

const ratingEntry = new EventSummaryApiDomain({ id: USER_RATING_SECTION_ID });

const currentMonth = () => LocalDate.now().monthValue();

/** Returns how often the rating has been in view this month. Resets the stored count of another month. */
function shownCount(): number {
  const month = currentMonth();
  const shown = userRatingSelectors.eventListingShownCount(store.getState());
  if (shown?.month === month) return shown.count;
  store.dispatch(setEventListingShownCountAction(0, month));
  return 0;
}

/**
 * Adds the rating after the fifth event, or at the end of a shorter list. An empty list gets none. The rating appears
 * on at most three visits a month.
 */
export function injectUserRatingSection(events: readonly EventSummaryApiDomain[]): readonly EventSummaryApiDomain[] {
  if (events.length === 0 || shownCount() >= MOST_SHOWN_A_MONTH) return events;
  return [...events.slice(0, POSITION), ratingEntry, ...events.slice(POSITION)];
}

/**
 * Creates a listener for `onViewableItemsChanged`, which counts when the rating comes into view for the first time.
 * Create a new one for each visit.
 */
export function createRatingCounter() {
  let hasSeenUserRatingSection = false;
  return ({ viewableItems }: { viewableItems: readonly Pick<ViewToken<{ id: string }>, 'item'>[] }): void => {
    if (hasSeenUserRatingSection || !viewableItems.some(({ item }) => item.id === USER_RATING_SECTION_ID)) return;
    hasSeenUserRatingSection = true;
    store.dispatch(setEventListingShownCountAction(shownCount() + 1, currentMonth()));
  };
}
