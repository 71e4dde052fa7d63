import type { InboxActionItem } from '@contracts/notification/inbox-items';

interface HandleActionConnections {
  /** Loads an inbox action item, with a login if need be; nothing when that was given up. */
  getActionItem(refId: unknown, agency: unknown): Promise<InboxActionItem | null>;
  /** Loads a category of the services directory; nothing when that was given up. */
  getServiceListing(categoryId: string): Promise<unknown>;
}

/** What navigation actions reach of the inbox and the services directory. Loads nothing until the app has connected them. */
export const connections: HandleActionConnections = {
  getActionItem: async () => null,
  getServiceListing: async () => undefined,
};

export function connectHandleAction(given: Partial<HandleActionConnections>): void {
  Object.assign(connections, given);
}
