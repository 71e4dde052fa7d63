/** Shortens a token or session id for display, to its last four characters. Hides a secret that has no others. */
export const secretText = (secret: string): string => `****${secret.length > 4 ? secret.slice(-4) : ''}`;
