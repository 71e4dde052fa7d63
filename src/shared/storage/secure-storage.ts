import { Logger } from '@/base/logger';
import { reasonOf } from '@/base/unknown-values';
import { get, remove, set } from '@/platform/secure-store';

/** These keys name data that is already stored on devices. Never change them. */
const APP_KEY_SUFFIX = 'app.kindora.es';
const IDENTITY_KEY_SUFFIX = 'id.auvent.es';

export const SecureStorageKey = {
  TOKEN: `token.${APP_KEY_SUFFIX}`,
  SESSION_ID: `session.id.${IDENTITY_KEY_SUFFIX}`,
  NAME: `name.user.${APP_KEY_SUFFIX}`,
  SEX: `sex.user.${APP_KEY_SUFFIX}`,
  DOB: `dob.user.${APP_KEY_SUFFIX}`,
  KTWX: `ktwx.user.${APP_KEY_SUFFIX}`,
  CHILDREN: `children.user.${APP_KEY_SUFFIX}`,
  SELECTED_CHILD_BIRTH_CERT: `selected.child.user.${APP_KEY_SUFFIX}`,
  ADDRESS: `address.user.${APP_KEY_SUFFIX}`,
} as const;
export type SecureStorageKey = (typeof SecureStorageKey)[keyof typeof SecureStorageKey];

/** The JSON parser's own message quotes the stored text, which is personal data. */
const messageOf = (error: unknown) =>
  error instanceof SyntaxError ? 'the stored text is no valid JSON' : reasonOf(error);

/** JSON values in the device's secure store. No method throws: errors are logged, and `get` returns null. */
export class SecureStorage {
  async put(key: string, value: unknown): Promise<void> {
    try {
      await set(key, JSON.stringify(value));
      Logger.info(`Put key ${key} into SecureStorage`);
    } catch (error) {
      Logger.error(`Caught error in SecureStorage.put: ${messageOf(error)}`);
    }
  }

  async get<T = unknown>(key: string): Promise<T | null> {
    try {
      const text = await get(key);
      return text === null ? null : JSON.parse(text);
    } catch (error) {
      Logger.error(`Caught error in SecureStorage.get: ${messageOf(error)}`);
      return null;
    }
  }

  /** Also removes an entry that can't be read. */
  async clear(key: string): Promise<void> {
    try {
      await remove(key);
      Logger.info(`Cleared key ${key} from SecureStorage`);
    } catch (error) {
      Logger.error(`Caught error in SecureStorage.clear: ${messageOf(error)} for key: ${key}`);
    }
  }
}

export const secureStorage = new SecureStorage();
