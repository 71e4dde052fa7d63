import { ZonedDateTime } from '@/base/dates/dates';
import { isRecord, ownMember } from '@/base/unknown-values';
import { featureConfig } from '@/config/feature-config';
import type { InboxTypeFilter } from '../inbox-rules';

export interface MaintenanceBannerMeta {
  isShow?: boolean;
  /** Both bounds belong to the time of the banner. Their dates may be written with "/". */
  renderFrom?: string;
  renderUntil?: string;
  /** HTML. */
  message?: string;
}

/** The remote document's banner for the page of a category, or for that of all items. */
export function readBanner(category?: InboxTypeFilter): MaintenanceBannerMeta | undefined {
  let document: unknown;
  try {
    document = JSON.parse(featureConfig.inboxMaintenanceBanners);
  } catch {
    return undefined;
  }
  const banner = category
    ? ownMember(ownMember(document, 'filteredPages'), category)
    : ownMember(document, 'inboxListingPage');
  return isRecord(banner) ? banner : undefined;
}

/** Undefined for what is no date-time with an offset. */
function readBound(text: string | undefined): ZonedDateTime | undefined {
  try {
    // A zone in brackets has slashes of its own.
    return ZonedDateTime.parse((text ?? '').replace(/^[^T]*/, (date) => date.replaceAll('/', '-')));
  } catch {
    return undefined;
  }
}

/** Without an end that can be read, a banner shows whatever its start says. */
export function isInWindow({ renderFrom, renderUntil }: MaintenanceBannerMeta, now = ZonedDateTime.now()): boolean {
  const until = readBound(renderUntil);
  if (!until) return true;
  const from = readBound(renderFrom);
  return !now.isAfter(until) && !(from && now.isBefore(from));
}
