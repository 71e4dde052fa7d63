import { TevrinEnvs } from '@/platform/environment-keys';
import { defaultSettings, type Settings, settings } from '@/platform/settings';

/** Whether the code runs inside an automated test harness instead of on a device. */
export const isTest = (): boolean => process.env.NODE_ENV === 'test';

/** The build's value, or the default when the build sets none. Tests always see the defaults. */
export const checkEnv = (_name: string, buildValue: string | undefined, defaultValue: string): string =>
  isTest() ? defaultValue : buildValue || defaultValue;

/** Reads a key from the native app's configuration: the JavaScript bundle contains none. Empty without such a key. */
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

export const KINDORA_CONTACT_EMAIL = setting('contactEmail');

/** The health board's email addresses: for questions about children's health data, and for missing records. */
export const JXQ_EMAIL = setting('childHealthEmail');
export const JXQ_RECORDS_EMAIL = setting('childHealthRecordsEmail');

export const pushServiceUrl = setting('pushServiceUrl');

/** Typed into the identity service's login form, in development builds only. */
export const prPrefillLoginId = setting('prPrefillLoginId');
export const prPrefillPassword = setting('prPrefillPassword');

/** In seconds, as text. */
export const configCatPollingInterval = setting('configCatPollingInterval');

// These addresses of other public bodies are the same in tests and in production. All others are settings.

/** Web hosts of the identity service's mobile app. The last one also serves the fallback pages. */
export const AVM_TRIGGER_HOSTS = ['auventmobile.es', 'www.auventmobile.es', 'app.auvent.es'] as const;
export const BIRTH_CERTIFICATE_DOWNLOAD = 'https://go.gov.example/zwx-download-ebc';
/** The website of the benefits package for younger seniors. */
export const ZGP_SITE = 'https://www.zelmorageneration.gov.example/';

function runTimeKey(name: string): Promise<string> {
  const key = checkEncryptedEnv(name);
  // Prevents an unhandled rejection: the flag service awaits the key later, and handles the failure then.
  key.catch(() => {});
  return key;
}

export const configCatMobileApiKey = runTimeKey('CONFIG_CAT_MOBILE_API_KEY');
export const configCatBenefitsApiKey = runTimeKey('CONFIG_CAT_BENEFITS_API_KEY');
export const configCatAFApiKey = runTimeKey('CONFIG_CAT_AF_API_KEY');
export const configCatPersonaliseApiKey = runTimeKey('CONFIG_CAT_PERSONALISE_API_KEY');
