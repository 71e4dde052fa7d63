import type { InboxActionItem } from '@contracts/notification/inbox-items';
import { navigateToRoute } from '@/base/root-routes';
import { featureConfig } from '@/config/feature-config';

// The inbox has two generations of pages; a flag says which of them the user sees.

export const inboxListingRoute = () => (featureConfig.isChpInboxEnabled ? 'inboxListingPage_New' : 'inboxListingPage');

export const openInboxTimeline = (actionItem: InboxActionItem): void =>
  navigateToRoute(featureConfig.isChpInboxEnabled ? 'inboxTimelinePage_New' : 'inboxTimelinePage', { actionItem });
