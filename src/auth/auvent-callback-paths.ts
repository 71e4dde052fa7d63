/** Where the identity service sends a user back to: pieces of paths on the product's own domain. */
export const auventCallbackPaths = ['/av/callback', '/qf/callback', 'auvent/callback'] as const;
