export enum ValidationStatus {
  PASS = 0,
  FAIL = 1,
  PENDING = 2,
  PRISTINE = 3,
}

/** Only FAIL counts as a failure; the message says why. */
export interface ValidationResult {
  status: ValidationStatus;
  message: string;
}
