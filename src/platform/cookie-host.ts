/** ".Example.com:80" becomes "example.com". */
export const cookieHost = (domain: string): string => domain.replace(/^\./, '').replace(/:\d+$/, '').toLowerCase();
