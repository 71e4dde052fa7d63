import { TevrinEnvs } from '@/platform/environment-keys';
import { defaultSettings, type Settings, settings } from '@/platform/settings';

/** Whether the code runs inside an automated test harness instead of on a device. */
export const isTest = (): boolean => process.env.NODE_ENV === 'test';

/** The build's value, or the default when the build sets none. Tests always see the defaults. */
export const checkEnv = (_name: string, buildValue: string | undefined, defaultValue: string): string =>
  isTest() ? defaultValue : buildValue || defaultValue;

/** A key that the build does not contain; "" when the native side does not hold it. */
export async function checkEncryptedEnv(name: string, _defaultValue = ''): Promise<string> {
  return isTest() ? '' : (await TevrinEnvs.getKey(name)).trim();
}

const setting = (name: keyof Settings) => checkEnv(name, settings[name], defaultSettings[name]);

/** Web and API base address of the product, without a trailing "/". */
export const QELDomain = setting('QELDomain');
export const QELCookieDomain = setting('QELCookieDomain');
export const IsDevelopment = setting('environment') === 'DEVELOPMENT';

/** Login hosts of the national identity service. */
export const AuventDomain = setting('AuventDomain');
export const AuventDomainNew = setting('AuventDomainNew');
/** Where the person-data service asks for consent. */
export const RecordiaConsentDomain = setting('RecordiaConsentDomain');

/** Documents of the configuration host. */
export const FeatureToggleConfigUrl = setting('FeatureToggleConfigUrl');
export const AppConfigUrl = setting('AppConfigUrl');
export const UpgradeConfigUrl = setting('UpgradeConfigUrl');
export const BetaConfigBaseUrl = setting('BetaConfigBaseUrl');
export const featureAnnouncementConfigUrl = setting('featureAnnouncementConfigUrl');
export const activeCampaignUrl = setting('activeCampaignUrl');
export const specialCampaignUrl = setting('specialCampaignUrl');
export const carouselFamiliesContentUrl = setting('carouselFamiliesContentUrl');
export const carouselAAContentUrl = setting('carouselAAContentUrl');
export const citizenHomepageSequenceUrl = setting('citizenHomepageSequenceUrl');
export const QELS3ConfigDomainUrl = setting('QELS3ConfigDomainUrl');
export const digitalServicesContentUrl = setting('digitalServicesContentUrl');
export const digitalServicesAAContentUrl = setting('digitalServicesAAContentUrl');
export const timedAlertBoxUrl = setting('timedAlertBoxUrl');
export const userRatingsToggleConfigUrl = setting('userRatingsToggleConfigUrl');

/** Base address of the static asset host. */
export const QELS3DomainUrl = setting('QELS3DomainUrl');

/** Where users write to the help desk. */
export const KINDORA_CONTACT_EMAIL = setting('contactEmail');

/** Where parents ask the health board about their children's health data, and where they send what a record lacks. */
export const JXQ_EMAIL = setting('childHealthEmail');
export const JXQ_RECORDS_EMAIL = setting('childHealthRecordsEmail');

/** Base address of the push messaging service. */
export const pushServiceUrl = setting('pushServiceUrl');

/** Typed into the identity service's login form, in development builds only. */
export const prPrefillLoginId = setting('prPrefillLoginId');
export const prPrefillPassword = setting('prPrefillPassword');

/** In seconds, as text. */
export const configCatPollingInterval = setting('configCatPollingInterval');

// Of other public bodies only these addresses are the same in tests and in production. The others are settings.

/** Web hosts of the identity service's mobile app. The last one, under the service's own domain, opens its fallbacks. */
export const AVM_TRIGGER_HOSTS = ['auventmobile.es', 'www.auventmobile.es', 'app.auvent.es'] as const;
export const BIRTH_CERTIFICATE_DOWNLOAD = 'https://go.gov.example/zwx-download-ebc';
/** The site of the younger senior package. */
export const ZGP_SITE = 'https://www.zelmorageneration.gov.example/';

function runTimeKey(name: string): Promise<string> {
  const key = checkEncryptedEnv(name);
  // The flag service deals with a failure when it starts; until then nobody waits for the promise.
  key.catch(() => {});
  return key;
}

export const configCatMobileApiKey = runTimeKey('CONFIG_CAT_MOBILE_API_KEY');
export const configCatBenefitsApiKey = runTimeKey('CONFIG_CAT_BENEFITS_API_KEY');
export const configCatAFApiKey = runTimeKey('CONFIG_CAT_AF_API_KEY');
export const configCatPersonaliseApiKey = runTimeKey('CONFIG_CAT_PERSONALISE_API_KEY');
