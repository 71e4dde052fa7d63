import { EventSummaryApiDomain } from '@contracts/content/content-summaries';
import type { ViewToken } from 'react-native';
import { LocalDate } from '@/base/dates/dates';
import { store } from '@/base/store';
import { setEventListingShownCountAction, userRatingSelectors } from '@/user-ratings/user-rating-slice';

/** Marks the entry of the list that is no event: there the app asks for a rating. */
export const USER_RATING_SECTION_ID = 'user-rating-section-id';

const POSITION = 5;
const MOST_SHOWN_A_MONTH = 3;

const ratingEntry = new EventSummaryApiDomain({ id: USER_RATING_SECTION_ID });

const currentMonth = () => LocalDate.now().monthValue();

/** How often the entry has been seen this month. */
function shownCount(): number {
  const shown = userRatingSelectors.eventListingShownCount(store.getState());
  return shown?.month === currentMonth() ? shown.count : 0;
}

/** After the fifth event, or at the end of a shorter list; not in an empty one, and at most on three visits a month. */
export function injectUserRatingSection(events: readonly EventSummaryApiDomain[]): readonly EventSummaryApiDomain[] {
  if (events.length === 0 || shownCount() >= MOST_SHOWN_A_MONTH) return events;
  return [...events.slice(0, POSITION), ratingEntry, ...events.slice(POSITION)];
}

/** Told of the entries in view, it counts the first time that the rating is among them. One for each visit of the list. */
export function createRatingCounter() {
  let hasSeenUserRatingSection = false;
  return ({ viewableItems }: { viewableItems: readonly Pick<ViewToken<{ id: string }>, 'item'>[] }): void => {
    if (hasSeenUserRatingSection || !viewableItems.some(({ item }) => item.id === USER_RATING_SECTION_ID)) return;
    hasSeenUserRatingSection = true;
    store.dispatch(setEventListingShownCountAction(shownCount() + 1, currentMonth()));
  };
}
