import { ProfileNewContentType, ProfileNewIndividualContentType } from '@contracts/analytics/vocabulary';
import { StyleSheet, View } from 'react-native';
import { BaseCard } from '@/analytics/base-card';
import { withPageTracker } from '@/analytics/with-page-tracker';
import { withBiometricAuth } from '@/auth/with-biometric-auth';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { APStyleTitleCase, capitalizeTheFirstLetterOfEachWord } from '@/base/text';
import type { Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import ContentsRow from '../contents-row';
import { capitalizeLetterFollowingSymbols, checkNoInfoAvailable } from '../display-helpers';
import { useCardTitle, useSubject } from '../labels';
import type { EmploymentDetails } from '../profile-details';
import { ProfilePage } from '../profile-page';

const trackerConfig = {
  isTracking: true,
  analyticsParams: {
    itemId: ProfileNewIndividualContentType.LATEST_EMPLOYMENT_DETAILS,
    contentType: ProfileNewContentType.EMPLOYMENT_SECTION,
  },
};

/** Both texts come in capitals, so they are converted to title case. */
function EmploymentCard({ theme, employment, occupation }: Partial<EmploymentDetails> & { theme: Theme }) {
  const employer = capitalizeTheFirstLetterOfEachWord(employment);
  const work = capitalizeLetterFollowingSymbols(APStyleTitleCase(occupation), true);
  const rows = [
    { ...useSubject(ProfileKeys.labelEmployer), value: checkNoInfoAvailable(employer) },
    { ...useSubject(ProfileKeys.labelOccupation), value: checkNoInfoAvailable(work) },
  ];
  return (
    <BaseCard
      theme={theme}
      trackerConfig={trackerConfig}
      headerProps={useCardTitle(ProfileKeys.labelLatestEmploymentDetails)}
      items={[
        <View key="details" style={styles.rows}>
          {rows.map((row) => (
            <ContentsRow key={row.subjectEN} theme={theme} contents={[row]} />
          ))}
        </View>,
      ]}
    />
  );
}

/** Loads nothing itself: the profile's summary page passes the details. */
function Page({ navigation, route }: RouteScreenProps<'employmentPage'>) {
  const theme = useAppSelector(getTheme);
  const title = useTranslation(ProfileKeys.labelEmployment);
  const employmentDetails = route.params?.employmentDetails;
  usePageInstead(navigation, !employmentDetails, 'profileSummaryPage');
  return (
    <ProfilePage theme={theme} title={title}>
      {employmentDetails && <EmploymentCard theme={theme} {...employmentDetails} />}
    </ProfilePage>
  );
}

export const EmploymentPage = withPageTracker()(withBiometricAuth(Page));

const styles = StyleSheet.create({ rows: { gap: 16, paddingVertical: 20 } });
