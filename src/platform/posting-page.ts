/**
 * Returns the address of the page that has posted a message. Android only reports the page's origin. When the current
 * page has that origin, its full address is returned. Another origin belongs to a frame inside the page, and is
 * returned as it is.
 */
export function postingPage(reported: string, current: string): string {
  const origin = reported.replace(/\/$/, '');
  return current === origin || current.startsWith(`${origin}/`) || current.startsWith(`${origin}?`)
    ? current
    : reported;
}
