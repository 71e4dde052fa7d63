import { ContentType } from '@contracts/content/content-enumerations';
import { typeToTag } from '@/base/analytics/content-tags';
import { FeatureStatus, featureConfig, featureDecisions } from '@/config/feature-config';
import { getEServiceUUIdStorage } from './eservice-ids';

const eserviceTag = typeToTag[ContentType.ESERVICE];

const isDirectoryShown = () => featureDecisions().DIGITAL_SERVICES() === FeatureStatus.SHOW;

/** Returns the last part of the analytics name of a native screen that is also an e-service. */
export function constructEServiceScreenNameId(contentId: string): string {
  if (!isDirectoryShown() || !featureConfig.isScreenNameRefreshEnabled) return '';
  return `.<content.${eserviceTag}.${getEServiceUUIdStorage()[contentId] || contentId}>`;
}

/** Returns the analytics name of a service's web view. `name` is the service's name, for when its uuid is unknown. */
export function constructEServiceWebViewScreenName(contentId: string, name: string): string {
  const uuid = getEServiceUUIdStorage()[contentId];
  if (!uuid || !isDirectoryShown()) return `service@.${name}`;
  return featureConfig.isScreenNameRefreshEnabled
    ? `external@.<content.${eserviceTag}.${uuid}>`
    : `content@.${eserviceTag}.${uuid}`;
}
