import { QELCookieDomain } from '@/base/environment';
import { Logger } from '@/base/logger';
import { clearAll, getCookie, remove, type StoredCookie, set } from '@/platform/cookies';
import { type SecureStorage, SecureStorageKey, secureStorage } from './secure-storage';

const COOKIE_NAME = 'QELToken';
const YEAR_MS = 365 * 24 * 60 * 60 * 1000;

/** The session token of the signed-in user. Never blank. */
export class Token {
  readonly value: string;

  constructor(value: string | null | undefined) {
    if (!value?.trim()) throw new Error('Token value cannot be empty');
    this.value = value;
  }
}

/**
 * Stores the session token in a cookie that the app shares with its web views. The backend's answers set it, too, and
 * web pages use the same session as the app's own requests.
 */
export class TokenStorage {
  constructor(private readonly secure: SecureStorage) {}

  async getToken(): Promise<Token | null> {
    const cookie = await this.getFullToken();
    return cookie && new Token(cookie.value);
  }

  async getFullToken(): Promise<StoredCookie | null> {
    const cookie = await getCookie(QELCookieDomain, COOKIE_NAME);
    return cookie?.value.trim() ? cookie : null;
  }

  async saveToken({ value }: Token): Promise<void> {
    const expires = new Date(Date.now() + YEAR_MS).toISOString();
    await set({ domain: QELCookieDomain, name: COOKIE_NAME, value, expires });
  }

  async clearToken(): Promise<void> {
    await remove(QELCookieDomain, COOKIE_NAME);
    Logger.info('Cleared token');
  }

  /** Moves the token from the secure store, where earlier versions kept it, to the cookie. */
  async migrateSecureStorageToken(): Promise<void> {
    const value = await this.listSecureStorageToken();
    if (!value) return;
    await this.saveToken({ value });
    await this.secure.clear(SecureStorageKey.TOKEN);
    Logger.info('Migrated token');
  }

  /** For the developer menu: moves the token back to the secure store, to test the migration. */
  async setSecureStorageToken(): Promise<void> {
    const token = await this.getToken();
    if (!token) return;
    await this.secure.put(SecureStorageKey.TOKEN, token.value);
    await clearAll();
  }

  /** For the developer menu. */
  listSecureStorageToken(): Promise<string | null> {
    return this.secure.get<string>(SecureStorageKey.TOKEN);
  }
}

export const tokenStorage = new TokenStorage(secureStorage);
