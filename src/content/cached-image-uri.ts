import { QELDomain } from '@/base/environment';

/** Where a content item's picture stands. The address changes every hour, and so the cached picture does. */
export function getCachedImageUri(id: string): string;
export function getCachedImageUri(id: string | null | undefined): string | undefined;
export function getCachedImageUri(id: string | null | undefined): string | undefined {
  if (!id) return undefined;
  return `${QELDomain}/content/api/getContentImage/${encodeURIComponent(id)}?rand=${new Date().getHours()}`;
}
