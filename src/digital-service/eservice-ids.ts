import { EServiceApiDomain } from '@contracts/content/content-records';
import { type EnumValue, enumOf, toDomain } from '@contracts/core';
import { logger } from '@/base/logger';
import { _apiClientWithTimeout } from '@/shared/requests/api-client';
import { callOperation } from '@/shared/requests/call-operation';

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

const client = _apiClientWithTimeout();

/** The backend spells the path so. */
const GetEServiceByContentId = { method: 'GET', route: 'content/api/v2/queryESeriveByContentID' } as const;

export const getServiceByContentId = (contentId: string) =>
  callOperation(GetEServiceByContentId, {
    client,
    segments: [contentId],
    convertData: toDomain(EServiceApiDomain),
  });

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
