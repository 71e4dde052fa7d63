import { withPageTracker } from '@/analytics/with-page-tracker';
import { withBiometricAuth } from '@/auth/with-biometric-auth';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { useTranslation } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import { toShowMarriageRecord } from '../display-helpers';
import { useCardTitle } from '../labels';
import type { RecordedChild } from '../person-data/recordia-person';
import { ProfilePage } from '../profile-page';
import ChildRecords from './child-records';
import MarriageRecords from './marriage-records';

/** Loads nothing itself: the profile's summary page passes the records. */
function Page({ navigation, route }: RouteScreenProps<'familyPage'>) {
  const theme = useAppSelector(getTheme);
  const title = useTranslation(ProfileKeys.labelFamily);
  const { marriageRecord, childRecords, isEstavianOrPR = false } = route.params ?? {};
  usePageInstead(navigation, !Array.isArray(childRecords), 'profileSummaryPage');
  // A deep link can pass anything.
  const children: readonly RecordedChild[] = Array.isArray(childRecords) ? childRecords : [];
  const sections = [
    {
      ...useCardTitle(ProfileKeys.labelChildrenBirthRecords),
      childList: children.filter((child) => !child.isSponsoredChild),
    },
    {
      ...useCardTitle(ProfileKeys.labelSponsoredChildren),
      childList: children.filter((child) => child.isSponsoredChild),
    },
  ];
  return (
    <ProfilePage theme={theme} title={title}>
      {marriageRecord && toShowMarriageRecord(marriageRecord, isEstavianOrPR) && (
        <MarriageRecords theme={theme} marriageRecord={marriageRecord} />
      )}
      {sections
        .filter(({ childList }) => childList.length > 0)
        .map((section) => (
          <ChildRecords key={section.titleEN} theme={theme} {...section} />
        ))}
    </ProfilePage>
  );
}

export const FamilyPage = withPageTracker()(withBiometricAuth(Page));
