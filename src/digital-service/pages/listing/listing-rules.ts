import type { EServiceApiDomain } from '@contracts/content/content-records';
import type { NavigationAction } from '@contracts/core/navigation-action';
import { typeToTag } from '@/base/analytics/content-tags';
import { isRecord } from '@/base/unknown-values';
import { featureConfig } from '@/config/feature-config';
import type { ServiceListing } from '../../service-listing';

/** Checks a route parameter, which can be anything if a deep link opens the page. */
export const isServiceListing = (value: unknown): value is ServiceListing =>
  isRecord(value) &&
  Array.isArray(value.subGroups) &&
  value.subGroups.every((section) => isRecord(section) && Array.isArray(section.data) && section.data.every(isRecord));

/** Returns the position of a service for `scrollToLocation`. The first item of each section is its header. */
export function positionOf({ subGroups }: ServiceListing, serviceUuid: string | undefined) {
  if (!serviceUuid) return undefined;
  for (const [sectionIndex, { data }] of subGroups.entries()) {
    const index = data.findIndex(({ id }) => id === serviceUuid);
    if (index >= 0) return { sectionIndex, itemIndex: index + 1 };
  }
  return undefined;
}

/** Returns the name of a service in analytics. */
export const itemKeyOf = ({ type, id }: EServiceApiDomain) => `${typeToTag[type]}.${id}`;

/**
 * Returns a copy of the service's action with a screen name for analytics. Other pages use the original, so it stays
 * unchanged.
 */
export function actionOf(service: EServiceApiDomain): NavigationAction | undefined {
  const key = itemKeyOf(service);
  const webViewScreenName = featureConfig.isScreenNameRefreshEnabled ? `external@.<content.${key}>` : `content@.${key}`;
  return service.action && { ...service.action, webViewScreenName };
}
