import { EventAnalyticsEvent, SelectContentType } from '@contracts/analytics/vocabulary';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps, ScreenNavigation } from '@/base/route-params';
import { translateContext } from '@/i18n/translate';
import { EventsKeys } from '@/i18n/translation-keys';
import { closeButton } from '@/navigation/helpers/header-buttons';
import { type WithScreenNameProps, withScreenName } from '@/navigation/helpers/screen-map';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { redirectOnApiError } from '@/shared/requests/redirect-on-api-error';
import { NavBarTitle } from '@/shared/widgets/nav-bar-title';
import { type EventAvailability, getBookableSessionIds } from '../../event-availability';
import { translationSelector } from '../../event-detail-selectors';
import type { EventVenueView } from '../../event-venue-view';
import { Events } from '../../events-slice';
import { prepareRegistration } from '../../registration/prepare-registration';
import { useOwnVenue, useTodaysPlaces } from '../../registration/venue-statuses';
import { EventNoLongerAvailablePageComponent } from '../event-no-longer-available-page';
import { eventScreenName } from '../event-screen-name';
import { EvenDetailsService } from './even-details-service';
import { EventDetailsPageView } from './event-details-page-view';

/** Lets the list of sessions close before the device's dialog opens. */
const CALENDAR_DELAY_MS = 500;

/**
 * Offers the registration although the places left could not be loaded. A tap on the button loads them again, and
 * reports a failure.
 */
function withUnknownPlaces(availability: EventAvailability, { eventSessions }: EventVenueView): EventAvailability {
  const isAvailable = getBookableSessionIds(eventSessions).length > 0;
  return { ...availability, registerButton: { isAvailable, text: translateContext(EventsKeys.eventRegisterButton) } };
}

/** Opens the choice of sessions, after a login if necessary. Rejects if one of the requests fails. */
async function handleRegister(navigation: ScreenNavigation): Promise<void> {
  AnalyticsLogger.logEvent(EventAnalyticsEvent.EVENT_REG, {
    content_type: SelectContentType.EVENT_DETAIL_REGISTER_CLICK,
    item_id: eventScreenName('eventDetails'),
  });
  const isReady = await prepareRegistration(navigation, {
    modalHeader: {
      headerLeft: ({ onPress }) => closeButton(onPress),
      headerTitle: () => <NavBarTitle title="Recordia" />,
    },
  });
  if (isReady) navigation.navigate('eventRegistration');
}

type Props = RouteScreenProps<'eventDetails'> & WithScreenNameProps;

/** Shows the event and venue in the store. Set them there before opening the page. */
export const EventDetailsPage = withScreenName(({ navigation, setScreenNameFn }: Props) => {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const ageGroup = useAppSelector(userProfileSelectors.getAgeGroup);
  const { eventDetail, eventVenueCondition, availability, places } = useOwnVenue();
  const translation = useAppSelector(translationSelector);
  const [service] = useState(() => new EvenDetailsService());
  const calendarTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useLayoutEffect(() => setScreenNameFn(() => eventScreenName('eventDetails')), [setScreenNameFn]);
  // Clears the selected sessions on each visit.
  useLayoutEffect(() => {
    dispatch(Events.eventRegistration.update([]));
  }, [dispatch]);
  useEffect(() => () => clearTimeout(calendarTimer.current), []);
  useTodaysPlaces();

  if (!eventDetail || !eventVenueCondition) return <EventNoLongerAvailablePageComponent />;
  const { title, id, type, eventVenueIndex, eventVenue } = eventDetail;
  return (
    <EventDetailsPageView
      key={`${id} ${eventVenueIndex}`}
      theme={theme}
      eventDetail={eventDetail}
      eventVenueCondition={eventVenueCondition}
      translation={translation}
      availability={places ? availability : withUnknownPlaces(availability, eventVenue)}
      handleRegister={() => void redirectOnApiError(() => handleRegister(navigation), false)}
      handleLocationOnPress={service.openInDefaultMapAppHandler(eventVenue.venue)}
      handleAddToCalendar={(session) => {
        clearTimeout(calendarTimer.current);
        calendarTimer.current = setTimeout(
          () => service.handleAddToCalendar(eventDetail, session, ageGroup),
          CALENDAR_DELAY_MS,
        );
      }}
      openEventExternalLinkHandler={() =>
        service.openEventExternalLinkHandler(title, eventVenue.eventSessions[0], eventVenueIndex, id, type)
      }
    />
  );
});
