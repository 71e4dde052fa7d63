import type { EventSummaryApiDomain } from '@contracts/content/content-summaries';
import { navigateToRoute } from '@/base/root-routes';
import { type AppState, store } from '@/base/store';
import { AsyncAction, RetryCondition } from '@/shared/requests/async-action';
import { redirectOnError } from '@/shared/requests/redirect-on-api-error';
import {
  type DetailSetter,
  type EventQuery,
  fetchEventDetailAndBookingStatuses,
  type SessionStatusSetter,
} from './events-client';
import { activeLanguageSelector, Events } from './events-slice';

/** Where an event goes that has been loaded. */
export interface EventDetailSetters {
  setDetail: DetailSetter;
  setSessionBookingStatus: SessionStatusSetter;
}

const intoStore: EventDetailSetters = {
  setDetail: (detail, venueIndex) => store.dispatch(Events.detail.set(detail, venueIndex)),
  setSessionBookingStatus: (statuses) => store.dispatch(Events.sessionBookingStatus.set(statuses)),
};

export type EventPage = 'eventDetails' | 'eventLocations' | 'eventNoLongerAvailablePage';

interface OpenEventOptions {
  /** Asked again by a retry. */
  getFilter: (state: AppState) => EventQuery;
  setters?: EventDetailSetters;
  open?: (page: EventPage) => void;
}

/** Loads an event and opens its page, or that of its locations when it has several. */
export async function openEvent(
  event: Pick<EventSummaryApiDomain, 'id' | 'isMultiLocation'>,
  options: OpenEventOptions,
): Promise<void> {
  const { id, isMultiLocation } = event;
  const { getFilter, setters = intoStore, open = navigateToRoute } = options;
  const load = () => {
    const state = store.getState();
    // Of several locations nobody knows yet which one matters.
    const statusSetter = isMultiLocation ? null : setters.setSessionBookingStatus;
    const language = activeLanguageSelector(state);
    return fetchEventDetailAndBookingStatuses(setters.setDetail, statusSetter, getFilter(state), language, id, 0);
  };
  try {
    const how = { showLoadingModal: true, retry: RetryCondition.NONE };
    const isThere = await AsyncAction.create(load).options(how).execute();
    const page = isMultiLocation ? 'eventLocations' : 'eventDetails';
    open(isThere ? page : 'eventNoLongerAvailablePage');
  } catch (error) {
    await redirectOnError(error, () => openEvent(event, options), true);
  }
}
