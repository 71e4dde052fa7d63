/*
 * Gathers what the device has stored into one object of displayable values. The empty object has
 * the same shape as the result of the asynchronous read, and a missing push token, beta code or id
 * list becomes an empty value there too.
 */
import { redirectedInboxRefId } from '@/base/preference-item';
import { BETA_CODE_ASYNC_STORAGE_KEY } from '@/config/beta-programme';
import { pushNotificationManager } from '@/notifications/push-notification-manager';
import { getItem } from '@/platform/key-value-storage';
import { maskKtwx } from '@/profile/profile-helpers';
import { SecureStorageKey, secureStorage } from '@/shared/storage/secure-storage';
import { secretText } from '../secret-text';

/** Values that the device stores between two starts of the app. Secrets are shortened for display. */
interface StoredValues {
  pushId: string;
  betaVersion: string;
  /**
   * The plain text exists for the empty state below; a finished read sets the object.
   */
  secureStorageContent: string | Awaited<ReturnType<typeof getStorageContent>>;
  redirectedInboxRefIds: readonly string[];
}

export const noStoredValues: StoredValues = {
  pushId: '',
  betaVersion: '',
  secureStorageContent: '',
  redirectedInboxRefIds: [],
};

const getStorageContent = async () => ({
  secureStorageName: await secureStorage.get<string>(SecureStorageKey.NAME),
  secureStorageSelectedChild: await secureStorage.get<string>(SecureStorageKey.SELECTED_CHILD_BIRTH_CERT),
  secureStorageKtwx: maskKtwx(await secureStorage.get<string>(SecureStorageKey.KTWX)),
});

/**
 * Each await finishes before the next property is evaluated, so the reads run one after another,
 * and one rejected read rejects the whole result.
 */
export async function readStoredValues(): Promise<StoredValues> {
  // Without a token the id stays empty, because secretText would turn even an empty text into
  // "****".
  const { pushToken } = pushNotificationManager;
  return {
    pushId: pushToken ? secretText(pushToken) : '',
    betaVersion: (await getItem(BETA_CODE_ASYNC_STORAGE_KEY)) ?? '',
    redirectedInboxRefIds: (await redirectedInboxRefId.load()) ?? [],
    secureStorageContent: await getStorageContent(),
  };
}
