import { DateUtils } from '@contracts/core/date-utils';
import type { EnumValue } from '@contracts/core/enumerations';
import type { InboxItemType } from '@contracts/notification/inbox-items';

/** The categories. The values are display texts, and also identify them in links, routes and remote documents. */
export const InboxTypeFilter = {
  APPLICATIONS: 'Applications',
  ESTATE_NOTICES: 'WKZ estate notices',
  NEIGHBOURHOOD_ISSUES: 'Neighbourhood issues',
  OTHERS: 'Others',
} as const;
export type InboxTypeFilter = EnumValue<typeof InboxTypeFilter>;

/** Checks names from links and remote documents. */
export const isInboxTypeFilter = (name: unknown): name is InboxTypeFilter =>
  Object.values<unknown>(InboxTypeFilter).includes(name);

/** The categories in the order of their buttons. */
export const InboxTypeFilters = [
  'APPLICATIONS',
  'ESTATE_NOTICES',
  'NEIGHBOURHOOD_ISSUES',
  'OTHERS',
] as const satisfies readonly (keyof typeof InboxTypeFilter)[];

export const inboxItemTypeToFilter = {
  BIRTH_REGISTRATION: InboxTypeFilter.APPLICATIONS,
  CIVLANE: InboxTypeFilter.NEIGHBOURHOOD_ISSUES,
  MESSAGE: InboxTypeFilter.OTHERS,
  ESTATE_NOTICE: InboxTypeFilter.ESTATE_NOTICES,
} as const satisfies Record<InboxItemType, InboxTypeFilter>;

export const filterToInboxItemType = {
  [InboxTypeFilter.APPLICATIONS]: 'BIRTH_REGISTRATION',
  [InboxTypeFilter.NEIGHBOURHOOD_ISSUES]: 'CIVLANE',
  [InboxTypeFilter.OTHERS]: 'MESSAGE',
  [InboxTypeFilter.ESTATE_NOTICES]: 'ESTATE_NOTICE',
} as const satisfies Record<InboxTypeFilter, InboxItemType>;

/** The subject of a push message or a navigation action. Also names the tabs of the first inbox generation. */
export const InboxType = { ALL: 'all', ACTION_ITEM: 'actionItem', MESSAGE: 'message' } as const;
export type InboxType = EnumValue<typeof InboxType>;

/** Whether an item is newer than the user's last look at it. Invalid times count as missing. */
export function cardIsUnread(timestamp: unknown, lastReadAt: unknown): boolean {
  const readAt = DateUtils.toZonedDateTime(lastReadAt);
  const sentAt = DateUtils.toZonedDateTime(timestamp);
  return !readAt || Boolean(sentAt && readAt.isBefore(sentAt));
}
