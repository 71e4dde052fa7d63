import { auventSessionStorage, readAuventSessionCookie } from '@/auth/auvent-session-storage';
import { reasonOf } from '@/base/unknown-values';
import { tokenStorage } from '@/shared/storage/token-storage';
import { secretText } from '../secret-text';

/** The tokens and session ids on the device, shortened for display. */
interface SessionValues {
  avSessionToken: string;
  avSessionCookie: string;
  qelToken: string;
  secureStorageToken: string;
}

/** The values before they are first read. */
export const noSessionValues: SessionValues = {
  avSessionToken: 'no AV token',
  avSessionCookie: 'no AV cookie',
  qelToken: 'no QEL token',
  secureStorageToken: 'no secure storage QEL Token',
};

/** Only the error's reason. Its other members may contain the secret that was read. */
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
