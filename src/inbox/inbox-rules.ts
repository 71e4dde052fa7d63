import { DateUtils } from '@contracts/core/date-utils';
import type { EnumValue } from '@contracts/core/enumerations';
import type { InboxItemType } from '@contracts/notification/inbox-items';

/** The categories of the inbox. Each text is shown, and names the category in links, routes and remote documents, too. */
export const InboxTypeFilter = {
  APPLICATIONS: 'Applications',
  ESTATE_NOTICES: 'WKZ estate notices',
  NEIGHBOURHOOD_ISSUES: 'Neighbourhood issues',
  OTHERS: 'Others',
} as const;
export type InboxTypeFilter = EnumValue<typeof InboxTypeFilter>;

/** For names that come from outside. */
export const isInboxTypeFilter = (name: unknown): name is InboxTypeFilter =>
  Object.values<unknown>(InboxTypeFilter).includes(name);

/** In the order of their buttons. */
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

/** What a push message or a navigation action is about; the first generation's tabs, too. */
export const InboxType = { ALL: 'all', ACTION_ITEM: 'actionItem', MESSAGE: 'message' } as const;
export type InboxType = EnumValue<typeof InboxType>;

/** Whether something has come since the user looked. A time that can't be read counts as none. */
export function cardIsUnread(timestamp: unknown, lastReadAt: unknown): boolean {
  const readAt = DateUtils.toZonedDateTime(lastReadAt);
  const sentAt = DateUtils.toZonedDateTime(timestamp);
  return !readAt || Boolean(sentAt && readAt.isBefore(sentAt));
}
