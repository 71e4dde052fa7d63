import { EventAnalyticsEvent, SelectContentType } from '@contracts/analytics/vocabulary';
import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { Text, type Theme } from '@/design-system';
import { translateContext } from '@/i18n/translate';
import { EventsKeys } from '@/i18n/translation-keys';
import { PageContainer } from '@/navigation/helpers/page-container';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import { HairlineDivider } from '@/shared/widgets/hairline-divider';
import { SessionInfo } from '../browsing/session-info';
import { eventVenueConditionSelector, translationSelector } from '../event-detail-selectors';
import type { EventVenueCondition } from '../event-venue-view';
import { Events } from '../events-slice';
import { EventFullAlert, EventRegisteredAlert } from './registration-alerts';
import {
  areAllRegistered,
  type EventCommonInfo,
  type EventMultipleInfo,
  eventCommonInfoSelector,
  eventMultipleInfoSelector,
  getSelectedEventRegistrations,
  isEventFull,
  withSessionPressed,
} from './registration-list';
import { Sessions } from './sessions';
import { Title } from './title';
import { useOwnVenue, useTodaysPlaces } from './venue-statuses';

declare module '@/base/route-params' {
  interface RouteParams {
    /** Clears the selection for another registration at the same event. */
    eventRegistration: { shouldResetSelectedSessions?: boolean } | undefined;
  }
}

/** Checks both reasons why the user may be unable to choose any session. */
function obstaclesIn({ eventRegistrationList, userBookingStatus, bookingStatus }: EventMultipleInfo) {
  const sessionIds = eventRegistrationList.map(({ sessionId }) => sessionId);
  return {
    areAllSessionsRegistered: areAllRegistered(sessionIds, userBookingStatus),
    isFull: isEventFull(eventRegistrationList, bookingStatus),
  };
}

/** Step 1 of 3: the user chooses sessions. Before opening this page, call `prepareRegistration`. */
export function EventRegistrationPage({ navigation, route }: RouteScreenProps<'eventRegistration'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const eventVenueCondition = useAppSelector(eventVenueConditionSelector);
  const eventCommonInfo = useAppSelector(eventCommonInfoSelector);
  const eventMultipleInfo = useAppSelector(eventMultipleInfoSelector);
  // Checked only when the page opens. Sessions that fill up later say so in their rows.
  const [{ areAllSessionsRegistered, isFull }] = useState(() => obstaclesIn(eventMultipleInfo));
  usePageInstead(navigation, !eventCommonInfo, 'events');
  useOwnVenue();
  useTodaysPlaces();

  const open = useEffectEvent(() => {
    // Clears the list, so that the selector creates a new one. There a venue's only session is already selected, since
    // the page has no checkbox for it.
    if (route.params?.shouldResetSelectedSessions) dispatch(Events.eventRegistration.update([]));
  });
  useLayoutEffect(() => {
    open();
    return () => {
      dispatch(Events.eventRegistration.update([]));
      dispatch(Events.userBookingStatus.reset());
    };
  }, [dispatch]);

  if (!eventCommonInfo || !eventVenueCondition) return null;
  if (areAllSessionsRegistered) return <EventRegisteredAlert navigation={navigation} />;
  if (isFull) return <EventFullAlert navigation={navigation} />;

  const { eventRegistrationList } = eventMultipleInfo;
  const selected = getSelectedEventRegistrations(eventRegistrationList);
  const handleNextBtn = () => {
    AnalyticsLogger.logEvent(EventAnalyticsEvent.EVENT_REG, {
      content_type: SelectContentType.EVENT_SESSION_REGISTER_CLICK,
      item_id: selected.map(({ sessionId }) => sessionId).join(),
    });
    navigation.push('eventRegistrationUserParticulars');
  };
  return (
    <EventRegistrationPageView
      {...{ theme, eventVenueCondition, eventCommonInfo, eventMultipleInfo, handleNextBtn }}
      showNextBtn={selected.length > 0}
      onSelect={(index, allowBulkBooking) =>
        dispatch(Events.eventRegistration.update(withSessionPressed(eventRegistrationList, index, allowBulkBooking)))
      }
    />
  );
}

interface EventRegistrationPageViewProps {
  theme: Theme;
  eventVenueCondition: EventVenueCondition;
  eventCommonInfo: EventCommonInfo;
  eventMultipleInfo: EventMultipleInfo;
  onSelect: (index: number, allowBulkBooking: boolean) => void;
  showNextBtn: boolean;
  handleNextBtn: () => void;
}

function EventRegistrationPageView(props: EventRegistrationPageViewProps) {
  const { theme, eventVenueCondition, eventCommonInfo, eventMultipleInfo } = props;
  const translation = useAppSelector(translationSelector);
  const { title, venueName, venueDesc, sessionLabel, availabilityInfo } = eventCommonInfo;
  const { selectSessionsLabel, selectASessionLabel, programmeLabel } = translation;
  return (
    <PageContainer
      theme={theme}
      header={translateContext(EventsKeys.labelRegistration)}
      totalSteps={3}
      currentStep={1}
      showNextButton={props.showNextBtn}
      nextButtonLabel={translateContext(EventsKeys.buttonNext)}
      nextButtonOnPressHandler={props.handleNextBtn}
      buttonStyle={styles.button}
    >
      <Title {...{ theme, title, venueName, venueDesc }} />
      {eventVenueCondition.hasCommonDetails && (
        <>
          <Text.H4 theme={theme} accessibilityRole="header" style={styles.heading}>
            {programmeLabel}
          </Text.H4>
          <SessionInfo theme={theme} sessionLabel={sessionLabel} availability={availabilityInfo} />
        </>
      )}
      {eventVenueCondition.hasMultipleSession && (
        <>
          <Text.H4 theme={theme} accessibilityRole="header" style={styles.heading}>
            {eventMultipleInfo.allowBulkBooking ? selectSessionsLabel : selectASessionLabel}
          </Text.H4>
          <HairlineDivider />
          <Sessions {...eventMultipleInfo} theme={theme} translation={translation} onPress={props.onSelect} />
        </>
      )}
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: 16, marginBottom: 16 },
  button: { marginTop: 32 },
});
