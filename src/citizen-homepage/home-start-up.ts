import { FetchCasesFromZvqz } from '@contracts/municipal-feedback/case-routes';
import { useEffect } from 'react';
import { AsyncAuth } from '@/auth/async-auth';
import { useAppDispatch, useFlag } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { featureAnnouncementRequests } from '@/feature-announcement/feature-announcements-slice';
import { callOperation } from '@/shared/requests/call-operation';
import type { Token } from '@/shared/storage/token-storage';
import { useHasHadSession } from './home-session';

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

/** Starts background tasks when the home page opens. Without a session, most of them wait for the login. */
export function useHomePageWork(): void {
  const dispatch = useAppDispatch();
  const hasAnnouncements = useFlag('FEATURE_ANNOUNCEMENT');
  const hasCases = useFlag('SYNC_CIVLANE_CASES');
  const hasHadSession = useHasHadSession();
  useEffect(() => {
    if (!hasHadSession) return;
    AsyncAuth.create(getLatestCrqStatus)
      .executeInBackground()
      .catch(() => {});
  }, [hasHadSession]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: after the login, a refused request is repeated
  useEffect(() => {
    // Fails for guests, who have no announcements.
    if (hasAnnouncements) dispatch(featureAnnouncementRequests.getFeatureAnnouncementsRequest()).catch(() => {});
  }, [dispatch, hasAnnouncements, hasHadSession]);
  useEffect(() => {
    if (hasHadSession && hasCases) void syncCivlaneCases();
  }, [hasHadSession, hasCases]);
}
