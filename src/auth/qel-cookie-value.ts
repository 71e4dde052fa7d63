import { QELCookieDomain } from '@/base/environment';
import { getCookie } from '@/platform/cookies';

export async function getQELCookieValue(name: string): Promise<string | undefined> {
  return (await getCookie(QELCookieDomain, name))?.value;
}
