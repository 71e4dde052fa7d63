import { getItem, removeItem, setItem } from '@/platform/key-value-storage';

const isAnything = <T>(_: unknown): _ is T => true;

/** One JSON value under a fixed storage key. Read from the storage at most once a run while it holds a value. */
export class PreferenceItem<T = unknown> {
  private value: T | undefined;

  constructor(
    readonly key: string,
    private readonly isUsable: (stored: unknown) => stored is T = isAnything,
  ) {}

  async save(value: T): Promise<void> {
    await setItem(this.key, JSON.stringify(value));
    this.value = value;
  }

  /** Never fails: what is damaged, or as another version has left it, counts as absent. */
  async load(): Promise<T | undefined> {
    if (this.value !== undefined) return this.value;
    try {
      const stored: unknown = JSON.parse((await getItem(this.key)) || 'null');
      if (stored !== null && this.isUsable(stored)) this.value ??= stored;
    } catch {
      return undefined;
    }
    return this.value;
  }

  async clear(): Promise<void> {
    await removeItem(this.key);
    this.value = undefined;
  }
}

/** Within the run in which it was saved a date-time comes back as the object, after a restart as its ISO text. */
type StoredDateTime = string | { toString(): string };

const isFlag = (stored: unknown) => typeof stored === 'boolean';
const isNumber = (stored: unknown) => typeof stored === 'number';
const isText = (stored: unknown) => typeof stored === 'string';
const isDateTime = (stored: unknown): stored is StoredDateTime => isText(stored) && !Number.isNaN(Date.parse(stored));
const areTexts = (stored: unknown): stored is readonly string[] => Array.isArray(stored) && stored.every(isText);

export const onboardedFlagItem = new PreferenceItem('OnboardingDoneFlag', isFlag);
/** True from the first start of this installation on: how a reinstall is recognised. */
export const appPreviouslyLaunched = new PreferenceItem('appIsPreviouslyLaunched', isFlag);
/** The version whose optional upgrade the user declined. */
export const doNotRemindVersionItem = new PreferenceItem('doNotRemindVersion', isText);
/** The push token that the backend knows. */
export const lastSavedPushToken = new PreferenceItem('lastSavedPushToken', isText);
/** False while preferences still have to be uploaded, absent until this user's have been read. */
export const isUserProfileSynced = new PreferenceItem('isUserProfileSynced', isFlag);
/**
 * True from the moment the identity number of another person is stored until the app has dropped what it held for the
 * person before. A login can fail in between; the next attempt, or the next run, then finds its own number stored already.
 */
export const previousUserDataItem = new PreferenceItem('isPreviousUserDataKept', isFlag);
export const appFirstInstalledItem = new PreferenceItem('appFirstInstalledDate', isDateTime);
/** Absent before the first home visit, true after it, false from the second on. */
export const isFirstVisitToHomeAfterFreshInstall = new PreferenceItem('isFirstVisitToHomeAfterFreshInstall', isFlag);
/** Start of the local day on which the push-permission prompt was last answered. */
export const pushNotificationPermissionSeenDate = new PreferenceItem('pushNotificationPermissionSeenDate', isDateTime);
export const appConfigItem = new PreferenceItem('appConfig');
export const pushNotificationPermissionClickCount = new PreferenceItem(
  'pushNotificationPermissionModalClickCount',
  isNumber,
);
export const secureStorageType = new PreferenceItem('secureStorageType');
export const campaignConfigItem = new PreferenceItem('campaignConfig');
export const onboardedKindoraItem = new PreferenceItem('onboardedKindora', isFlag);
export const hasShownQnvModal = new PreferenceItem('hasShownQnvModal', isFlag);
/** Messages that the home page has already opened by itself. */
export const redirectedInboxRefId = new PreferenceItem('redirectedInboxRefId', areTexts);
