import type { InboxActionItem } from '@contracts/notification/inbox-items';
import type { ScreenMap } from '@/navigation/helpers/screen-map';
import type { InboxTypeFilter } from '../inbox-rules';

declare module '@/base/route-params' {
  interface RouteParams {
    inboxListingPage_New: { navigateToFilter?: { filterType: InboxTypeFilter; shouldNavigate: boolean } };
    inboxTimelinePage_New: { actionItem: InboxActionItem };
    inboxFilteredPage: { type: InboxTypeFilter; fromWebView?: boolean };
  }
}

export const inboxPageScreens_New = {} satisfies ScreenMap;
