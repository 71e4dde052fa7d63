import { AppConfigUrl } from '@/base/environment';
import { Logger } from '@/base/logger';
import { appConfigItem } from '@/base/preference-item';
import { reasonOf, type UnknownRecord } from '@/base/unknown-values';
import { RemoteConfigApiClient } from '@/shared/requests/remote-config-api-client';
import { anyRecord, listOf, type Reader, recordOf, text, yesOrNo } from './remote-documents';

/** A host name, perhaps with a path, for `isMatchingDomainOrSubdomain`. */
type AddressPattern = string;

export interface CustomWebviewUrlPathSetting {
  urlPath: AddressPattern;
  /** True by default. */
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
    /** Addresses that contain one of these parts are not external, even if they match no internal pattern. */
    externalUrlPathExclusionList: string[];
    /** Links that may open above the onboarding pages, before the user has finished them. */
    doNotRequireAppLoginUrlPaths: AddressPattern[];
    /** Addresses that open in `webViewPage` instead of a modal. The first match counts. */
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

const texts = listOf(text);
const wholeDays: Reader<number> = (value) =>
  Number.isInteger(value) && Number(value) >= 0 ? Number(value) : undefined;

const readConfig = recordOf(
  {
    settings: recordOf(
      {
        openInSpecialWebviewModalIfUrlPathIncludes: texts,
        internalUrlPaths: texts,
        internalUrlPathExclusionList: texts,
        externalUrlPathExclusionList: texts,
        doNotRequireAppLoginUrlPaths: texts,
        customWebviewUrlPathSettings: listOf(
          recordOf(
            { urlPath: text },
            {
              includeSubPaths: yesOrNo,
              hideNavBar: yesOrNo,
              disableBackNavigation: yesOrNo,
              renderBehindMasthead: yesOrNo,
            },
          ),
        ),
        webviewTitleOverride: listOf(recordOf({ url: text, title: text })),
        shortLinkUrls: texts,
      },
      { pushNotifications: recordOf({ homePagePromptFrequencyInDays: wholeDays }) },
    ),
  },
  { hospitalCollectionInfo: anyRecord },
);

/** Replaces missing and invalid parts of the document with those of the built-in configuration. */
function complete(document: unknown): AppConfig {
  const builtIn = builtInConfig();
  const { settings, hospitalCollectionInfo = builtIn.hospitalCollectionInfo } = readConfig(document) ?? builtIn;
  return { settings: { ...builtIn.settings, ...settings }, hospitalCollectionInfo };
}

const save = (document: unknown) => void appConfigItem.save(document);

/** Loads and stores the configuration. Never throws: without a valid document, the stored one stays in force. */
async function loadAppConfig(): Promise<void> {
  try {
    const document = await RemoteConfigApiClient.retrieveConfigFromUrl(AppConfigUrl);
    if (!readConfig(document)) throw new Error('The document has no settings');
    save(document);
  } catch (error) {
    Logger.info('The last app configuration stays in force:', reasonOf(error));
    if ((await appConfigItem.load()) === undefined) save(builtInConfig());
  }
}

/** Returns the last valid document. The built-in configuration completes it, and replaces it on a first start. */
const getAppConfig = async (): Promise<AppConfig> => complete(await appConfigItem.load());

export const appConfig = { loadAppConfig, getAppConfig };
