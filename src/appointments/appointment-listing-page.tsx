import type { AppointmentApiDomain } from '@contracts/appointment/appointment-records';
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { NavigationManager } from '@/base/navigation-manager';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { type Snackbar, TabView, Text, ThemeSelector, ViewStyles } from '@/design-system';
import { type WithScreenNameProps, withScreenName } from '@/navigation/helpers/screen-map';
import { AppointmentCardList } from './appointment-card-list';
import { listingScreenName } from './appointment-listing-rules';
import { ProfileType } from './appointment-profiles';
import { appointmentsSelectors, type ListedType, setTabToFirstTab } from './appointments-slice';
import { SessionTimeoutSnackbar } from './session-timeout-snackbar';
import { useAppointmentListing } from './use-appointment-listing';

declare module '@/base/route-params' {
  interface RouteParams {
    /** Set by a page that has noticed the end of the session. The listing then tells the user. */
    appointmentListingPage: { callAuthLevelChangeOnFirstAppear?: boolean };
  }
}

const tabTitles = ['Upcoming', 'Past'] as const;

type Props = RouteScreenProps<'appointmentListingPage'> & WithScreenNameProps;

export const AppointmentListingPage = withScreenName((props: Props) => {
  const { navigation, route, setScreenNameFn } = props;
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const upcomingList = useAppSelector(appointmentsSelectors.getUpcomingList);
  const pastList = useAppSelector(appointmentsSelectors.getPastList);
  const upcomingHasUnread = useAppSelector(appointmentsSelectors.getUpcomingHasUnread);
  const pastHasUnread = useAppSelector(appointmentsSelectors.getPastHasUnread);
  const { name, type: profileType } = useAppSelector(appointmentsSelectors.getSelectedProfile);
  const tabToFirstTab = useAppSelector(appointmentsSelectors.getTabToFirstTab);
  const snackbar = useRef<Snackbar>(null);
  const listing = useAppointmentListing(props, () => snackbar.current?.show());

  // The tabs have already switched, so the request is reset.
  useEffect(() => {
    if (tabToFirstTab) dispatch(setTabToFirstTab(false));
  }, [tabToFirstTab, dispatch]);

  const isFirstTab = useRef(true);
  const showTab = (index: number) => {
    setScreenNameFn((it) => listingScreenName(it.name, tabTitles[index] ?? '', listing.getShownProfile()));
    // The first tab is logged together with the page.
    if (!isFirstTab.current) NavigationManager.logScreenName(route);
    isFirstTab.current = false;
  };

  const openAppointment = useCallback(
    (appointmentDetails: AppointmentApiDomain, type: ListedType) =>
      navigation.navigate('appointmentDetailsPage', { appointmentDetails, type }),
    [navigation],
  );
  const lists = {
    theme,
    name,
    isLoading: listing.isLoading,
    loadMore: listing.loadMore,
    onPressChangeProfile: listing.onPressChangeProfile,
    areCardsClickable: profileType === ProfileType.SELF,
    onPressCard: openAppointment,
  };
  const { ViewColors, ComponentColors } = ThemeSelector.getThemeStyle(theme);
  return (
    <View style={[styles.page, { backgroundColor: ViewColors.Page.Primary.Background }]}>
      <Text.H1
        {...testPropsWithTestIdByOS('appointments-title')}
        theme={theme}
        accessibilityRole="header"
        style={styles.title}
      >
        Appointments
      </Text.H1>
      <TabView
        theme={theme}
        tabTitles={tabTitles}
        swipeEnabled={false}
        inactiveTabStyle={{ color: ComponentColors.Tab.Primary.Text }}
        showSuperScriptBadges={[upcomingHasUnread, pastHasUnread]}
        resetToFirstTab={tabToFirstTab}
        onNavStateIndexChange={showTab}
      >
        <AppointmentCardList {...lists} type="upcoming" list={upcomingList} />
        <AppointmentCardList {...lists} type="past" list={pastList} />
      </TabView>
      <SessionTimeoutSnackbar ref={snackbar} theme={theme} />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  title: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingBottom: 16 },
});
