import { ContentType } from '@contracts/content/content-enumerations';
import { navigateToRoute } from '@/base/root-routes';
import { store } from '@/base/store';
import { logContentPress } from '@/content/open-content';
import { AsyncAction, RetryCondition } from '@/shared/requests/async-action';
import { redirectOnError } from '@/shared/requests/redirect-on-api-error';
import type { EventSummaryCard } from '../../event-labels';
import { fetchEventDetailAndBookingStatuses, type SessionStatusSetter } from '../../events-client';
import { activeLanguageSelector, Events, filterSelector } from '../../events-slice';

const setSessionBookingStatus: SessionStatusSetter = (statuses) =>
  store.dispatch(Events.sessionBookingStatus.set(statuses));

async function handleEventNavigation(event: EventSummaryCard): Promise<void> {
  const { id, isMultiLocation } = event;
  const load = () => {
    const state = store.getState();
    return fetchEventDetailAndBookingStatuses(
      (detail, venueIndex) => store.dispatch(Events.detail.set(detail, venueIndex)),
      // Of several locations nobody knows yet which one matters.
      isMultiLocation ? null : setSessionBookingStatus,
      filterSelector(state),
      activeLanguageSelector(state),
      id,
      0,
    );
  };
  try {
    const options = { showLoadingModal: true, retry: RetryCondition.NONE };
    const isThere = await AsyncAction.create(load).options(options).execute();
    const page = isMultiLocation ? 'eventLocations' : 'eventDetails';
    navigateToRoute(isThere ? page : 'eventNoLongerAvailablePage');
  } catch (error) {
    await redirectOnError(error, () => handleEventNavigation(event), true);
  }
}

/** `index` is the event's place in the list. */
export function handleCardNavigation(event: EventSummaryCard, index: number): void {
  logContentPress({ ...event, type: ContentType.EVENT }, index);
  void handleEventNavigation(event);
}
