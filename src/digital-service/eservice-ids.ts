import { type EnumValue, enumOf } from '@contracts/core/enumerations';
import type { NavigationAction } from '@contracts/core/navigation-action';
import { logger } from '@/base/logger';
import { _apiClientWithTimeout } from '@/shared/requests/api-client';

/** E-services that are also native features of the app. */
export const EserviceContentId = enumOf({
  service20: 'service-20',
  service21: 'service-21',
  service22: 'service-22',
  service23: 'service-23',
  service24: 'service-24',
  service27: 'service-27',
  service28: 'service-28',
  service29: 'service-29',
  service30: 'service-30',
});
export type EserviceContentId = EnumValue<typeof EserviceContentId>;

/** What the app reads of an e-service that it asks for by content id. */
export interface EServiceRecord {
  /** The uuid, by which the analytics know the e-service. */
  id?: string;
  currentStatus?: string;
  action?: NavigationAction;
  eserviceGroupId?: string;
}

const client = _apiClientWithTimeout();

/** The backend spells the path so. */
const PATH = 'content/api/v2/queryESeriveByContentID/';

export const getServiceByContentId = (contentId: string): Promise<EServiceRecord> =>
  client.getWithAuthHeaders(PATH + encodeURIComponent(contentId), null);

export async function getServiceUuidByContentId(contentId: string): Promise<string | null> {
  try {
    return (await getServiceByContentId(contentId)).id ?? null;
  } catch (error) {
    logger.error(error, `getServiceIdByContentId api failed for content id: ${contentId}`);
    return null;
  }
}

const uuids: Record<string, string | null> = {};

/** The uuid of each content id; null where the look-up failed, empty until all look-ups are done. */
export const getEServiceUUIdStorage = (): Readonly<Record<string, string | null>> => uuids;

/** Starts the look-ups and doesn't wait for them. */
export async function fetchAndStoreEServiceUuid(): Promise<void> {
  const contentIds = EserviceContentId.fn.values();
  void Promise.all(contentIds.map(getServiceUuidByContentId)).then((found) => {
    for (const [index, contentId] of contentIds.entries()) uuids[contentId] = found[index] ?? null;
  });
}
