import { EServiceApiDomain } from '@contracts/content/content-records';
import { type EnumValue, enumOf, toDomain } from '@contracts/core';
import { attempt } from '@/base/attempt';
import { logger } from '@/base/logger';
import { PreferenceItem } from '@/base/preference-item';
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

/** The typo in the path is the backend's. */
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

/** The uuid of each content id, or null if its look-up has failed. Empty until all look-ups are done. */
export const getEServiceUUIdStorage = (): Readonly<Record<string, string | null>> => uuids;

/** Kept for a week: the uuids hardly ever change, and an old one only affects names in analytics. */
const KEPT_MS = 7 * 86_400_000;
const keptItem = new PreferenceItem<{ until: number; uuids: Record<string, string | null> }>('eServiceUuids');

async function lookUpAll(): Promise<void> {
  const kept = await keptItem.load();
  const contentIds = EserviceContentId.fn.values();
  // A new version of the app may need more uuids than the stored ones.
  if (kept && kept.until > Date.now() && contentIds.every((contentId) => kept.uuids[contentId])) {
    Object.assign(uuids, kept.uuids);
    return;
  }
  const found = await Promise.all(contentIds.map(getServiceUuidByContentId));
  for (const [index, contentId] of contentIds.entries()) uuids[contentId] = found[index] ?? null;
  if (found.every(Boolean)) await keptItem.save({ until: Date.now() + KEPT_MS, uuids });
}

/** Starts the look-ups if they are due, without waiting for them. */
export async function fetchAndStoreEServiceUuid(): Promise<void> {
  void attempt('Looking up the e-services', lookUpAll);
}
