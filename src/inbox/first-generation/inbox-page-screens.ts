import type { InboxActionItem } from '@contracts/notification/inbox-items';
import type { ScreenMap } from '@/navigation/helpers/screen-map';

declare module '@/base/route-params' {
  interface RouteParams {
    /** The tab to begin with: 0 action items, 1 messages. */
    inboxListingPage: { overrideInitialTab?: number };
    inboxTimelinePage: { actionItem: InboxActionItem };
  }
}

export const inboxPageScreens = {} satisfies ScreenMap;
