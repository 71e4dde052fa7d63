import { QELCookieDomain } from '@/base/environment';
import { getCookie } from '@/platform/cookies';

/** A cookie of the product's own domain. */
export async function getQELCookieValue(name: string): Promise<string | undefined> {
  return (await getCookie(QELCookieDomain, name))?.value;
}
