import { configurationDocuments, defaultSettings, helpPages, type Settings, testPages } from './settings-table';

export { defaultSettings, type Settings };

const { origin, host, hostname } = window.location;

/** In the browser, one server stands in for all hosts, so almost every address has the page's own origin. */
export const settings: Settings = {
  ...defaultSettings,
  ...configurationDocuments(origin),
  environment: process.env.EXPO_PUBLIC_ENVIRONMENT || defaultSettings.environment,
  QELDomain: origin,
  QELCookieDomain: hostname,
  AuventDomain: host,
  AuventDomainNew: host,
  RecordiaConsentDomain: host,
  QELS3DomainUrl: origin,
  dynamicLinkDomain: host,
  flagServiceUrl: origin,
  collectorUrl: origin,
  pushServiceUrl: origin,
  mapServiceUrl: origin,
  ...helpPages(origin),
  ...testPages(origin),
};
