import { HomepageContentType } from '@contracts/analytics/vocabulary';
import { AppointmentType } from '@contracts/appointment/appointment-enumerations';
import type { AppointmentApiDomain } from '@contracts/appointment/appointment-records';
import { HomepageComponents } from '@contracts/personalise/homepage-components';
import { StyleSheet, View } from 'react-native';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import { AppointmentCard } from '@/appointments/appointment-card';
import { ownProfile } from '@/appointments/appointment-profiles';
import { transformAppointmentSummaryToAppointmentCardProps } from '@/appointments/appointment-texts';
import { setSelectedProfile } from '@/appointments/appointments-slice';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { navigateToRoute } from '@/base/root-routes';
import { type Theme, ThemeSelector } from '@/design-system';
import { StretchedSkeleton } from '@/explore/sections/content-loaders';
import { CustomizedHorizontalSlider } from '@/explore/sections/customized-horizontal-slider';
import { SectionHeader } from '@/explore/sections/section-header';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { LoadState } from '@/shared/loads/load-state';
import { useIsFailureForced } from '@/shared/widgets/try-again-component';
import { CHPRetrySection } from '../chp-retry-section';
import { logPress, logSeeAll } from '../log-press';
import { useUpcomingAppointments } from './use-upcoming-appointments';

interface AppointmentsProps {
  theme: Theme;
  isSenior: boolean;
}

const SECTION_TITLE = 'Upcoming appointments';
const section = HomepageComponents.APPOINTMENTS;
const contentType = HomepageContentType.APPOINTMENTS;

const TrackedCard = withComponentTracker()(AppointmentCard);

function openAppointment(appointment: AppointmentApiDomain, index: number) {
  logPress(section, { content_type: contentType, item_id: String(appointment.id), item_index: String(index) });
  navigateToRoute('appointmentDetailsPage', { appointmentDetails: appointment, type: AppointmentType.UPCOMING });
}

const blocks = [
  { x: 20, y: 20, width: 220, height: 24 },
  { x: 20, y: 64, width: 326, height: 132 },
];

export const Appointments = withComponentTracker()(function Appointments({ theme, isSenior }: AppointmentsProps) {
  const dispatch = useAppDispatch();
  const name = useAppSelector(userProfileSelectors.getRecordiaName);
  const { appointmentList, loadState, retry } = useUpcomingAppointments();
  const isFailureForced = useIsFailureForced();
  if (loadState === LoadState.LOADING) {
    return <StretchedSkeleton height={220} blocks={blocks} testID="appointments-content-loader" />;
  }
  if (isFailureForced || loadState === LoadState.ERROR) {
    return <CHPRetrySection theme={theme} title={SECTION_TITLE} onRefresh={retry} />;
  }
  if (appointmentList.length === 0) return null;

  /** A child may still be selected from the last visit to the listing. */
  const selectOwnProfile = () => dispatch(setSelectedProfile(ownProfile(name)));
  const openListing = () => {
    logSeeAll(section);
    selectOwnProfile();
    navigateToRoute('appointmentListingPage', { callAuthLevelChangeOnFirstAppear: false });
  };
  const { Light_4, Light_5 } = ThemeSelector.getThemeAttributes(theme).colors.ColorGroup;
  const kept = appointmentList.filter(({ isCancelled }) => !isCancelled);
  return (
    <View testID="root-container">
      <CustomizedHorizontalSlider
        theme={theme}
        backgroundColor={Light_5}
        itemGapWidth={8}
        imageToScreenRatio={0.85}
        titleComponent={() => (
          <SectionHeader
            title={SECTION_TITLE}
            testIdPrefix="appointments"
            seeAllAccessibility="View all upcoming appointments"
            onPressSeeAll={openListing}
            containerStyle={styles.header}
          />
        )}
        data={kept.map((appointment, index) => (
          <View key={appointment.id} style={[styles.frame, { borderColor: Light_4 }]}>
            <TrackedCard
              {...transformAppointmentSummaryToAppointmentCardProps(appointment)}
              isHighlighted={false}
              isCompressedStyle
              theme={theme}
              isSenior={isSenior}
              testID={`appointments-card-${index}`}
              listOrderAccessibility={`${index + 1} of ${kept.length}`}
              onPress={() => {
                selectOwnProfile();
                openAppointment(appointment, index);
              }}
              trackerConfig={{
                isTracking: true,
                analyticsParams: { itemId: String(appointment.id), section, contentType },
              }}
            />
          </View>
        ))}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  header: { paddingHorizontal: 20, paddingTop: 20, paddingBottom: 12 },
  frame: { borderWidth: 4, borderRadius: 8, backgroundColor: '#FFFFFF', overflow: 'hidden' },
});
