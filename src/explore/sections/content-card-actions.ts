import type {
  ArticleSummaryApiDomain,
  ContentSummaryApiDomain,
  EventSummaryApiDomain,
  GuidesSummaryApiDomain,
} from '@contracts/content/content-summaries';
import { logger } from '@/base/logger';
import { rootNavigation } from '@/base/navigation-ref';
import type { NestedRoute } from '@/base/route-params';
import { store } from '@/base/store';
import { toEventSummaryDomain } from '@/content/Events/event-labels';
import {
  type DetailSetter,
  fetchEventDetailAndBookingStatuses,
  type SessionStatusSetter,
} from '@/content/Events/events-client';
import { activeLanguageSelector, DateSection, Events } from '@/content/Events/events-slice';
import { logContentPress, openContentPage } from '@/content/open-content';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { AsyncAction, RetryCondition } from '@/shared/requests/async-action';
import { redirectOnError } from '@/shared/requests/redirect-on-api-error';

/** Whatever a content section may list. */
export type ContentSummary = ContentSummaryApiDomain | GuidesSummaryApiDomain;

// Summaries are told apart by the members that they have, also by empty ones.

export const isGuide = (summary: ContentSummary): summary is GuidesSummaryApiDomain => 'guideUrl' in summary;
export const isEvent = (summary: ContentSummary): summary is EventSummaryApiDomain => 'isMultiLocation' in summary;
export const isArticleAndGovScheme = (summary: ContentSummary): summary is ArticleSummaryApiDomain =>
  'articleUrl' in summary;

/** What a card says of an event beside its title. */
export function generateLabels(summary: ContentSummary): { dateLabel?: string; locationLabel?: string } {
  if (!isEvent(summary)) return {};
  const { dateLabel, locationLabel } = toEventSummaryDomain(summary);
  return { dateLabel, locationLabel };
}

/** Where an event goes that has been loaded. */
export interface EventDetailSetters {
  setDetail: DetailSetter;
  setSessionBookingStatus: SessionStatusSetter;
}

const intoStore: EventDetailSetters = {
  setDetail: (detail, venueIndex) => store.dispatch(Events.detail.set(detail, venueIndex)),
  setSessionBookingStatus: (statuses) => store.dispatch(Events.sessionBookingStatus.set(statuses)),
};

interface Navigator {
  navigate(name: 'CommonStack', params: NestedRoute): void;
}

async function openEvent(
  event: EventSummaryApiDomain,
  { setDetail, setSessionBookingStatus }: EventDetailSetters,
  navigation: Navigator,
): Promise<void> {
  const { id, isMultiLocation } = event;
  const load = () => {
    const state = store.getState();
    const filter = {
      date: DateSection.ANY_DAY,
      eventFor: userProfileSelectors.getTransformedParentingMoments(state),
      eventCategories: userProfileSelectors.getTransformedInterests(state),
    };
    const statusSetter = isMultiLocation ? undefined : setSessionBookingStatus;
    return fetchEventDetailAndBookingStatuses(setDetail, statusSetter, filter, activeLanguageSelector(state), id, 0);
  };
  try {
    const options = { showLoadingModal: true, retry: RetryCondition.NONE };
    const isThere = await AsyncAction.create(load).options(options).execute();
    const page = isMultiLocation ? 'eventLocations' : 'eventDetails';
    navigation.navigate('CommonStack', { screen: isThere ? page : 'eventNoLongerAvailablePage', initial: false });
  } catch (error) {
    await redirectOnError(error, () => openEvent(event, { setDetail, setSessionBookingStatus }, navigation), true);
  }
}

function openerOf(summary: ContentSummary, setters: EventDetailSetters, navigation: Navigator | undefined) {
  if (isGuide(summary)) return () => openContentPage(summary, summary.guideMobileUrl);
  if (isEvent(summary)) return () => void openEvent(summary, setters, navigation ?? rootNavigation());
  if (isArticleAndGovScheme(summary)) return () => openContentPage(summary, summary.articleUrl);
  return undefined;
}

/**
 * What a press on a card or row does. `index` is its place in the list, `section` the list's name for the analytics.
 * Events go to the store and open above all tabs, unless other setters and another navigator are given.
 */
export function generateCardClickAction(
  summary: ContentSummary,
  index: number,
  section: string | undefined,
  eventDetailSetters: EventDetailSetters = intoStore,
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
