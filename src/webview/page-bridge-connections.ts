import type { ServiceListing } from '@/digital-service/service-listing';

interface PageBridgeConnections {
  /** Keeps the service as one that the user has used, and loads the list of those anew. */
  saveAndFetchRecentAccess(uuid: string): unknown;
  getServiceListingAndTransform(categoryId: string): Promise<ServiceListing | null | undefined>;
}

/** What pages reach of the services directory, which builds on web views. Does nothing until the app has connected it. */
export const connections: PageBridgeConnections = {
  saveAndFetchRecentAccess: () => {},
  getServiceListingAndTransform: async () => undefined,
};

export function connectPageBridge(given: PageBridgeConnections): void {
  Object.assign(connections, given);
}
