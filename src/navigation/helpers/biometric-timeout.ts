const TIMEOUT_MS = 300_000;

const connections = { maskRevealedValues: () => {} };

/** Values that the user revealed on the profile pages belong to a feature. */
export function connectProfileMasking(given: typeof connections): void {
  Object.assign(connections, given);
}

export const maskRevealedValues = (): void => connections.maskRevealedValues();

/** Masks the profile's values again some time after the user has left its pages. */
export class BiometricTimeout {
  timeout?: ReturnType<typeof setTimeout>;
  /** One mark for each page that has stopped the timer; the timer runs again when all have been taken back. */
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
