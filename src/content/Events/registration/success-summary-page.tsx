import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps, ScreenNavigation } from '@/base/route-params';
import { store } from '@/base/store';
import { ThemeSelector, ViewStyles } from '@/design-system';
import { withStickyNav } from '@/navigation/helpers/sticky-nav';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import { redirectedLoads } from '@/shared/loads/redirected-loads';
import { errorPageFor } from '@/shared/requests/error-page';
import { CalendarEventsController } from '../calendar-events-controller';
import {
  registeredEventDetailSelector,
  registeredEventVenueConditionSelector,
  selectedVenueIndexOfRegisteredEvent,
  selectedVenueIndexSelector,
} from '../event-detail-selectors';
import { activeLanguageSelector, Events } from '../events-slice';
import {
  eventRegistrationSuccessTranslationSelector,
  registerEventMultipleInfoStatusSelector,
} from '../registration-result';
import { type EarlierRegistration, loadRegistration } from './earlier-registration';
import { TopImage } from './outcome-blocks';
import { Recordia } from './recordia';
import { registeredEventCommonInfoSelector } from './registration-list';
import { AggregatedEventContents, RegisteredSessions } from './session-summaries';

declare module '@/base/route-params' {
  interface RouteParams {
    /** The transaction id of the booking. */
    'eventRegistration/successSummary': { id: string };
  }
}

const StickyScrollView = withStickyNav(ScrollView);

/** Shows an earlier registration. Messages open this page. */
export function EventRegistrationSuccessSummaryPage({
  navigation,
  route,
}: RouteScreenProps<'eventRegistration/successSummary'>) {
  const theme = useAppSelector(getTheme);
  const id = route.params?.id;
  usePageInstead(navigation, !id, 'events');
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View style={styles.page}>
      <StickyScrollView
        theme={theme}
        showBackButton
        style={{ backgroundColor: Background }}
        contentContainerStyle={styles.content}
      >
        {/* The `key` is needed because a message can open another registration on the same page. */}
        {id && <SummaryPageView key={id} id={id} navigation={navigation} />}
      </StickyScrollView>
      {CalendarEventsController.displayToastbar()}
    </View>
  );
}

interface SummaryPageViewProps {
  id: string;
  navigation: ScreenNavigation;
}

function useEarlierRegistration({ id, navigation }: SummaryPageViewProps) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [registration, setRegistration] = useState<EarlierRegistration>();
  const [loads] = useState(redirectedLoads);
  const hasFailed = useRef(false);

  const open = useEffectEvent(() =>
    loads.first({
      load: () => loadRegistration(id, activeLanguageSelector(store.getState())),
      store: (loaded) => {
        // Keeps the index as it is: it belongs to an event that may be open below this page.
        const venueIndex = selectedVenueIndexSelector(store.getState()) ?? 0;
        dispatch(Events.registeredDetail.set(loaded.detail, venueIndex));
        setRegistration(loaded);
      },
      onFailure: async (error) => {
        if (await errorPageFor(error)) hasFailed.current = true;
        else navigation.goBack();
      },
      onRetry: () => {
        hasFailed.current = false;
      },
    }),
  );
  useEffect(() => {
    void open();
    return () => loads.drop();
  }, [loads]);
  useEffect(() => {
    // The user has left the error page without a retry, and this page is empty.
    if (isFocused && hasFailed.current) navigation.goBack();
  }, [isFocused, navigation]);

  const stored = useAppSelector(registeredEventDetailSelector);
  // The page's selectors read the stored event. Show nothing while that is another one.
  return registration?.detail === stored ? registration : undefined;
}

function SummaryPageView(props: SummaryPageViewProps) {
  const theme = useAppSelector(getTheme);
  const condition = useAppSelector(registeredEventVenueConditionSelector);
  const commonInfo = useAppSelector(registeredEventCommonInfoSelector);
  const sessionLabels = useAppSelector((state) => registerEventMultipleInfoStatusSelector(state, []));
  const registration = useEarlierRegistration(props);
  if (!registration || !condition || !commonInfo) return null;

  const translation = eventRegistrationSuccessTranslationSelector();
  const isOne = sessionLabels.length === 1;
  const calendarButton = (title: string) =>
    CalendarEventsController.addToCalendarButton(title, registration.detail, selectedVenueIndexOfRegisteredEvent());
  const { Page, Section } = ThemeSelector.getThemeStyle(theme).ViewColors;
  return (
    <>
      <TopImage theme={theme} translation={translation} />
      <Recordia
        theme={theme}
        translation={translation}
        userParticulars={registration.particulars}
        shouldNavigateRecordiaSection={false}
      />
      <AggregatedEventContents
        theme={theme}
        eventCommonInfo={commonInfo}
        eventVenueCondition={condition}
        displayMergedDetailsForMultiple={isOne}
        multipleInfoSessionLabels={sessionLabels}
      />
      {isOne ? (
        <View style={[styles.strip, { backgroundColor: Page.Primary.Background, borderColor: Page.Primary.Border }]}>
          {calendarButton(translation.buttonAddToCalendar)}
        </View>
      ) : (
        <View style={[styles.sessions, { backgroundColor: Section.Secondary.Background }]}>
          <RegisteredSessions theme={theme} sessionLabels={sessionLabels} translation={translation} />
          {calendarButton(translation.buttonAddAllToCalendar)}
        </View>
      )}
    </>
  );
}

const FOOT = 40;

const styles = StyleSheet.create({
  page: { flex: 1 },
  // The navigation bar covers the top of the content.
  content: { flexGrow: 1, paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingTop: 58, paddingBottom: FOOT },
  strip: { ...ViewStyles.FullWidth, paddingVertical: 16, borderTopWidth: 1, borderBottomWidth: 1 },
  // Its background colour reaches the bottom of the page.
  sessions: { ...ViewStyles.FullWidth, flexGrow: 1, paddingTop: 16, paddingBottom: 16 + FOOT, marginBottom: -FOOT },
});
