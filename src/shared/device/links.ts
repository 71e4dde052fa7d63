import { Logger } from '@/base/logger';
import { withoutQuery } from '@/base/url-utilities';
import { open } from '@/platform/links';

/** Lets the system open the address, unchanged. Never throws: if no app can open it, nothing happens. */
export async function openUrl(url: string): Promise<void> {
  try {
    await open(url);
  } catch (error) {
    Logger.info(String(error).replace(url, withoutQuery(url)));
  }
}

export const openEmail = (address: string): Promise<void> => openUrl(`mailto:${address}`);

export const openTel = (number: string): Promise<void> => openUrl(`tel:${number}`);
