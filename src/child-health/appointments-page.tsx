import { elementsOf } from '@contracts/core/conversion';
import { DateUtils } from '@contracts/core/date-utils';
import { TEMP_SUBSCRIPTION_KEYS } from '@/auth/subscription-keys';
import { toLocalDate } from '@/base/dates/date-helpers';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import type { UserChild } from '@/profile/person-data/recordia-person';
import type { Token } from '@/shared/storage/token-storage';
import { AppointmentList } from './appointment-list';
import { getUpcomingAppointments, type JXQAppointment } from './child-health-client';
import { ChildPage } from './child-page';
import { logChildView } from './log-child-view';
import { useChildHealth } from './use-child-health';

declare module '@/base/route-params' {
  interface RouteParams {
    jxqAppointments: { title: string };
  }
}

async function getAllAppointments(token: Token, { birthCertNo, dob }: UserChild): Promise<JXQAppointment[]> {
  const { appointments } = await getUpcomingAppointments(token, birthCertNo, toLocalDate(dob));
  if (!appointments) throw new Error('The answer has no appointments');
  return elementsOf(appointments, 'appointments').map(({ dateTime, venue }) => ({
    date: DateUtils.toDate(dateTime) ?? undefined,
    address: venue,
  }));
}

/** Shows the upcoming appointments of one child at public healthcare institutions. */
export function AppointmentsPage(props: RouteScreenProps<'jxqAppointments'>) {
  const theme = useAppSelector(getTheme);
  const health = useChildHealth(props, {
    subscription: TEMP_SUBSCRIPTION_KEYS.APPOINTMENTS_PAGE,
    read: getAllAppointments,
    offersRetry: false,
    onOpen: () => logChildView('APPOINTMENT'),
  });
  return (
    <ChildPage {...health} theme={theme}>
      <AppointmentList isLoading={health.isLoadingRecords} appointments={health.records} theme={theme} />
    </ChildPage>
  );
}
