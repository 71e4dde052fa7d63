import { configurationDocuments, defaultSettings, type Settings } from './settings-table';

export { defaultSettings, type Settings };

// Each variable is written out in full: the bundler only replaces those.
const build: { [name in keyof Settings]: string | undefined } = {
  environment: process.env.EXPO_PUBLIC_ENVIRONMENT,
  QELDomain: process.env.EXPO_PUBLIC_QEL_DOMAIN,
  QELCookieDomain: process.env.EXPO_PUBLIC_QEL_COOKIE_DOMAIN,
  AuventDomain: process.env.EXPO_PUBLIC_AUVENT_DOMAIN,
  AuventDomainNew: process.env.EXPO_PUBLIC_AUVENT_DOMAIN_NEW,
  RecordiaConsentDomain: process.env.EXPO_PUBLIC_RECORDIA_CONSENT_DOMAIN,
  ...configurationDocuments(process.env.EXPO_PUBLIC_CONFIGURATION_HOST ?? ''),
  QELS3DomainUrl: process.env.EXPO_PUBLIC_ASSET_HOST,
  // Left out of release builds, because anybody can read the texts in them.
  prPrefillLoginId: __DEV__ ? process.env.EXPO_PUBLIC_PREFILL_LOGIN_ID : undefined,
  prPrefillPassword: __DEV__ ? process.env.EXPO_PUBLIC_PREFILL_PASSWORD : undefined,
  configCatPollingInterval: process.env.EXPO_PUBLIC_FLAG_POLLING_SECONDS,
  dynamicLinkDomain: process.env.EXPO_PUBLIC_DYNAMIC_LINK_DOMAIN,
  flagServiceUrl: process.env.EXPO_PUBLIC_FLAG_SERVICE,
  collectorUrl: process.env.EXPO_PUBLIC_COLLECTOR,
  pushServiceUrl: process.env.EXPO_PUBLIC_PUSH_SERVICE,
  mapServiceUrl: process.env.EXPO_PUBLIC_MAP_SERVICE,
  iosStoreId: process.env.EXPO_PUBLIC_IOS_STORE_ID,
  appFaqUrl: process.env.EXPO_PUBLIC_APP_FAQ,
  recordiaFaqUrl: process.env.EXPO_PUBLIC_RECORDIA_FAQ,
  vulnerabilityReportUrl: process.env.EXPO_PUBLIC_VULNERABILITY_REPORT,
  immigrationServicesUrl: process.env.EXPO_PUBLIC_IMMIGRATION_SERVICES,
  rvzMemberPortalUrl: process.env.EXPO_PUBLIC_RVZ_MEMBER_PORTAL,
  endOfLifePlanningUrl: process.env.EXPO_PUBLIC_END_OF_LIFE_PLANNING,
  contactEmail: process.env.EXPO_PUBLIC_CONTACT_EMAIL,
  childHealthEmail: process.env.EXPO_PUBLIC_CHILD_HEALTH_EMAIL,
  childHealthRecordsEmail: process.env.EXPO_PUBLIC_CHILD_HEALTH_RECORDS_EMAIL,
  developmentSiteUrl: process.env.EXPO_PUBLIC_DEVELOPMENT_SITE,
  mediaCaptureTestUrl: process.env.EXPO_PUBLIC_MEDIA_CAPTURE_TEST,
  identityAppTestUrl: process.env.EXPO_PUBLIC_IDENTITY_APP_TEST,
  sampleBookingId: process.env.EXPO_PUBLIC_SAMPLE_BOOKING,
};

const given: Partial<Settings> = Object.fromEntries(Object.entries(build).filter(([, value]) => value));

export const settings: Settings = { ...defaultSettings, ...given };
