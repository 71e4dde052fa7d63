import type { Category, TargetAudience } from '@contracts/content/classification';
import { GetEServicesByIds } from '@contracts/content/eservice-lookups';
import type { QELLanguage } from '@contracts/core';
import type { AnalyticsEventRecord } from '@/base/analytics/analytics-events-slice';
import { QELDomain } from '@/base/environment';
import { isRecord } from '@/base/unknown-values';
import { getServiceBundles } from '@/expected-delivery/service-bundles';
import { QELApiClientUtils } from '@/shared/requests/api-client';
import { callOperation } from '@/shared/requests/call-operation';

/** The user's choices on which the recommended service bundles depend. */
interface Reader {
  readonly targetAudiences: readonly TargetAudience[];
  readonly categories: readonly Category[];
  readonly language: QELLanguage;
}

export type TitledEvent = AnalyticsEventRecord & { readonly title?: string };

const client = QELApiClientUtils.createAPIClientUtil(`${QELDomain}/`);

/** The response contains the services as a list, or as a member that holds the list. */
function titleOfFirst(data: unknown): string {
  const services = isRecord(data) ? data.services : data;
  const [first]: unknown[] = Array.isArray(services) ? services : [];
  if (!isRecord(first) || typeof first.title !== 'string') throw new Error('the service has no title');
  return first.title;
}

const getServiceTitle = (itemId = '') =>
  callOperation(GetEServicesByIds, {
    client,
    query: { ids: itemId },
    // The requests for all events have the same path. Without this, each would cancel the previous one.
    allowParallel: true,
    convertData: titleOfFirst,
  });

async function getBundleTitle(itemId: string | undefined, reader: Reader): Promise<string> {
  const bundles = await getServiceBundles(reader.targetAudiences, reader.categories, reader.language);
  const bundle = bundles?.find(({ id }) => id === itemId);
  if (!bundle) throw new Error('no such service bundle');
  return bundle.title;
}

async function withTitle(event: AnalyticsEventRecord, reader: Reader): Promise<TitledEvent> {
  switch (event.contentType) {
    case 'eservices':
      return { ...event, title: await getServiceTitle(event.itemId) };
    case 'service_bundles':
      return { ...event, title: await getBundleTitle(event.itemId, reader) };
    default:
      return event;
  }
}

/** Adds the titles to the events. Fails if one of the titles can't be loaded. */
export const withTitles = (events: readonly AnalyticsEventRecord[], reader: Reader): Promise<TitledEvent[]> =>
  Promise.all(events.map((event) => withTitle(event, reader)));
