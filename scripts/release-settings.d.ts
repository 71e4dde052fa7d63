/**
 * Returns nothing when it accepts an environment and throws when a release is incomplete.
 */
export function checkReleaseSettings(environment: NodeJS.Dict<string>): void;
