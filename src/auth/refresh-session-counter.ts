const now = () => new Date().toString();

/** Statistics about session refreshes, for the developer menu. */
export class RefreshSessionCounter {
  static successCount = 0;
  static successCountSinceLastLogin = 0;
  static failCount = 0;
  static failCountSinceLastLogin = 0;
  static lastFailureError = 'No refresh error encountered so far, all good!';
  static latestRecordingTime = 'no refresh time recorded yet';

  static recordSuccess(): void {
    RefreshSessionCounter.latestRecordingTime = now();
    RefreshSessionCounter.successCount += 1;
    RefreshSessionCounter.successCountSinceLastLogin += 1;
  }

  static recordFailure(error: unknown): void {
    RefreshSessionCounter.latestRecordingTime = now();
    RefreshSessionCounter.lastFailureError = String(error);
    RefreshSessionCounter.failCount += 1;
    RefreshSessionCounter.failCountSinceLastLogin += 1;
  }

  static reset(): void {
    RefreshSessionCounter.successCountSinceLastLogin = 0;
    RefreshSessionCounter.failCountSinceLastLogin = 0;
  }
}

/** The latest token status from the identity service, for the developer menu. */
export class AVRefreshSessionCounter {
  static latestAuventTokenStatus: unknown;
  static latestTimeOfInvalidId = 'no latest time of invalid session ID';

  static record(status: unknown): void {
    AVRefreshSessionCounter.latestAuventTokenStatus = status;
  }

  static recordInvalid(status: unknown): void {
    AVRefreshSessionCounter.latestAuventTokenStatus = status;
    AVRefreshSessionCounter.latestTimeOfInvalidId = now();
  }
}
