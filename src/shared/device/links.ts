import { Logger } from '@/base/logger';
import { withoutQuery } from '@/base/url-utilities';
import { open } from '@/platform/links';

/** Hands the address to the system as it stands. Never fails: when nothing opens it, nothing happens. */
export async function openUrl(url: string): Promise<void> {
  try {
    await open(url);
  } catch (error) {
    Logger.info(String(error).replace(url, withoutQuery(url)));
  }
}

export const openEmail = (address: string): Promise<void> => openUrl(`mailto:${address}`);

export const openTel = (number: string): Promise<void> => openUrl(`tel:${number}`);
