import { FetchCasesFromZvqz } from '@contracts/municipal-feedback/case-routes';
import { useEffect } from 'react';
import { AsyncAuth } from '@/auth/async-auth';
import { AuthLevel } from '@/auth/auth-level';
import { useAuthLevel } from '@/auth/use-auth-level';
import { useAppDispatch, useFlag } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { featureAnnouncementRequests } from '@/feature-announcement/feature-announcements-slice';
import { callOperation } from '@/shared/requests/call-operation';
import type { Token } from '@/shared/storage/token-storage';

const UpdateCrqStatus = {
  method: 'POST',
  route: 'birth-registration-v2/api/applications/application-status/crq/update-status/v1',
} as const;

/** Makes the birth registration service update the status of the user's applications. */
export const getLatestCrqStatus = (token: Token) => callOperation(UpdateCrqStatus, { token, body: {} });

/** Makes the backend update the user's cases from the external case system. */
export async function syncCasesFromZvqz(): Promise<void> {
  await AsyncAuth.create((token) => callOperation(FetchCasesFromZvqz, { token })).executeInBackground();
}

async function syncCivlaneCases(): Promise<void> {
  Logger.info('Syncing Civlane cases');
  try {
    await syncCasesFromZvqz();
  } catch (error) {
    Logger.error('Error syncing Civlane cases', error);
  }
}

/** Starts background tasks when the home page opens, and those for signed-in users also after a login. */
export function useHomePageWork(): void {
  const dispatch = useAppDispatch();
  const hasAnnouncements = useFlag('FEATURE_ANNOUNCEMENT');
  const hasCases = useFlag('SYNC_CIVLANE_CASES');
  const hasSession = useAuthLevel() === AuthLevel.L2;
  useEffect(() => {
    if (!hasSession) return;
    AsyncAuth.create(getLatestCrqStatus)
      .executeInBackground()
      .catch(() => {});
  }, [hasSession]);
  useEffect(() => {
    // Fails for guests, who have no announcements.
    if (hasAnnouncements) dispatch(featureAnnouncementRequests.getFeatureAnnouncementsRequest()).catch(() => {});
  }, [dispatch, hasAnnouncements]);
  useEffect(() => {
    if (hasSession && hasCases) void syncCivlaneCases();
  }, [hasSession, hasCases]);
}
