const SEMANTIC_VERSION =
  /^v?(\d+)\.(\d+)\.(\d+)(?:-([0-9a-z-]+(?:\.[0-9a-z-]+)*))?(?:\+[0-9a-z-]+(?:\.[0-9a-z-]+)*)?$/i;

export const isValidVersion = (version: unknown): version is string =>
  typeof version === 'string' && SEMANTIC_VERSION.test(version.trim());

function parse(version: string) {
  const match = SEMANTIC_VERSION.exec(version.trim());
  if (!match) throw new TypeError(`Invalid Version: ${version}`);
  return { numbers: match.slice(1, 4).map(Number), preRelease: match[4]?.split('.') ?? [] };
}

function comparePart(one: string, other: string): number {
  const [isOneNumber, isOtherNumber] = [/^\d+$/.test(one), /^\d+$/.test(other)];
  if (isOneNumber && isOtherNumber) return Number(one) - Number(other);
  if (isOneNumber !== isOtherNumber) return isOneNumber ? -1 : 1;
  if (one === other) return 0;
  return one < other ? -1 : 1;
}

/** Compares by the rules of semantic versioning: below 0, 0 or above 0. Throws when a text is no semantic version. */
export function compareVersions(one: string, other: string): number {
  const [a, b] = [parse(one), parse(other)];
  for (const [index, number] of a.numbers.entries()) {
    const difference = number - (b.numbers[index] ?? 0);
    if (difference !== 0) return Math.sign(difference);
  }
  // A release is newer than its pre-releases.
  if (a.preRelease.length === 0 || b.preRelease.length === 0) {
    return Math.sign(b.preRelease.length - a.preRelease.length);
  }
  for (const [index, part] of a.preRelease.entries()) {
    const otherPart = b.preRelease[index];
    const difference = otherPart === undefined ? 1 : comparePart(part, otherPart);
    if (difference !== 0) return Math.sign(difference);
  }
  return Math.sign(a.preRelease.length - b.preRelease.length);
}
