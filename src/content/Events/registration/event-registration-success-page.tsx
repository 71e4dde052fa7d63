import { EventAnalyticsEvent, SelectContentType, UserRatingsPages } from '@contracts/analytics/vocabulary';
import { UserBookingStatus } from '@contracts/content/booking/booking-status';
import type { UserBooking } from '@contracts/content/booking/user-booking';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TrackedScrollview } from '@/analytics/tracked-scrollview';
import { withPageTracker } from '@/analytics/with-page-tracker';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps, ScreenNavigation } from '@/base/route-params';
import { store } from '@/base/store';
import { BlockButton, Card } from '@/design-system';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import { redirectOnApiError } from '@/shared/requests/redirect-on-api-error';
import { ScreenComponent } from '@/shared/widgets/screen-component';
import { UserRatingSection } from '@/user-ratings/user-rating-section';
import { eventScreenName } from '../browsing/event-screen-name';
import { CalendarEventsController } from '../calendar-events-controller';
import { eventDetailPageSelector, eventVenueConditionSelector } from '../event-detail-selectors';
import { type EventDetail, Events, type EventUserParticulars } from '../events-slice';
import {
  bookingResultSelector,
  eventRegistrationSuccessTranslationSelector,
  getBookingResultSelector,
  userParticularsSelector,
} from '../registration-result';
import { navigateToEventDetailsPage } from './leave-registration';
import { TopImage, WhatsNext } from './outcome-blocks';
import { prepareRegistration } from './prepare-registration';
import { Recordia } from './recordia';
import { eventCommonInfoSelector, eventMultipleInfoSelector } from './registration-list';
import { AggregatedEventContents, RegisteredSessions, UnsuccessfulSessions } from './session-summaries';
import { useOwnVenue } from './venue-statuses';

declare module '@/base/route-params' {
  interface RouteParams {
    /** The page reads the result of the registration from the store. */
    eventRegistrationSuccessPage: { disableBackPress: true };
  }
}

/** Returns the event for the calendar: the venue has only the booked sessions. */
function withBookedSessions(detail: EventDetail, venueIndex: number, results: readonly UserBooking[]): EventDetail {
  const booked = new Set(
    results.flatMap(({ sessionId, status }) => (status === UserBookingStatus.BOOKED ? sessionId : [])),
  );
  const eventVenues = detail.eventVenues.map((venue, index) =>
    index === venueIndex
      ? { ...venue, eventSessions: venue.eventSessions?.filter(({ sessionId = '' }) => booked.has(sessionId)) }
      : venue,
  );
  return { ...detail, eventVenues };
}

async function registerAnotherSession(navigation: ScreenNavigation, previous: EventUserParticulars): Promise<void> {
  if (await prepareRegistration(navigation, { previous })) {
    navigation.push('eventRegistration', { shouldResetSelectedSessions: true });
  }
}

function EventRegistrationSuccessPageView({ navigation }: { navigation: ScreenNavigation }) {
  const theme = useAppSelector(getTheme);
  const event = useAppSelector(eventDetailPageSelector);
  const condition = useAppSelector(eventVenueConditionSelector);
  const commonInfo = useAppSelector(eventCommonInfoSelector);
  const { availabilityInfo } = useAppSelector(eventMultipleInfoSelector);
  // Copied, because another registration may begin above this page.
  const [particulars] = useState(() => userParticularsSelector(store.getState()));
  const results = useAppSelector(bookingResultSelector);
  const { bookedSessionLabels, notBookedSessionLabels } = useAppSelector(getBookingResultSelector);
  const { top } = useSafeAreaInsets();
  usePageInstead(navigation, !event || !particulars || !results, 'events');
  useOwnVenue();
  if (!event || !condition || !commonInfo || !particulars || !results) return null;

  const translation = eventRegistrationSuccessTranslationSelector();
  const isOne = bookedSessionLabels.length === 1;
  const isPartial = notBookedSessionLabels.length > 0;
  const calendarButton = (title: string) =>
    CalendarEventsController.addToCalendarButton(
      title,
      withBookedSessions(event, event.eventVenueIndex, results),
      event.eventVenueIndex,
    );
  return (
    <View style={styles.page}>
      <TrackedScrollview theme={theme} contentContainerStyle={{ paddingTop: top + 24 }}>
        <TopImage theme={theme} translation={translation} displayUnsuccessfulSessions={isPartial} />
        <Recordia
          theme={theme}
          translation={translation}
          userParticulars={particulars}
          shouldNavigateRecordiaSection={false}
        />
        <AggregatedEventContents
          theme={theme}
          eventCommonInfo={commonInfo}
          eventVenueCondition={condition}
          displayMergedDetailsForMultiple={isOne}
          multipleInfoSessionLabels={bookedSessionLabels}
        />
        {isOne && calendarButton(translation.buttonAddToCalendar)}
        {bookedSessionLabels.length > 1 && (
          <>
            <RegisteredSessions theme={theme} sessionLabels={bookedSessionLabels} translation={translation} />
            {calendarButton(translation.buttonAddAllToCalendar)}
          </>
        )}
        {isPartial && (
          <UnsuccessfulSessions
            theme={theme}
            translation={translation}
            commonSessionLabel={commonInfo.sessionLabel}
            deltaSessionLabels={notBookedSessionLabels}
          />
        )}
        <View style={styles.next}>
          <WhatsNext theme={theme} translation={translation} />
        </View>
        {!isPartial && (
          <UserRatingSection page={UserRatingsPages.eventRegistrationSuccessPage} containerStyle={styles.rating} />
        )}
        <BlockButton
          theme={theme}
          title={translation.buttonDone}
          onPress={() => navigateToEventDetailsPage(navigation)}
        />
        {availabilityInfo.some(({ isNotBookable }) => isNotBookable === false) && (
          <Card.Button
            theme={theme}
            title={translation.buttonRegisterAnotherSession}
            accessibilityLabel={translation.buttonRegisterAnotherSession}
            onPress={() => void redirectOnApiError(() => registerAnotherSession(navigation, particulars), false)}
          />
        )}
      </TrackedScrollview>
      {CalendarEventsController.displayToastbar()}
    </View>
  );
}

const logSuccess = () =>
  AnalyticsLogger.logEvent(EventAnalyticsEvent.EVENT_REG, {
    content_type: SelectContentType.EVENT_REGISTRATION_SUCCESS,
    item_id: eventScreenName('eventRegistrationSuccessPage') ?? '',
  });

const PAUSE_BEFORE_LOG_MS = 500;

/** Step 3 of 3: shows which sessions were booked, and which weren't. The user can't go back to the form. */
class Page extends ScreenComponent<RouteScreenProps<'eventRegistrationSuccessPage'>> {
  private logTimer?: ReturnType<typeof setTimeout>;

  override componentDidAppear(): void {
    this.logTimer = setTimeout(() => bookingResultSelector(store.getState()) && logSuccess(), PAUSE_BEFORE_LOG_MS);
  }

  override componentWillUnmount(): void {
    super.componentWillUnmount();
    clearTimeout(this.logTimer);
    store.dispatch(Events.bookingResult.set(null));
  }

  override render(): ReactNode {
    return <EventRegistrationSuccessPageView navigation={this.props.navigation} />;
  }
}

export const EventRegistrationSuccessPage = withPageTracker()(Page);

const styles = StyleSheet.create({
  page: { flex: 1 },
  next: { marginVertical: 24 },
  rating: { marginBottom: 24 },
});
