import { AppConfigUrl } from '@/base/environment';
import { Logger } from '@/base/logger';
import { appConfigItem } from '@/base/preference-item';
import { isRecord, reasonOf, type UnknownRecord } from '@/base/unknown-values';
import { RemoteConfigApiClient } from '@/shared/requests/remote-config-api-client';

/** A host name, perhaps with a path, for `isMatchingDomainOrSubdomain`. */
type AddressPattern = string;

export interface CustomWebviewUrlPathSetting {
  urlPath: AddressPattern;
  /** Absent: yes. */
  includeSubPaths?: boolean;
  hideNavBar?: boolean;
  disableBackNavigation?: boolean;
  renderBehindMasthead?: boolean;
}

export interface AppConfig {
  settings: {
    pushNotifications: { homePagePromptFrequencyInDays: number };
    openInSpecialWebviewModalIfUrlPathIncludes: string[];
    /** The app's own web pages. */
    internalUrlPaths: AddressPattern[];
    internalUrlPathExclusionList: AddressPattern[];
    /** Parts of addresses that are not external although no internal pattern fits them. */
    externalUrlPathExclusionList: string[];
    /** Links that open at once, over the onboarding pages. */
    doNotRequireAppLoginUrlPaths: AddressPattern[];
    /** What opens in the full web-view page; the first that fits counts. */
    customWebviewUrlPathSettings: CustomWebviewUrlPathSetting[];
    /** Titles of PDF documents by their whole address. */
    webviewTitleOverride: { url: string; title: string }[];
    shortLinkUrls: string[];
  };
  hospitalCollectionInfo: UnknownRecord;
}

const builtInConfig = (): AppConfig => ({
  settings: {
    pushNotifications: { homePagePromptFrequencyInDays: 10 },
    openInSpecialWebviewModalIfUrlPathIncludes: [],
    internalUrlPaths: [],
    internalUrlPathExclusionList: [],
    externalUrlPathExclusionList: [],
    doNotRequireAppLoginUrlPaths: [],
    customWebviewUrlPathSettings: [],
    webviewTitleOverride: [],
    shortLinkUrls: [],
  },
  hospitalCollectionInfo: {},
});

const flagOf = (value: unknown) => (typeof value === 'boolean' ? value : undefined);

const toWebviewSetting = (entry: unknown): CustomWebviewUrlPathSetting[] => {
  if (!isRecord(entry) || typeof entry.urlPath !== 'string' || !entry.urlPath) return [];
  return [
    {
      urlPath: entry.urlPath,
      includeSubPaths: flagOf(entry.includeSubPaths),
      hideNavBar: flagOf(entry.hideNavBar),
      disableBackNavigation: flagOf(entry.disableBackNavigation),
      renderBehindMasthead: flagOf(entry.renderBehindMasthead),
    },
  ];
};

const toTitle = (entry: unknown) =>
  isRecord(entry) && typeof entry.url === 'string' && typeof entry.title === 'string'
    ? [{ url: entry.url, title: entry.title }]
    : [];

const entriesOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

/** An empty text is dropped: as a pattern it would fit every address. */
const textsOf = (value: unknown): string[] =>
  entriesOf(value).filter((text): text is string => typeof text === 'string' && text !== '');

/** Fills what the document lacks, or holds in another form, from the built-in configuration. */
function complete(document: unknown): AppConfig {
  const builtIn = builtInConfig();
  if (!isRecord(document) || !isRecord(document.settings)) return builtIn;
  const { settings, hospitalCollectionInfo } = document;
  const { pushNotifications } = settings;
  const days = isRecord(pushNotifications) ? pushNotifications.homePagePromptFrequencyInDays : undefined;
  const texts = (name: keyof AppConfig['settings']) => textsOf(settings[name]);
  return {
    settings: {
      pushNotifications:
        typeof days === 'number' && Number.isInteger(days) && days >= 0
          ? { homePagePromptFrequencyInDays: days }
          : builtIn.settings.pushNotifications,
      openInSpecialWebviewModalIfUrlPathIncludes: texts('openInSpecialWebviewModalIfUrlPathIncludes'),
      internalUrlPaths: texts('internalUrlPaths'),
      internalUrlPathExclusionList: texts('internalUrlPathExclusionList'),
      externalUrlPathExclusionList: texts('externalUrlPathExclusionList'),
      doNotRequireAppLoginUrlPaths: texts('doNotRequireAppLoginUrlPaths'),
      customWebviewUrlPathSettings: entriesOf(settings.customWebviewUrlPathSettings).flatMap(toWebviewSetting),
      webviewTitleOverride: entriesOf(settings.webviewTitleOverride).flatMap(toTitle),
      shortLinkUrls: texts('shortLinkUrls'),
    },
    hospitalCollectionInfo: isRecord(hospitalCollectionInfo) ? hospitalCollectionInfo : builtIn.hospitalCollectionInfo,
  };
}

const save = (document: unknown) => {
  appConfigItem.save(document).catch((error) => Logger.warn('The app configuration was not stored:', reasonOf(error)));
};

/** Never fails. What is no configuration, such as an error page answered as a success, leaves the stored one alone. */
async function loadAppConfig(): Promise<void> {
  try {
    const document = await RemoteConfigApiClient.retrieveConfigFromUrl(AppConfigUrl);
    if (!isRecord(document) || !isRecord(document.settings)) throw new Error('The document has no settings');
    save(document);
  } catch (error) {
    Logger.info('The last app configuration stays in force:', reasonOf(error));
    if ((await appConfigItem.load()) === undefined) save(builtInConfig());
  }
}

/** The last good document, whole: the built-in configuration stands in for what it lacks, and for all on a first start. */
const getAppConfig = async (): Promise<AppConfig> => complete(await appConfigItem.load());

export const appConfig = { loadAppConfig, getAppConfig };
