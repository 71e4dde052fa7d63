import { QELDomain } from '@/base/environment';

/**
 * Returns the address of a content item's picture. The address changes every hour, so that no picture is cached for
 * longer.
 */
export function getCachedImageUri(id: string): string;
export function getCachedImageUri(id: string | null | undefined): string | undefined;
export function getCachedImageUri(id: string | null | undefined): string | undefined {
  if (!id) return undefined;
  return `${QELDomain}/content/api/getContentImage/${encodeURIComponent(id)}?rand=${new Date().getHours()}`;
}
