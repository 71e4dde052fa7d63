const OPENS_WINDOWS_IN_PLACE = [83, 0, 4103, 106];

/**
 * Compares the web view's engine with the first version of Chrome that can open a page's additional windows in place.
 * Below 0, the engine is older or no Chrome.
 */
export function compareChrome(userAgent: string): number {
  const version = /Chrome\/([\d.]+)\s/.exec(userAgent)?.[1]?.split('.').map(Number) ?? [];
  const differences = OPENS_WINDOWS_IN_PLACE.map((part, index) => (version[index] ?? 0) - part);
  return differences.find((difference) => difference !== 0) ?? 0;
}
