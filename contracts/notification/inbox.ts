// The family `InboxV2`. What only the fields of its records need is imported from `inbox-items.ts` itself.
export * from './inbox-changes';
export {
  GetActionItemsActionFilter,
  InboxActionItem,
  InboxActionItemEntry,
  InboxActionItemStatus,
  InboxActionItemType,
  InboxCount,
  InboxCountV2,
  InboxItem,
  InboxItemBase,
  InboxItemType,
  InboxMessage,
  InboxReadFilter,
} from './inbox-items';
export * from './inbox-lists';
export * from './inbox-posts';
