import { ZonedDateTime } from '@/base/dates/dates';
import { ownMember } from '@/base/unknown-values';
import { readZonedDateTime } from '@/config/maintenance';
import { recordOf, text, yesOrNo } from '@/config/remote-documents';
import type { InboxTypeFilter } from '../inbox-rules';

export interface MaintenanceBannerMeta {
  isShow?: boolean;
  /** Start and end of the time window, both inclusive. Dates may be written with "/". */
  renderFrom?: string;
  renderUntil?: string;
  /** HTML. */
  message?: string;
}

const readMeta = recordOf({}, { isShow: yesOrNo, renderFrom: text, renderUntil: text, message: text });

/** Reads the banner of a category's page, or of the page with all items, from the JSON that operators write. */
export function readBanner(json: string, category?: InboxTypeFilter): MaintenanceBannerMeta | undefined {
  let document: unknown;
  try {
    document = JSON.parse(json);
  } catch {
    return undefined;
  }
  return readMeta(
    category ? ownMember(ownMember(document, 'filteredPages'), category) : ownMember(document, 'inboxListingPage'),
  );
}

/** Without a valid end the banner always shows, whatever its start is. */
export function isInWindow({ renderFrom, renderUntil }: MaintenanceBannerMeta, now = ZonedDateTime.now()): boolean {
  const until = readZonedDateTime(renderUntil);
  if (!until) return true;
  const from = readZonedDateTime(renderFrom);
  return !now.isAfter(until) && !(from && now.isBefore(from));
}
