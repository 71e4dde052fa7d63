import type { InboxActionItem } from '@contracts/notification/inbox-items';

interface HandleActionConnections {
  /** Loads an inbox action item, with a login if needed. Null when that fails or the user cancels. */
  getActionItem(refId: unknown, agency: unknown): Promise<InboxActionItem | null>;
  /** Loads a category of the services directory. Its id is empty when that fails or the user has left. */
  getServiceListing(categoryId: string): Promise<{ readonly id: string }>;
}

/**
 * Functions of the inbox and the services directory, which this folder may not import. The app sets them at start-up.
 * Until then they load nothing.
 */
export const connections: HandleActionConnections = {
  getActionItem: async () => null,
  getServiceListing: async () => ({ id: '' }),
};

export function connectHandleAction(given: Partial<HandleActionConnections>): void {
  Object.assign(connections, given);
}
