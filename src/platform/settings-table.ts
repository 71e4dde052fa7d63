/** Everything that a build can set: addresses, keys and switches. All are texts, and empty when they are not set. */
export interface Settings {
  /** "PRODUCTION" or "DEVELOPMENT" */
  environment: string;
  QELDomain: string;
  QELCookieDomain: string;
  AuventDomain: string;
  AuventDomainNew: string;
  RecordiaConsentDomain: string;
  FeatureToggleConfigUrl: string;
  AppConfigUrl: string;
  UpgradeConfigUrl: string;
  BetaConfigBaseUrl: string;
  featureAnnouncementConfigUrl: string;
  activeCampaignUrl: string;
  specialCampaignUrl: string;
  carouselFamiliesContentUrl: string;
  carouselAAContentUrl: string;
  citizenHomepageSequenceUrl: string;
  QELS3ConfigDomainUrl: string;
  digitalServicesContentUrl: string;
  digitalServicesAAContentUrl: string;
  timedAlertBoxUrl: string;
  userRatingsToggleConfigUrl: string;
  QELS3DomainUrl: string;
  prPrefillLoginId: string;
  prPrefillPassword: string;
  configCatPollingInterval: string;
  /** Host name of the dynamic links that open the app. */
  dynamicLinkDomain: string;
  /** Base address of the flag service. Empty for the service's default. */
  flagServiceUrl: string;
  /** Address for analytics and crash reports. If it is empty, they are only logged. */
  collectorUrl: string;
  /** Base address of the push service. Testers send messages to themselves there. */
  pushServiceUrl: string;
  /** Base address of the national map service. */
  mapServiceUrl: string;
  /** The app's id in the iOS App Store. */
  iosStoreId: string;
  /** Linked pages: questions about the app, questions about person data, and a form to report vulnerabilities. */
  appFaqUrl: string;
  recordiaFaqUrl: string;
  vulnerabilityReportUrl: string;
  /** The immigration authority's services, where people report a new address and download certificates. */
  immigrationServicesUrl: string;
  /** The retirement fund's services for its members. */
  rvzMemberPortalUrl: string;
  /** A partner's site with its own login, which only works outside the app. */
  endOfLifePlanningUrl: string;
  /** The help desk's e-mail address. */
  contactEmail: string;
  /** The health board's e-mail addresses: for questions about children, and for documents missing in their records. */
  childHealthEmail: string;
  childHealthRecordsEmail: string;
  /**
   * Pages on which testers try the web views: the product's site under development, a page that uses the camera, and
   * one with links into the identity service's app.
   */
  developmentSiteUrl: string;
  mediaCaptureTestUrl: string;
  identityAppTestUrl: string;
  /** The id of an event booking that testers can open. */
  sampleBookingId: string;
}

export const helpPages = (host: string) => ({
  appFaqUrl: `${host}/kindora-faq`,
  recordiaFaqUrl: `${host}/outside/recordia-questions`,
  vulnerabilityReportUrl: `${host}/report_vulnerability`,
  immigrationServicesUrl: `${host}/outside/immigration`,
  rvzMemberPortalUrl: `${host}/outside/rvz/eSvc/Web/PortalServices/RvzMemberPortalServices`,
  endOfLifePlanningUrl: `${host}/outside/end-of-life-planning`,
});

export const testPages = (host: string) => ({
  developmentSiteUrl: host,
  mediaCaptureTestUrl: `${host}/services/media-capture`,
  identityAppTestUrl: `${host}/outside/identity-app-links`,
});

/** The addresses of the remote documents, which have fixed paths on the configuration host. */
export const configurationDocuments = (configurationHost: string) => {
  const at = (path: string) => (configurationHost ? `${configurationHost}/mobile/${path}` : '');
  return {
    FeatureToggleConfigUrl: at('feature-toggle/prod.json'),
    AppConfigUrl: at('app-config/prod.json'),
    UpgradeConfigUrl: at('upgrade/prod.json'),
    BetaConfigBaseUrl: at('beta'),
    featureAnnouncementConfigUrl: at('feature-announcement/prod.json'),
    activeCampaignUrl: at('campaign/prod.json'),
    specialCampaignUrl: at('citizen-homepage/special-campaign/prod.json'),
    carouselFamiliesContentUrl: at('citizen-homepage/carousel/families/prod.json'),
    carouselAAContentUrl: at('citizen-homepage/carousel/active-aging/prod.json'),
    citizenHomepageSequenceUrl: at('citizen-homepage/unpersonalised-sequence/prod.json'),
    QELS3ConfigDomainUrl: at('citizen-homepage/sequence/prod'),
    digitalServicesContentUrl: at('citizen-homepage/digital-services/families/prod.json'),
    digitalServicesAAContentUrl: at('citizen-homepage/digital-services/active-aging/prod.json'),
    timedAlertBoxUrl: at('alert-box/prod.json'),
    userRatingsToggleConfigUrl: at('user-ratings/prod.json'),
  };
};

const LOCAL_BACKEND = 'http://localhost:3008';

/** Defaults for everything that a build doesn't set. They suit a development build with the local backend. */
export const defaultSettings: Settings = {
  environment: 'DEVELOPMENT',
  QELDomain: LOCAL_BACKEND,
  QELCookieDomain: 'localhost',
  AuventDomain: 'login.auvent.example',
  AuventDomainNew: 'id.auvent.example',
  RecordiaConsentDomain: 'consent.recordia.example',
  ...configurationDocuments(''),
  QELS3DomainUrl: '',
  prPrefillLoginId: '',
  prPrefillPassword: '',
  configCatPollingInterval: '60',
  dynamicLinkDomain: 'open.kindora.example',
  flagServiceUrl: '',
  collectorUrl: '',
  pushServiceUrl: LOCAL_BACKEND,
  mapServiceUrl: LOCAL_BACKEND,
  iosStoreId: '',
  ...helpPages(LOCAL_BACKEND),
  contactEmail: 'help@kindora.example',
  childHealthEmail: 'children@halvenor.example',
  childHealthRecordsEmail: 'immunisation.records@halvenor.example',
  ...testPages(LOCAL_BACKEND),
  sampleBookingId: '7b1f0c52-3d8e-4c0a-9a56-2f4e8d6b1c93',
};
