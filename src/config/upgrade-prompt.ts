import { compareVersions, isValidVersion } from '@/base/compare-versions';
import { UpgradeConfigUrl } from '@/base/environment';
import { Logger } from '@/base/logger';
import { doNotRemindVersionItem } from '@/base/preference-item';
import { pause } from '@/base/timing';
import { isRecord, reasonOf } from '@/base/unknown-values';
import { AlertEvent, alertAsync } from '@/platform/alerts';
import { DeviceInfoUtil } from '@/platform/device';
import { open } from '@/platform/links';
import { RemoteConfigApiClient } from '@/shared/requests/remote-config-api-client';
import { text } from './remote-documents';

interface UpgradePlatform {
  latest: string;
  minimum: string;
  /** Versions without suffix that are no longer allowed. */
  unsupported: readonly string[];
  /** The app's page in the platform's store. */
  url: string;
}

interface UpgradeText {
  title: string;
  message: string;
}

interface UpgradeDocument {
  platform: Readonly<Record<string, UpgradePlatform | undefined>>;
  optional: UpgradeText;
  required: UpgradeText;
}

export enum UpgradePath {
  NONE = 0,
  OPTIONAL = 1,
  REQUIRED = 2,
}

interface UpgradeResult extends UpgradeText {
  upgradePath: UpgradePath;
  url: string;
  latest: string;
}

const nothingToDo: UpgradeResult = { title: '', message: '', upgradePath: UpgradePath.NONE, url: '', latest: '' };

let upgradeDocument: UpgradeDocument | undefined;
let isPromptOpen = false;
let isDone = false;
let pendingCheck: Promise<void> | undefined;

/** The document last fetched in this run. */
export const returnUpgradeConfig = (): UpgradeDocument | undefined => upgradeDocument;

export const isShowingUpgradePrompt = (): boolean => isPromptOpen;

/** "3.12.0-beta.2" counts as "3.12.0". */
export const withoutSuffix = (version: string): string => version.split('-')[0] ?? version;

/** Throws when the entry is incomplete: a broken document must not force anybody to upgrade. */
export function getUpgradePathForVersion(version: string, entry: UpgradePlatform): UpgradePath {
  const own = withoutSuffix(version);
  if (!Array.isArray(entry.unsupported)) throw new TypeError('The upgrade document has no list of versions');
  if (entry.unsupported.includes(own)) return UpgradePath.REQUIRED;
  if (compareVersions(own, entry.latest) >= 0) return UpgradePath.NONE;
  return compareVersions(own, entry.minimum) >= 0 ? UpgradePath.OPTIONAL : UpgradePath.REQUIRED;
}

export function getUpgradeResult(version: string, platform: string, document: UpgradeDocument): UpgradeResult {
  const entry = Object.hasOwn(document.platform, platform) ? document.platform[platform] : undefined;
  if (!entry) return nothingToDo;
  const upgradePath = getUpgradePathForVersion(version, entry);
  if (upgradePath === UpgradePath.NONE) return nothingToDo;

  const { title, message } = upgradePath === UpgradePath.OPTIONAL ? document.optional : document.required;
  return { title, message, upgradePath, url: entry.url, latest: entry.latest };
}

async function fetchUpgradeDocument(): Promise<UpgradeDocument> {
  const document = await RemoteConfigApiClient.retrieveConfigFromUrl<UpgradeDocument>(UpgradeConfigUrl);
  if (!isRecord(document) || !isRecord(document.platform)) throw new TypeError('The upgrade document is none');
  return document;
}

const STORE_OPENING_MS = 500;

const openStore = (url: string) => {
  open(url).catch((error) => Logger.warn('The store page did not open:', reasonOf(error)));
};

async function offerUpgrade(result: UpgradeResult): Promise<void> {
  const declined = await doNotRemindVersionItem.load();
  if (isValidVersion(declined) && compareVersions(declined, result.latest) >= 0) return;

  isPromptOpen = true;
  const answer = await alertAsync(result, [
    { type: AlertEvent.NEGATIVE, text: 'Not Now' },
    { type: AlertEvent.POSITIVE, text: 'Update' },
  ]).finally(() => {
    isPromptOpen = false;
  });
  if (answer === AlertEvent.POSITIVE) openStore(result.url);
  else await doNotRemindVersionItem.save(result.latest);
}

/** Never completes: this version can't be used any more, so the alert comes back whenever it has closed. */
async function insistOnUpgrade(result: UpgradeResult): Promise<never> {
  isPromptOpen = true;
  for (;;) {
    await alertAsync(result, [{ type: AlertEvent.POSITIVE, text: 'Update now' }]);
    openStore(result.url);
    // The store covers the app a moment later. Android loses an alert that opens just then. No event tells in advance.
    await pause(STORE_OPENING_MS);
  }
}

export async function showUpgradeAlertIfNecessary(mayUseHeldDocument: boolean): Promise<void> {
  if (!mayUseHeldDocument || !upgradeDocument) upgradeDocument = await fetchUpgradeDocument();
  const { appVersion, os } = DeviceInfoUtil.deviceInfo;
  const result = getUpgradeResult(appVersion, os, upgradeDocument);
  if (result.upgradePath === UpgradePath.NONE) return;
  // An alert without words, or without a store page, would lock the user out.
  const words = text(result.title) ?? text(result.message);
  if (!words || !text(result.url)) throw new TypeError('The upgrade document lacks the words or the store page');
  await (result.upgradePath === UpgradePath.REQUIRED ? insistOnUpgrade(result) : offerUpgrade(result));
}

/**
 * Checks once per run of the app. This is called again whenever the app returns to the foreground, even while an alert
 * is open. Such calls wait for the same answer, instead of opening a second alert.
 */
export function checkForNewVersion(): Promise<void> {
  if (isDone) return Promise.resolve();
  pendingCheck ??= showUpgradeAlertIfNecessary(false)
    .then(() => {
      isDone = true;
    })
    .catch((error) => Logger.info('No check for a new version:', reasonOf(error)))
    .finally(() => {
      pendingCheck = undefined;
    });
  return pendingCheck;
}
