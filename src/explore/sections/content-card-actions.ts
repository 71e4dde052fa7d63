import type {
  ArticleSummaryApiDomain,
  ContentSummaryApiDomain,
  EventSummaryApiDomain,
  GuidesSummaryApiDomain,
} from '@contracts/content/content-summaries';
import { logger } from '@/base/logger';
import { rootNavigation } from '@/base/navigation-ref';
import type { NestedRoute } from '@/base/route-params';
import type { AppState } from '@/base/store';
import { toEventSummaryDomain } from '@/content/Events/event-labels';
import { DateSection } from '@/content/Events/events-slice';
import { type EventDetailSetters, type EventPage, openEvent } from '@/content/Events/open-event';
import { logContentPress, openContentPage } from '@/content/open-content';
import { userProfileSelectors } from '@/profile/user-profile-slice';

/** An item of any kind in a content section. */
export type ContentSummary = ContentSummaryApiDomain | GuidesSummaryApiDomain;

// These type guards check whether a summary has a certain member. The member may be empty.

export const isGuide = (summary: ContentSummary): summary is GuidesSummaryApiDomain => 'guideUrl' in summary;
export const isEvent = (summary: ContentSummary): summary is EventSummaryApiDomain => 'isMultiLocation' in summary;
export const isArticleAndGovScheme = (summary: ContentSummary): summary is ArticleSummaryApiDomain =>
  'articleUrl' in summary;

/** Returns the texts that an event's card shows besides the title. */
export function generateLabels(summary: ContentSummary): { dateLabel?: string; locationLabel?: string } {
  if (!isEvent(summary)) return {};
  const { dateLabel, locationLabel } = toEventSummaryDomain(summary);
  return { dateLabel, locationLabel };
}

interface Navigator {
  navigate(name: 'CommonStack', params: NestedRoute): void;
}

/** Requests the event with the same criteria as the sections: the user's interests. */
const byTaste = (state: AppState) => ({
  date: DateSection.ANY_DAY,
  eventFor: userProfileSelectors.getTransformedParentingMoments(state),
  eventCategories: userProfileSelectors.getTransformedInterests(state),
});

function openerOf(summary: ContentSummary, setters?: EventDetailSetters, navigation?: Navigator) {
  if (isGuide(summary)) return () => openContentPage(summary, summary.guideMobileUrl);
  if (isEvent(summary)) {
    const open = (screen: EventPage) =>
      (navigation ?? rootNavigation()).navigate('CommonStack', { screen, initial: false });
    return () => void openEvent(summary, { getFilter: byTaste, setters, open });
  }
  if (isArticleAndGovScheme(summary)) return () => openContentPage(summary, summary.articleUrl);
  return undefined;
}

/**
 * Returns the function for a tap on a card or row. `index` is its position in the list, and `section` the list's name
 * in analytics. By default, an event is put into the store and opens above all tabs. `eventDetailSetters` and
 * `navigation` change that.
 */
export function generateCardClickAction(
  summary: ContentSummary,
  index: number,
  section: string | undefined,
  eventDetailSetters?: EventDetailSetters,
  navigation?: Navigator,
): () => void {
  const open = openerOf(summary, eventDetailSetters, navigation);
  if (!open) {
    logger.warn('invalid content-type');
    return () => {};
  }
  return () => {
    logContentPress(summary, index, section);
    open();
  };
}
