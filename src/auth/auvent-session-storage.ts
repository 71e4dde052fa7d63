import { AuventDomain, AuventDomainNew } from '@/base/environment';
import { Logger } from '@/base/logger';
import { reasonOf } from '@/base/unknown-values';
import { featureConfig } from '@/config/feature-config';
import * as cookies from '@/platform/cookies';
import { type SecureStorage, SecureStorageKey, secureStorage } from '@/shared/storage/secure-storage';
import { CONSTANTS } from '@/shared/widgets/app-theme';

/** Holds the id of the user's session at the identity service. */
export class AuventSessionStorage {
  constructor(private readonly store: Pick<SecureStorage, 'get' | 'put' | 'clear'> = secureStorage) {}

  async save(id: string | null | undefined): Promise<void> {
    if (!id) {
      Logger.warn('Trying to save empty session ID to storage');
      throw new Error('Cannot save empty session ID to storage');
    }
    await this.store.put(SecureStorageKey.SESSION_ID, id);
    Logger.info('Save Auvent session ID');
  }

  async get(): Promise<string | null> {
    return (await this.store.get<string>(SecureStorageKey.SESSION_ID)) || null;
  }

  async clear(): Promise<void> {
    await this.store.clear(SecureStorageKey.SESSION_ID);
    Logger.info('Cleared session ID');
  }
}

export const auventSessionStorage = new AuventSessionStorage();

export const auventCookieDomain = (): string =>
  featureConfig.isNewAVAuthDomainEnabled ? AuventDomainNew : AuventDomain;

const getSessionCookie = () => cookies.getCookie(auventCookieDomain(), CONSTANTS.AUVENT_SESSION_KEY);

/** Reads the session id from the identity service's own cookie. The app shares its cookies with its web views. */
export async function readAuventSessionCookie(): Promise<string | undefined> {
  return (await getSessionCookie())?.value;
}

/**
 * Deletes all cookies except the identity service's session, which is already the latest login's. Web pages could
 * recognise the previous user by the others.
 */
export async function clearOtherCookies(): Promise<void> {
  const session = await getSessionCookie();
  await cookies.clearAll();
  if (session) await cookies.set(session);
}

/** Copies the session id from the identity service's cookie to the storage. Never throws. */
export async function saveAuventSession(storage = auventSessionStorage): Promise<void> {
  try {
    const id = await readAuventSessionCookie();
    if (id) await storage.save(id);
  } catch (error) {
    Logger.warn(`Failed to save ${CONSTANTS.AUVENT_SESSION_KEY} value, Error: ${JSON.stringify(reasonOf(error))}`);
  }
}
