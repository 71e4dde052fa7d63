/** What a build decides: addresses, keys and switches. Each is a text, empty when the build leaves it out. */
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
  /** Base address of the flag service; empty: the service's own. */
  flagServiceUrl: string;
  /** Where analytics and crash reports go; empty: to the log only. */
  collectorUrl: string;
  /** Base address of the push messaging service, for the testers' own messages. */
  pushServiceUrl: string;
  /** Base address of the national map service. */
  mapServiceUrl: string;
  /** The app's number in the iOS store. */
  iosStoreId: string;
  /** Pages that the app links to: questions about the app and about person data, and the report of a weakness. */
  appFaqUrl: string;
  recordiaFaqUrl: string;
  vulnerabilityReportUrl: string;
  /** The immigration authority's services, where people report a new address and download certificates. */
  immigrationServicesUrl: string;
  /** The retirement fund's services for its members. */
  rvzMemberPortalUrl: string;
  /** The site of a partner with a login of its own, which works outside the app alone. */
  endOfLifePlanningUrl: string;
  /** The help desk's e-mail address. */
  contactEmail: string;
  /** The health board's e-mail addresses: for questions about children, and for copies that complete their records. */
  childHealthEmail: string;
  childHealthRecordsEmail: string;
  /**
   * What testers try web views with: the product's site under development, a page that asks for the camera, and one with
   * links into the identity service's app.
   */
  developmentSiteUrl: string;
  mediaCaptureTestUrl: string;
  identityAppTestUrl: string;
  /** A registration for an event that testers can look at again. */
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

/** The documents of the configuration host stand at fixed paths. */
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

/** What holds where a build sets nothing: a development build against the local backend. */
export const defaultSettings: Settings = {
  environment: 'DEVELOPMENT',
  QELDomain: 'http://localhost:3008',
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
  pushServiceUrl: 'http://localhost:3008',
  mapServiceUrl: 'http://localhost:3008',
  iosStoreId: '',
  ...helpPages('http://localhost:3008'),
  contactEmail: 'help@kindora.example',
  childHealthEmail: 'children@halvenor.example',
  childHealthRecordsEmail: 'immunisation.records@halvenor.example',
  ...testPages('http://localhost:3008'),
  sampleBookingId: '7b1f0c52-3d8e-4c0a-9a56-2f4e8d6b1c93',
};
