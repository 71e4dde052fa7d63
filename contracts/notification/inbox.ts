// Exported as `InboxV2`. Import all other inbox types from `inbox-items.ts`.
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
