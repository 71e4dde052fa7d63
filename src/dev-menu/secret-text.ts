/** All that a page may show of a token or a session id. Never all of it, however short it is. */
export const secretText = (secret: string): string => `****${secret.length > 4 ? secret.slice(-4) : ''}`;
