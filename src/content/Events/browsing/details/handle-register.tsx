import { AsyncAuth, checkL2AuthLevel } from '@/auth/async-auth';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { EventAnalyticsEvent, SelectContentType } from '@/base/analytics/vocabulary';
import type { ScreenNavigation } from '@/base/route-params';
import { store } from '@/base/store';
import { closeButton } from '@/navigation/helpers/header-buttons';
import { getPersonData } from '@/profile/person-data/recordia-client';
import { RetryCondition } from '@/shared/requests/async-action';
import { NavBarTitle } from '@/shared/widgets/nav-bar-title';
import { type EventDetailPage, eventDetailPageSelector } from '../../event-detail-selectors';
import { logRecordiaIncompleteEvent } from '../../events-analytics';
import { setBookingStatuses } from '../../events-client';
import { Events } from '../../events-slice';
import { getRecordiaIncompleteField, RecordiaIncompleteModal } from '../../recordia-incomplete-modal';

const showIncompleteData = (navigation: ScreenNavigation, incompleteFields: readonly string[]) =>
  navigation.navigate('basicModal', {
    headerLeft: ({ onPress }) => closeButton(onPress),
    headerTitle: () => <NavBarTitle title="Recordia" />,
    screenName: 'incompleteRecordia',
    modalContents: <RecordiaIncompleteModal incompleteFields={incompleteFields} />,
  });

async function navigateToEventRegistrationPage(event: EventDetailPage, navigation: ScreenNavigation): Promise<void> {
  // All this takes seconds, in which the user may have gone on to another event.
  const isStillWanted = () => {
    const shown = eventDetailPageSelector(store.getState());
    return navigation.isFocused() && shown?.id === event.id && shown.eventVenueIndex === event.eventVenueIndex;
  };
  const person = await AsyncAuth.create((token) => getPersonData(token))
    .options({ showLoadingModal: false, retry: RetryCondition.NONE })
    .execute();
  if (!person || !isStillWanted()) return;

  const incompleteFields = getRecordiaIncompleteField(person);
  if (incompleteFields.length > 0) {
    logRecordiaIncompleteEvent(incompleteFields);
    showIncompleteData(navigation, incompleteFields);
    return;
  }
  store.dispatch(Events.userParticulars.set(person));
  await setBookingStatuses(
    event,
    (statuses) => isStillWanted() && store.dispatch(Events.sessionBookingStatus.set(statuses)),
    (bookings) => isStillWanted() && store.dispatch(Events.userBookingStatus.set(bookings)),
    event.eventVenueIndex,
  );
  if (isStillWanted()) navigation.navigate('eventRegistration');
}

/** Leads to the choice of sessions, after a login if need be. Fails as one of its requests fails. */
export async function handleRegister(
  event: EventDetailPage,
  navigation: ScreenNavigation,
  screenName: string | undefined,
): Promise<void> {
  AnalyticsLogger.logEvent(EventAnalyticsEvent.EVENT_REG, {
    content_type: SelectContentType.EVENT_DETAIL_REGISTER_CLICK,
    item_id: screenName,
  });
  if (await checkL2AuthLevel()) await navigateToEventRegistrationPage(event, navigation);
}
