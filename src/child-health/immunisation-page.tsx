import { TEMP_SUBSCRIPTION_KEYS } from '@/auth/subscription-keys';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import type { UserChild } from '@/profile/person-data/recordia-person';
import { getAllImmunisationRecords } from './child-health-client';
import { ChildPage } from './child-page';
import { ImmunisationRecordList } from './immunisation-record-list';
import { logChildView } from './log-child-view';
import { useChildHealth } from './use-child-health';

declare module '@/base/route-params' {
  interface RouteParams {
    jxqImmunisation: { title: string };
  }
}

export function ImmunisationPage(props: RouteScreenProps<'jxqImmunisation'>) {
  const theme = useAppSelector(getTheme);
  const health = useChildHealth(props, {
    subscription: TEMP_SUBSCRIPTION_KEYS.IMMUNISATION_PAGE,
    read: (token, { birthCertNo }) => getAllImmunisationRecords(token, birthCertNo),
    offersRetry: true,
  });
  const updateSelectedChild = (child: UserChild) => {
    if (child.birthCertNo === health.selectedChild?.birthCertNo) return;
    logChildView('IMMUNISATION');
    health.updateSelectedChild(child);
  };
  return (
    <ChildPage {...health} updateSelectedChild={updateSelectedChild} theme={theme}>
      <ImmunisationRecordList isLoading={health.isLoadingRecords} immunisationRecords={health.records} theme={theme} />
    </ChildPage>
  );
}
