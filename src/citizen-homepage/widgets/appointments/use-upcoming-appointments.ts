import { AppointmentType } from '@contracts/appointment/appointment-enumerations';
import type { AppointmentApiDomain } from '@contracts/appointment/appointment-records';
import { useEffect, useEffectEvent, useState } from 'react';
import { getAppointmentList } from '@/appointments/appointments-client';
import { countUnreadAppointments } from '@/appointments/appointments-loading';
import { AsyncAuth } from '@/auth/async-auth';
import { useAppDispatch } from '@/base/hooks';
import { LoadState } from '@/shared/loads/load-state';
import { RetryCondition } from '@/shared/requests/async-action';

const CONTENT_SIZE = 3;

const upcoming = () =>
  AsyncAuth.create((token) => getAppointmentList(token, 0, CONTENT_SIZE, AppointmentType.UPCOMING, false)).options({
    showLoadingModal: false,
    retry: RetryCondition.NONE,
  });

/** Loads the user's next appointments. Only a retry may open a login. */
export function useUpcomingAppointments() {
  const dispatch = useAppDispatch();
  const [appointmentList, setAppointmentList] = useState<readonly AppointmentApiDomain[]>([]);
  const [loadState, setLoadState] = useState<LoadState>(LoadState.LOADING);

  async function load(list: Promise<{ appointmentList: AppointmentApiDomain[] } | null>) {
    setLoadState(LoadState.LOADING);
    try {
      setAppointmentList((await list)?.appointmentList ?? []);
      setLoadState(LoadState.DONE);
    } catch {
      setAppointmentList([]);
      setLoadState(LoadState.ERROR);
    }
  }
  const loadFirst = useEffectEvent(async () => {
    await load(upcoming().executeInBackground());
    await dispatch(countUnreadAppointments());
  });
  useEffect(() => void loadFirst(), []);

  return { appointmentList, loadState, retry: () => load(upcoming().execute()) };
}
