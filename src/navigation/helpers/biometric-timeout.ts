const TIMEOUT_MS = 300_000;

const connections = { maskRevealedValues: () => {} };

/** The profile's revealed values belong to a higher folder, which passes in the function that masks them. */
export function connectProfileMasking(given: typeof connections): void {
  Object.assign(connections, given);
}

export const maskRevealedValues = (): void => connections.maskRevealedValues();

/** Masks the profile's revealed values again, five minutes after the user has left its pages. */
export class BiometricTimeout {
  timeout?: ReturnType<typeof setTimeout>;
  /** Has an entry for each page that has stopped the timer. The timer runs again when all entries have been removed. */
  isWhitelistedStack: true[] = [];
  triggerBioAuth = false;

  clearTimeout(): void {
    clearTimeout(this.timeout);
    this.timeout = undefined;
    this.isWhitelistedStack.push(true);
  }

  clearWhitelistedStack(): void {
    this.isWhitelistedStack = [];
  }

  setTimeoutIfNotWhitelisted(): void {
    this.isWhitelistedStack.pop();
    if (this.isWhitelistedStack.length > 0 || this.timeout !== undefined) return;
    this.timeout = setTimeout(() => {
      maskRevealedValues();
      this.timeout = undefined;
      this.triggerBioAuth = true;
    }, TIMEOUT_MS);
  }

  reset(): void {
    this.clearTimeout();
    this.triggerBioAuth = false;
    this.clearWhitelistedStack();
  }
}

export const biometricTimeout = new BiometricTimeout();
