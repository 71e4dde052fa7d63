import { type InboxItem, InboxItemType } from '@contracts/notification/inbox-items';
import { featureConfig } from '@/config/feature-config';

/** Estate notices come with the other items, also while they are switched off. */
export const shownItems = (items: readonly InboxItem[]): readonly InboxItem[] =>
  featureConfig.isEstateNoticesEnabled ? items : items.filter(({ type }) => type !== InboxItemType.EstateNotice);
