import { type InboxItem, InboxItemType } from '@contracts/notification/inbox-items';

/** The service returns estate notices even while they are switched off, so they are filtered here. */
export const shownItems = (items: readonly InboxItem[], areNoticesEnabled: boolean): readonly InboxItem[] =>
  areNoticesEnabled ? items : items.filter(({ type }) => type !== InboxItemType.EstateNotice);
