import { BIRTH_CERTIFICATE_DOWNLOAD } from '@/base/environment';
import { settings } from '@/platform/settings';

const normalizeUrl = (url: string): string => url.replace(/\/$/, '');

/** Pages that only work outside the app: downloads of certificates, and a service with a login of its own. */
export function shouldOpenInDeviceBrowser(url: string): boolean {
  const downloads = [`${settings.immigrationServicesUrl}/ecert/request/download`, BIRTH_CERTIFICATE_DOWNLOAD];
  const serviceWithLogin = settings.endOfLifePlanningUrl.replace(/^https?:\/\//, '');
  return downloads.includes(normalizeUrl(url)) || url.includes(serviceWithLogin);
}
