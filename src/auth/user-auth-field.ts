import { previousUserDataItem } from '@/base/preference-item';
import { type SecureStorage, SecureStorageKey, secureStorage } from '@/shared/storage/secure-storage';

/** The fields that the device stores about the signed-in user. */
export enum UserAuthField {
  NAME = 'NAME',
  /** The identity number, unmasked. */
  KTWX = 'KTWX',
  CHILDREN = 'CHILDREN',
  SELECTED_CHILD_BIRTH_CERT = 'SELECTED_CHILD_BIRTH_CERT',
  DOB = 'DOB',
  SEX = 'SEX',
  ADDRESS = 'ADDRESS',
}

const allFields = Object.values(UserAuthField);

export class UserAuthStorage {
  constructor(private readonly store: Pick<SecureStorage, 'get' | 'put' | 'clear'> = secureStorage) {}

  getField<T = unknown>(field: UserAuthField): Promise<T | null> {
    return this.store.get<T>(SecureStorageKey[field]);
  }

  /** Date of birth and sex may be unknown; every other field must have a value. */
  async saveField(field: UserAuthField, value: unknown): Promise<void> {
    const isOptional = field === UserAuthField.SEX || field === UserAuthField.DOB;
    const stored = value ?? (isOptional ? '' : undefined);
    if (stored === undefined) throw new Error('UserAuthStorage saveField: invalid field value');
    await this.store.put(SecureStorageKey[field], stored);
  }

  /** Takes a snapshot of all fields. The returned function restores it. */
  async remember(): Promise<() => Promise<void>> {
    const stored = await Promise.all(allFields.map(async (field) => [field, await this.getField(field)] as const));
    const isPreviousUserDataKept = Boolean(await previousUserDataItem.load());
    return async () => {
      // Overwrites one field after another: if the app is killed meanwhile, the identity number must not be missing.
      for (const [field, value] of stored) {
        await (value === null ? this.store.clear(SecureStorageKey[field]) : this.saveField(field, value));
      }
      await previousUserDataItem.save(isPreviousUserDataKept);
    };
  }

  clearAll(keepKtwx = false): Promise<void> {
    return keepKtwx ? this.clearAllExcept(UserAuthField.KTWX) : this.clearAllExcept();
  }

  async clearAllExcept(...kept: UserAuthField[]): Promise<void> {
    const removed = allFields.filter((field) => !kept.includes(field));
    await Promise.all(removed.map((field) => this.store.clear(SecureStorageKey[field])));
  }
}

export const userAuthStorage = new UserAuthStorage();
