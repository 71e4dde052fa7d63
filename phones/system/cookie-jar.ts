export interface Cookie {
  name: string;
  value: string;
  /** Begins with a dot if the cookie is also valid for subdomains. */
  domain: string;
  path: string;
  /** Milliseconds since 1970. A cookie without it ends with the session. */
  expires?: number;
}

const isWithin = (host: string, { domain }: Cookie) =>
  domain.startsWith('.') ? `.${host}`.endsWith(domain) : host === domain;

export class CookieJar {
  private cookies: Cookie[] = [];
  onChange = () => {};

  all = (): Cookie[] => this.cookies.filter(({ expires = Number.POSITIVE_INFINITY }) => expires > Date.now());

  at(address: string): Cookie[] {
    const { hostname, pathname } = new URL(address);
    return this.all().filter((cookie) => isWithin(hostname, cookie) && pathname.startsWith(cookie.path));
  }

  header = (address: string): string =>
    this.at(address)
      .map(({ name, value }) => `${name}=${value}`)
      .join('; ');

  /** Replaces the cookie with the same name, domain and path. If the new one has expired, both are gone. */
  set(cookie: Cookie): void {
    const isOther = ({ name, domain, path }: Cookie) =>
      name !== cookie.name || domain !== cookie.domain || path !== cookie.path;
    this.cookies = [...this.all().filter(isOther), cookie];
    this.onChange();
  }

  remove(isGone: (cookie: Cookie) => boolean): boolean {
    const before = this.all();
    this.cookies = before.filter((cookie) => !isGone(cookie));
    if (this.cookies.length === before.length) return false;
    this.onChange();
    return true;
  }

  /** Stores a cookie from a "Set-Cookie" header, or from a script of the page at this address. */
  keep(address: string, line: string): void {
    const [pair = '', ...parts] = line.split(/;\s*/);
    const attributes = new Map(
      parts.map((part) => {
        const [name = '', ...value] = part.split('=');
        return [name.toLowerCase(), value.join('=')];
      }),
    );
    const at = pair.indexOf('=');
    const domain = attributes.get('domain')?.replace(/^\./, '');
    const age = attributes.get('max-age');
    const end = attributes.get('expires');
    this.set({
      name: pair.slice(0, at),
      value: pair.slice(at + 1),
      domain: domain ? `.${domain}` : new URL(address).hostname,
      path: attributes.get('path') || '/',
      expires: age ? Date.now() + Number(age) * 1000 : end ? Date.parse(end) : undefined,
    });
  }
}
