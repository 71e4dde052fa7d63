import type { EServiceApiDomain } from '@contracts/content/content-records';
import type { NavigationAction } from '@contracts/core/navigation-action';
import { typeToTag } from '@/base/analytics/content-tags';
import { isRecord } from '@/base/unknown-values';
import { featureConfig } from '@/config/feature-config';
import type { ServiceListing } from '../../service-listing';

/** A link may bring anything in the place of a listing. */
export const isServiceListing = (value: unknown): value is ServiceListing =>
  isRecord(value) &&
  Array.isArray(value.subGroups) &&
  value.subGroups.every((section) => isRecord(section) && Array.isArray(section.data) && section.data.every(isRecord));

/** Where a section list finds a service: its header is the first item of each section. */
export function positionOf({ subGroups }: ServiceListing, serviceUuid: string | undefined) {
  if (!serviceUuid) return undefined;
  for (const [sectionIndex, { data }] of subGroups.entries()) {
    const index = data.findIndex(({ id }) => id === serviceUuid);
    if (index >= 0) return { sectionIndex, itemIndex: index + 1 };
  }
  return undefined;
}

/** How the analytics call a service. */
export const itemKeyOf = ({ type, id }: EServiceApiDomain) => `${typeToTag[type]}.${id}`;

/** The service's own action stays as it is: other pages have it too. */
export function actionOf(service: EServiceApiDomain): NavigationAction | undefined {
  const key = itemKeyOf(service);
  const webViewScreenName = featureConfig.isScreenNameRefreshEnabled ? `external@.<content.${key}>` : `content@.${key}`;
  return service.action && { ...service.action, webViewScreenName };
}
