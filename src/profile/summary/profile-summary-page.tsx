import { ProfileNewContentType } from '@contracts/analytics/vocabulary';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { withPageTracker } from '@/analytics/with-page-tracker';
import { toZonedDateTime } from '@/base/dates/date-helpers';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { rootNavigation } from '@/base/navigation-ref';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { store } from '@/base/store';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { CommonKeys, ProfileAndSettingsKeys, ProfileKeys } from '@/i18n/translation-keys';
import { withShowBottomTabOnFocus } from '@/navigation/helpers/bottom-tab-pages';
import { BOTTOM_TAB_HEIGHT } from '@/navigation/helpers/sizes';
import { touchArea } from '@/platform/ui/touch-area';
import { isEstavianOrPR, momentParameters } from '../display-helpers';
import { connections } from '../page-connections';
import { navigateToProfileAnnouncementModal } from '../profile-announcement-modal';
import type { ProfileDetails } from '../profile-details';
import { ProfilePage } from '../profile-page';
import {
  auventMaintenanceEndDateTimeDisplaySelector,
  isShowAtSummaryPageFinanceCardSelector,
  isShowAtSummaryPageIdentityCardSelector,
  recordiaMaintenanceEndDateTimeDisplaySelector,
  toggleIsShowAtSummaryPageFinanceCard,
  toggleIsShowAtSummaryPageIdentityCard,
} from '../profile-summary-slice';
import { BenefitsCard } from './benefits-card';
import { EmploymentCard } from './employment-card';
import { FamilyCard } from './family-card';
import { FinancesSection } from './finances-section';
import { IdentityCard } from './identity-card';
import { ProfileSummaryHeader } from './profile-summary-header';
import { trackerOf } from './section-tracker';
import { useProfileSummary } from './use-profile-summary';

const { IDENTITY_SECTION, EMPLOYMENT_SECTION, FAMILY_SECTION, GOVERNMENT_BENEFITS_SECTION } = ProfileNewContentType;

/** These pages close during an outage, because their data can't be updated. */
const FINANCE_PAGES: readonly (string | undefined)[] = ['financesPage', 'rvzContributionHistoryPage'];

interface LastRetrievedProps {
  theme: Theme;
  updatedAt?: Date;
  onPressSync: () => unknown;
}

function LastRetrieved({ theme, updatedAt, onPressSync }: LastRetrievedProps) {
  const moment = toZonedDateTime(updatedAt);
  const text = useTranslation(ProfileKeys.labelLastRetrieved, momentParameters(moment));
  const refresh = useTranslation(CommonKeys.refreshButtonText);
  const { ComponentColors, IconStyles } = ThemeSelector.getThemeStyle(theme);
  const { Background, Border } = ComponentColors.Button.Light;
  return (
    <View style={styles.retrieved}>
      <Text.XSmall theme={theme} style={styles.retrievedText}>
        {moment && text}
      </Text.XSmall>
      <TouchableOpacity
        testID="resync-button"
        accessibilityRole="button"
        accessibilityLabel={refresh}
        {...touchArea(4)}
        onPress={onPressSync}
        style={[styles.sync, { backgroundColor: Background, borderColor: Border }]}
      >
        <MaterialIcons name="refresh" style={IconStyles.AppIcons.Primary} />
      </TouchableOpacity>
    </View>
  );
}

interface CardsProps extends Pick<ReturnType<typeof useProfileSummary>, 'openPage' | 'onPressUnlockFinances'> {
  theme: Theme;
  details: ProfileDetails;
}

function Cards({ theme, details, openPage, onPressUnlockFinances }: CardsProps) {
  const dispatch = useAppDispatch();
  const hasBenefits = useAppSelector(connections.hasBenefits);
  const isIdentityShown = useAppSelector(isShowAtSummaryPageIdentityCardSelector);
  const areFinancesShown = useAppSelector(isShowAtSummaryPageFinanceCardSelector);
  const { personalDetails, passportDetails, contactDetails, employmentDetails, marriageRecord } = details;
  const isCitizenOrPR = isEstavianOrPR(details.residentialStatus);
  const family = { marriageRecord, childRecords: details.children, isEstavianOrPR: isCitizenOrPR };
  const identity = { personalDetails, passportDetails };
  return (
    <>
      <IdentityCard
        theme={theme}
        {...identity}
        toggleShowStatus={{
          isShow: isIdentityShown,
          onPress: () => dispatch(toggleIsShowAtSummaryPageIdentityCard()),
        }}
        onClick={() => openPage('identityPage', { ...identity, contactDetails, isEstavianOrPR: isCitizenOrPR })}
        trackerConfig={trackerOf(IDENTITY_SECTION)}
      />
      <FinancesSection
        theme={theme}
        isEstavianOrPR={isCitizenOrPR}
        hasRvzBalance={details.hasRvzBalance}
        rvzBalanceDetails={details.rvzBalanceDetails}
        rvzContributions={details.rvzContributions}
        assessableIncome={details.assessableIncome}
        toggleShowStatus={{
          isShow: areFinancesShown,
          onPress: () => dispatch(toggleIsShowAtSummaryPageFinanceCard()),
        }}
        onUnlock={onPressUnlockFinances}
        auventMaintenanceEndDateTimeDisplay={useAppSelector(auventMaintenanceEndDateTimeDisplaySelector)}
        recordiaMaintenanceEndDateTimeDisplay={useAppSelector(recordiaMaintenanceEndDateTimeDisplaySelector)}
        onHeaderClick={openPage}
      />
      <EmploymentCard
        theme={theme}
        employmentDetails={employmentDetails}
        isXQBUser={!isCitizenOrPR}
        onClick={() => openPage('employmentPage', { employmentDetails })}
        trackerConfig={trackerOf(EMPLOYMENT_SECTION)}
      />
      <FamilyCard
        theme={theme}
        {...family}
        onClick={() => openPage('familyPage', family)}
        trackerConfig={trackerOf(FAMILY_SECTION)}
      />
      <BenefitsCard
        theme={theme}
        hasBenefits={hasBenefits}
        isEstavianOrPR={isCitizenOrPR}
        handleClick={openPage}
        trackerConfig={trackerOf(GOVERNMENT_BENEFITS_SECTION)}
      />
    </>
  );
}

/** Closes the pages with the user's finances when an outage begins. */
function usePullBack({ navigation }: RouteScreenProps<'profileSummaryPage'>, isUnderMaintenance: boolean) {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isUnderMaintenance || isFocused) return;
    if (FINANCE_PAGES.includes(rootNavigation().getRoute()?.name)) navigation.navigate('profileSummaryPage');
  }, [navigation, isUnderMaintenance, isFocused]);
}

function Page(props: RouteScreenProps<'profileSummaryPage'>) {
  const theme = useAppSelector(getTheme);
  const title = useTranslation(ProfileAndSettingsKeys.titleProfile);
  const hasUnreadInbox = useAppSelector(connections.getTotalUnreadInboxCounts) > 0;
  const isAuventDown = useAppSelector(auventMaintenanceEndDateTimeDisplaySelector) !== null;
  const isRecordiaDown = useAppSelector(recordiaMaintenanceEndDateTimeDisplaySelector) !== null;
  const isUnderMaintenance = isAuventDown || isRecordiaDown;
  const { details, onPressSync, ...actions } = useProfileSummary(isUnderMaintenance);
  usePullBack(props, isUnderMaintenance);

  useEffect(() => {
    if (connections.shouldShowAnnouncement(store.getState())) navigateToProfileAnnouncementModal();
  }, []);

  return (
    <ProfilePage
      theme={theme}
      title={title}
      header={<ProfileSummaryHeader theme={theme} title={title} hasUnreadInbox={hasUnreadInbox} />}
      contentContainerStyle={styles.content}
    >
      {details && (
        <>
          <LastRetrieved theme={theme} updatedAt={details.updatedAt} onPressSync={onPressSync} />
          <Cards theme={theme} details={details} {...actions} />
        </>
      )}
    </ProfilePage>
  );
}

/** Shows the signed-in user's person data. Each card opens a page with details. */
export const ProfileSummaryPage = withShowBottomTabOnFocus(withPageTracker({ hasBottomNav: true })(Page));

const styles = StyleSheet.create({
  content: { paddingBottom: BOTTOM_TAB_HEIGHT + 40 },
  retrieved: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  retrievedText: { flex: 1 },
  sync: { padding: 6, borderWidth: 1, borderRadius: 4 },
});
