export interface NewCookie {
  /** With or without a leading dot; a port is ignored. */
  domain: string;
  name: string;
  value: string;
  /** ISO 8601 date-time. Without it the cookie lasts until the end of the browser session. */
  expires?: string;
}

export interface StoredCookie {
  domain: string;
  name: string;
  value: string;
  path?: string;
  expires?: string;
}
