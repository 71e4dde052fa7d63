import {
  AddUserShownFeatureAnnouncementRequestBodyApiDomain,
  addUserShownFeatureAnnouncementServiceApi,
  getFeatureAnnouncementServiceApi,
} from '@contracts/person-data/feature-announcements';
import { AsyncAuth } from '@/auth/async-auth';
import { isAsyncActionError, isHttpError } from '@/base/async-errors';
import { Logger } from '@/base/logger';
import { reasonOf } from '@/base/unknown-values';
import { callOperation } from '@/shared/requests/call-operation';

interface DueAnnouncements {
  hasErrorLoading: boolean;
  announcements: string[];
}

/** For the log. Leaves out the request, because its headers contain the session token. */
function describe(error: unknown): string {
  if (isHttpError(error)) {
    const { type, httpCode, errorCode, message } = error;
    return JSON.stringify({ type, httpCode, errorCode, message });
  }
  return JSON.stringify({ type: isAsyncActionError(error) ? error.type : undefined, message: reasonOf(error) });
}

const namesOf = (data: unknown): string[] =>
  Array.isArray(data) ? data.filter((name): name is string => typeof name === 'string') : [];

/** Loads the announcements that the user hasn't seen yet. Throws if another user has signed in meanwhile. */
export async function getFeatureAnnouncements(): Promise<DueAnnouncements | null> {
  const result = await AsyncAuth.create(async (token): Promise<DueAnnouncements> => {
    try {
      const announcements = namesOf(await callOperation(getFeatureAnnouncementServiceApi, { token }));
      return { hasErrorLoading: false, announcements };
    } catch (error) {
      Logger.warn(`Error on loading feature announcements: ${describe(error)}`);
      return { hasErrorLoading: true, announcements: [] };
    }
  }).executeInBackground();
  Logger.debug(`getFeatureAnnouncements result=${JSON.stringify(result)}`);
  return result;
}

/** Tells the backend that the user has seen an announcement. */
export async function setFeatureAnnouncementShown(featureName: string): Promise<void> {
  await AsyncAuth.create(async (token) => {
    Logger.debug('>>> Calling addUserShownFeatureAnnouncementServiceApi');
    const body = new AddUserShownFeatureAnnouncementRequestBodyApiDomain({ featureName });
    try {
      await callOperation(addUserShownFeatureAnnouncementServiceApi, { token, body });
    } catch (error) {
      Logger.warn(`Error setting feature announcements seen: ${describe(error)}`);
    }
  }).executeInBackground();
}
