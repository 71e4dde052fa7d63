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
import { useTodaysPlaces } from './venue-statuses';

declare module '@/base/route-params' {
  interface RouteParams {
    /** Clears the selection for another registration at the same event. */
    eventRegistration: { shouldResetSelectedSessions?: boolean } | undefined;
  }
}

/** Returns the reason why the user can't choose any session, if there is one. */
function obstacleIn({ eventRegistrationList, userBookingStatus, bookingStatus }: EventMultipleInfo) {
  const sessionIds = eventRegistrationList.map(({ sessionId }) => sessionId);
  if (areAllRegistered(sessionIds, userBookingStatus)) return 'registered';
  return isEventFull(eventRegistrationList, bookingStatus) ? 'full' : undefined;
}

/** Step 1 of 3: the user chooses sessions. Before opening this page, call `prepareRegistration`. */
export function EventRegistrationPage({ navigation, route }: RouteScreenProps<'eventRegistration'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const condition = useAppSelector(eventVenueConditionSelector);
  const commonInfo = useAppSelector(eventCommonInfoSelector);
  const multipleInfo = useAppSelector(eventMultipleInfoSelector);
  // Checked only when the page opens. Sessions that fill up later say so in their rows.
  const [obstacle] = useState(() => obstacleIn(multipleInfo));
  usePageInstead(navigation, !commonInfo, 'events');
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

  if (!commonInfo || !condition) return null;
  if (obstacle === 'registered') return <EventRegisteredAlert navigation={navigation} />;
  if (obstacle === 'full') return <EventFullAlert navigation={navigation} />;

  const { eventRegistrationList } = multipleInfo;
  const selected = getSelectedEventRegistrations(eventRegistrationList);
  const goOn = () => {
    AnalyticsLogger.logEvent(EventAnalyticsEvent.EVENT_REG, {
      content_type: SelectContentType.EVENT_SESSION_REGISTER_CLICK,
      item_id: selected.map(({ sessionId }) => sessionId).join(),
    });
    navigation.push('eventRegistrationUserParticulars');
  };
  return (
    <PageContainer
      theme={theme}
      header={translateContext(EventsKeys.labelRegistration)}
      totalSteps={3}
      currentStep={1}
      showNextButton={selected.length > 0}
      nextButtonLabel={translateContext(EventsKeys.buttonNext)}
      nextButtonOnPressHandler={goOn}
      buttonStyle={styles.button}
    >
      <SessionSelection
        {...{ theme, condition, commonInfo, multipleInfo }}
        onSelect={(index, allowBulkBooking) =>
          dispatch(Events.eventRegistration.update(withSessionPressed(eventRegistrationList, index, allowBulkBooking)))
        }
      />
    </PageContainer>
  );
}

interface SelectionProps {
  theme: Theme;
  condition: EventVenueCondition;
  commonInfo: EventCommonInfo;
  multipleInfo: EventMultipleInfo;
  onSelect: (index: number, allowBulkBooking: boolean) => void;
}

function SessionSelection({ theme, condition, commonInfo, multipleInfo, onSelect }: SelectionProps) {
  const translation = useAppSelector(translationSelector);
  const { title, venueName, venueDesc, sessionLabel, availabilityInfo } = commonInfo;
  const { selectSessionsLabel, selectASessionLabel, programmeLabel } = translation;
  return (
    <>
      <Title {...{ theme, title, venueName, venueDesc }} />
      {condition.hasCommonDetails && (
        <>
          <Text.H4 theme={theme} accessibilityRole="header" style={styles.heading}>
            {programmeLabel}
          </Text.H4>
          <SessionInfo theme={theme} sessionLabel={sessionLabel} availability={availabilityInfo} />
        </>
      )}
      {condition.hasMultipleSession && (
        <>
          <Text.H4 theme={theme} accessibilityRole="header" style={styles.heading}>
            {multipleInfo.allowBulkBooking ? selectSessionsLabel : selectASessionLabel}
          </Text.H4>
          <HairlineDivider />
          <Sessions {...multipleInfo} theme={theme} translation={translation} onPress={onSelect} />
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: 16, marginBottom: 16 },
  button: { marginTop: 32 },
});
