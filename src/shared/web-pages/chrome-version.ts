const OPENS_WINDOWS_IN_PLACE = [83, 0, 4103, 106];

/**
 * How the web view's engine stands to the Chrome that first opened a page's further windows in place: below 0 is older, as
 * is an engine that names no Chrome.
 */
export function compareChrome(userAgent: string): number {
  const version = /Chrome\/([\d.]+)\s/.exec(userAgent)?.[1]?.split('.').map(Number) ?? [];
  const differences = OPENS_WINDOWS_IN_PLACE.map((part, index) => (version[index] ?? 0) - part);
  return differences.find((difference) => difference !== 0) ?? 0;
}
