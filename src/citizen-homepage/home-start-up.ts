import { FetchCasesFromZvqz } from '@contracts/municipal-feedback/case-routes';
import { useEffect } from 'react';
import { AsyncAuth } from '@/auth/async-auth';
import { useAppDispatch, useFlag } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { featureAnnouncementRequests } from '@/feature-announcement/feature-announcements-slice';
import { callOperation } from '@/shared/requests/call-operation';
import type { Token } from '@/shared/storage/token-storage';

const UpdateCrqStatus = {
  method: 'POST',
  route: 'birth-registration-v2/api/applications/application-status/crq/update-status/v1',
} as const;

/** Has the birth registration look up how far the user's applications are. */
const getLatestCrqStatus = (token: Token) => callOperation(UpdateCrqStatus, { token, body: {} });

async function syncCivlaneCases(): Promise<void> {
  Logger.info('Syncing Civlane cases');
  try {
    await AsyncAuth.create((token) => callOperation(FetchCasesFromZvqz, { token })).executeInBackground();
  } catch (error) {
    Logger.error('Error syncing Civlane cases', error);
  }
}

/** What the backend and the announcements are to do once the user is on the home page. Nothing waits for it. */
export function useHomePageWork(): void {
  const dispatch = useAppDispatch();
  const hasAnnouncements = useFlag('FEATURE_ANNOUNCEMENT');
  const hasCases = useFlag('SYNC_CIVLANE_CASES');
  useEffect(() => {
    AsyncAuth.create(getLatestCrqStatus)
      .executeInBackground()
      .catch(() => {});
  }, []);
  useEffect(() => {
    // A guest has none.
    if (hasAnnouncements) dispatch(featureAnnouncementRequests.getFeatureAnnouncementsRequest()).catch(() => {});
  }, [dispatch, hasAnnouncements]);
  useEffect(() => {
    if (hasCases) void syncCivlaneCases();
  }, [hasCases]);
}
