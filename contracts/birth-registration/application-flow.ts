import type { EnumValue } from '../core';

export const EBRApplicationStatus = {
  DRAFT: 'DRAFT',
  PENDING_SPOUSE_CONSENT: 'PENDING_SPOUSE_CONSENT',
  PENDING_SUBMISSION: 'PENDING_SUBMISSION',
  /** An identity number of the application doesn't match. */
  KTWX_MISMATCH: 'KTWX_MISMATCH',
  SPOUSE_REJECT: 'SPOUSE_REJECT',
  SUBMITTED: 'SUBMITTED',
  COMPLETED: 'COMPLETED',
  CANCELLED: 'CANCELLED',
  EXPIRED: 'EXPIRED',
  SUBMISSION_FAILED: 'SUBMISSION_FAILED',
  /** The application is late, so the main applicant has to give a reason. */
  LATE_SUBMISSION: 'LATE_SUBMISSION',
  INACTIVE_SPOUSE: 'INACTIVE_SPOUSE',
} as const;
export type EBRApplicationStatus = EnumValue<typeof EBRApplicationStatus>;

/**
 * The part of an application that a status belongs to: the draft, the birth registration, the child-savings scheme or
 * the library membership.
 */
export const EBRApplicationStatusType = {
  DRAFT: 'DRAFT',
  BR: 'BR',
  CRQ: 'CRQ',
  QWZ: 'QWZ',
} as const;
export type EBRApplicationStatusType = EnumValue<typeof EBRApplicationStatusType>;

/** The child's status in the child-savings scheme. */
export const ECravelleEligibility = {
  ELIGIBLE: 'ELIGIBLE',
  /** An older sibling isn't enrolled. */
  PREVIOUS_CHILD_NOT_ENROLLED: 'PREVIOUS_CHILD_NOT_ENROLLED',
  ENROLLED: 'ENROLLED',
} as const;
export type ECravelleEligibility = EnumValue<typeof ECravelleEligibility>;

/** Sections of the application, in the order in which they are filled in. */
export const mainFlowSections = [
  'NO_ENLB',
  'MAIN_APPLICANT_DETAILS',
  'SPOUSE_DETAILS',
  'PARENTS_RELATIONSHIP',
  'CHILDS_DETAILS',
  'CRAVELLE',
  'DECLARATIONS',
  'QWZ_MEMBERSHIP',
  'SUPPORTING_DOCUMENTS',
  'REVIEW',
] as const;
export type MainFlowSection = (typeof mainFlowSections)[number];

/** Possible results of each check in the review. */
export const reviewValidationStatus = ['PASS', 'WARN', 'FAIL', 'FAIL_ALLOW_PROCEED'] as const;
export type ReviewValidationStatus = (typeof reviewValidationStatus)[number];
