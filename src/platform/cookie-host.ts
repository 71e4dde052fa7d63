/** ".Example.com:80" gives "example.com". */
export const cookieHost = (domain: string): string => domain.replace(/^\./, '').replace(/:\d+$/, '').toLowerCase();
