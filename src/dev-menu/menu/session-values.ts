import { auventSessionStorage, readAuventSessionCookie } from '@/auth/auvent-session-storage';
import { reasonOf } from '@/base/unknown-values';
import { tokenStorage } from '@/shared/storage/token-storage';
import { secretText } from '../secret-text';

/** What the device holds of the sessions, fit to be shown. */
interface SessionValues {
  avSessionToken: string;
  avSessionCookie: string;
  qelToken: string;
  secureStorageToken: string;
}

/** Before the first look. */
export const noSessionValues: SessionValues = {
  avSessionToken: 'no AV token',
  avSessionCookie: 'no AV cookie',
  qelToken: 'no QEL token',
  secureStorageToken: 'no secure storage QEL Token',
};

/** The error's reason alone: the rest of it may quote what was read. */
export const errorText = (error: unknown): string => JSON.stringify(reasonOf(error));

async function displayForm(read: () => Promise<string | null | undefined>): Promise<string> {
  try {
    const secret = await read();
    return secret ? secretText(secret) : 'No value';
  } catch (error) {
    return `Error: ${errorText(error)}`;
  }
}

export async function readSessionValues(): Promise<SessionValues> {
  const [avSessionToken, qelToken, avSessionCookie, secureStorageToken] = await Promise.all([
    displayForm(() => auventSessionStorage.get()),
    displayForm(async () => (await tokenStorage.getFullToken())?.value),
    displayForm(readAuventSessionCookie),
    displayForm(() => tokenStorage.listSecureStorageToken()),
  ]);
  return { avSessionToken, qelToken, avSessionCookie, secureStorageToken };
}
