import { type InboxItem, InboxItemType } from '@contracts/notification/inbox-items';

/** Estate notices come with the other items, also while they are switched off. */
export const shownItems = (items: readonly InboxItem[], areNoticesEnabled: boolean): readonly InboxItem[] =>
  areNoticesEnabled ? items : items.filter(({ type }) => type !== InboxItemType.EstateNotice);
