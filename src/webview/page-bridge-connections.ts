import type { ServiceListing } from '@/digital-service/service-listing';

interface PageBridgeConnections {
  /** Stores the service as recently used, and reloads the list of recent services. */
  saveAndFetchRecentAccess(uuid: string): unknown;
  /** Loads a category of the directory. Its id is empty when that fails or the user has left. */
  getServiceListingAndTransform(categoryId: string): Promise<ServiceListing | undefined>;
}

/** Functions of the services directory, which itself imports web views. No-ops until the app sets them. */
export const connections: PageBridgeConnections = {
  saveAndFetchRecentAccess: () => {},
  getServiceListingAndTransform: async () => undefined,
};

export function connectPageBridge(given: PageBridgeConnections): void {
  Object.assign(connections, given);
}
