import type { PreschoolDetailsDomain } from '@contracts/preschool/preschool-details';
import { PreschoolServiceModel } from '@contracts/preschool/preschool-enumerations';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector, useFlag } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { Scrollview, Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { useNotFoundInstead } from '@/navigation/helpers/use-page-instead';
import { openInMaps } from '@/shared/location/maps-link';
import { useMapPicture } from '@/shared/location/use-map-picture';
import { BookmarkEventSnackbar } from '../bookmarks/bookmark-event-snackbar';
import { openMoreInfoModal } from '../entry/more-info-modal';
import { FeesSection } from '../fees/fees-section';
import { knownPreschoolType } from '../results/result-texts';
import { filterSelector } from '../search-slice';
import { useSelectedPreschool } from '../use-selected-preschool';
import { AvailabilitySection } from './availability-section';
import { CertificationSection, openSchemeCertModal } from './certification-section';
import { ContactSection } from './contact-section';
import { lastUpdatedText } from './details-texts';
import { LicenceTenureModal, LicenceTenureSection } from './licence-tenure';
import { OperatingHoursSection } from './operating-hours-section';
import { SummarySection } from './summary-section';
import { FoodServedSection, MotherTongueSection, TransportationSection } from './text-sections';

declare module '@/base/route-params' {
  interface RouteParams {
    /** The user's previous page. It decides which type and fees are shown. After a search, the filter does. */
    psResultDetailsPage:
      | { isEnteredFromBookmark: boolean; isEnteredFromCRAI: boolean; isKinderGarten: boolean }
      | undefined;
  }
}

type PageProps = RouteScreenProps<'psResultDetailsPage'>;

/** Shows all details of a centre. `setSelectedPreschoolDetails` loads them before the page opens. */
export function ResultDetailsPage(props: PageProps) {
  const { distanceInKm, details } = useSelectedPreschool();
  useNotFoundInstead(props.navigation, !details);
  if (!details) return null;
  return (
    <View style={styles.page}>
      {/* The page may open again with another centre. The key then resets the scroll position and the map. */}
      <CentreDetails key={details.centreCode} {...props} details={details} distanceInKm={distanceInKm} />
      <BookmarkEventSnackbar />
    </View>
  );
}

type CentreDetailsProps = PageProps & { details: PreschoolDetailsDomain; distanceInKm: string | null };

function CentreDetails({ navigation, route, details, distanceInKm }: CentreDetailsProps) {
  const { isEnteredFromBookmark = false, isEnteredFromCRAI = false, isKinderGarten = false } = route.params ?? {};
  const theme = useAppSelector(getTheme);
  const filter = useAppSelector(filterSelector);
  const isVacancyHidden = useFlag('PRESCHOOL_SEARCH_HIDE_VACANCY');
  const [displayLicenceTenureModal, setDisplayLicenceTenureModal] = useState(false);
  const { serviceModel, location, certification } = details;
  const mapImageUrl = useMapPicture(location);
  const toggleLicenceModal = () => setDisplayLicenceTenureModal(!displayLicenceTenureModal);
  return (
    <>
      <Scrollview theme={theme} contentContainerStyle={styles.content}>
        {serviceModel === PreschoolServiceModel.KN && <KindergartenNotice theme={theme} />}
        <SummarySection
          {...details}
          theme={theme}
          preschoolType={knownPreschoolType(serviceModel, filter.types, isEnteredFromBookmark)}
          distanceInKm={distanceInKm}
          mapImageUrl={mapImageUrl}
          openInDefaultMapAppHandler={
            location && (() => void openInMaps({ latlng: location, name: details.centreAddress }))
          }
        />
        <ContactSection theme={theme} contact={details.contact} />
        <OperatingHoursSection theme={theme} {...details} />
        <View style={styles.fees}>
          <FeesSection
            {...details}
            theme={theme}
            filterSearch={filter}
            isEnteredFromBookmark={isEnteredFromBookmark}
            isEnteredFromCRAI={isEnteredFromCRAI}
            isKinderGarten={isKinderGarten}
            onFeesAndChargesClick={() => navigation.navigate('psFeesAndChargesPage')}
          />
        </View>
        <AvailabilitySection
          theme={theme}
          availability={isVacancyHidden ? [] : details.availability}
          toggleAvailabilityModal={() => openMoreInfoModal(navigation)}
        />
        <CertificationSection
          theme={theme}
          certification={certification}
          onOpenSchemeCertModal={() => openSchemeCertModal(navigation, { theme, certification })}
        />
        <MotherTongueSection theme={theme} motherTongue={details.motherTongue} />
        <FoodServedSection theme={theme} foodOffered={details.foodOffered} />
        <LicenceTenureSection
          theme={theme}
          licenceTenure={details.licenceTenure}
          toggleLicenceModal={toggleLicenceModal}
        />
        <TransportationSection theme={theme} transportation={details.transportation} />
        <Text.XSmall theme={theme} style={styles.lastUpdated}>
          {lastUpdatedText(details.lastUpdated)}
        </Text.XSmall>
      </Scrollview>
      <LicenceTenureModal
        testID="availability-modal"
        isVisible={displayLicenceTenureModal}
        toggleModal={toggleLicenceModal}
      />
    </>
  );
}

const KindergartenNotice = ({ theme }: { theme?: Theme }) => (
  <View
    testID="kindergarten-callout"
    style={[
      styles.notice,
      { backgroundColor: ThemeSelector.getThemeStyle(theme).ViewColors.Page.Secondary.Background },
    ]}
  >
    <Text.Body theme={theme} style={styles.noticeText}>
      Contact the centre directly to register for kindergarten programmes.
    </Text.Body>
  </View>
);

const TOP = 16;

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  content: { paddingTop: TOP },
  notice: { ...ViewStyles.FullWidth, marginTop: -TOP, paddingVertical: 16 },
  noticeText: { textAlign: 'center' },
  fees: { marginTop: 24 },
  lastUpdated: { marginTop: 16 },
});
