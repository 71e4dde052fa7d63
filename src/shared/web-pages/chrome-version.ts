const FIRST_SAFE = [83, 0, 4103, 106];

/**
 * Compares the web view's engine with the first version of Chrome that opens a page's additional windows safely in place.
 * In older ones, a frame of another site can run scripts in the page around it (CVE-2020-6506). Below 0, the engine is
 * older or no Chrome.
 */
export function compareChrome(userAgent: string): number {
  const version = /Chrome\/([\d.]+)\s/.exec(userAgent)?.[1]?.split('.').map(Number) ?? [];
  const differences = FIRST_SAFE.map((part, index) => (version[index] ?? 0) - part);
  return differences.find((difference) => difference !== 0) ?? 0;
}
