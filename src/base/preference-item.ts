import { getItem, onChangeElsewhere, removeItem, setItem } from '@/platform/key-value-storage';

const isAnything = <T>(_: unknown): _ is T => true;

/**
 * A JSON value under a fixed storage key. Once read, it stays in memory. With `followsOtherTabs`, it is read again when
 * another browser tab has changed it.
 */
export class PreferenceItem<T = unknown> {
  private value: T | undefined;

  constructor(
    readonly key: string,
    private readonly isUsable: (stored: unknown) => stored is T = isAnything,
    { followsOtherTabs = false } = {},
  ) {
    if (followsOtherTabs) {
      onChangeElsewhere(key, () => {
        this.value = undefined;
      });
    }
  }

  async save(value: T): Promise<void> {
    await setItem(this.key, JSON.stringify(value));
    this.value = value;
  }

  /** Never throws: a value that is damaged, or that another version has stored in another form, counts as absent. */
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

/** `load` returns the saved date-time object until the app restarts, and its ISO text after that. */
type StoredDateTime = string | { toString(): string };

const isFlag = (stored: unknown) => typeof stored === 'boolean';
const isNumber = (stored: unknown) => typeof stored === 'number';
const isText = (stored: unknown) => typeof stored === 'string';
const isDateTime = (stored: unknown): stored is StoredDateTime => isText(stored) && !Number.isNaN(Date.parse(stored));
const areTexts = (stored: unknown): stored is readonly string[] => Array.isArray(stored) && stored.every(isText);

export const onboardedFlagItem = new PreferenceItem('OnboardingDoneFlag', isFlag);
/** True after the first start. If it is absent, the app has just been installed. */
export const appPreviouslyLaunched = new PreferenceItem('appIsPreviouslyLaunched', isFlag);
/** The version whose optional upgrade the user declined. */
export const doNotRemindVersionItem = new PreferenceItem('doNotRemindVersion', isText);
/** The push token that the backend knows. */
export const lastSavedPushToken = new PreferenceItem('lastSavedPushToken', isText);
/** False while the backend may lack the user's latest preferences. Absent for guests. */
export const isUserProfileSynced = new PreferenceItem('isUserProfileSynced', isFlag);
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
