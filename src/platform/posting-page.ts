/**
 * Android names the posting page by its origin alone. When that is the page in view, its whole address is known; another
 * origin is a frame inside the page and keeps its own name.
 */
export function postingPage(reported: string, current: string): string {
  const origin = reported.replace(/\/$/, '');
  return current === origin || current.startsWith(`${origin}/`) || current.startsWith(`${origin}?`)
    ? current
    : reported;
}
