export enum ValidationStatus {
  PASS = 0,
  FAIL = 1,
  PENDING = 2,
  PRISTINE = 3,
}

/** Only FAIL counts as an error, which `message` explains. */
export interface ValidationResult {
  status: ValidationStatus;
  message: string;
}
