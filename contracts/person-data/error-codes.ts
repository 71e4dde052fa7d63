/*
 * Defines the Recordia errors as frozen `ErrorCodeV2` objects, with a matching constant and type
 * for their codes, so that `errorCode` accepts a known code and nothing else at compile time.
 */
import { type EnumValue, ErrorCodeV2 } from '../core';

export const RecordiaErrorCodeName = {
  RECORDIA_404: 'RECORDIA_404',
  CONSENT_REJECTED: 'CONSENT_REJECTED',
  RECORDIA_ERROR: 'RECORDIA_ERROR',
} as const;
export type RecordiaErrorCodeName = EnumValue<typeof RecordiaErrorCodeName>;

const errorCode = (code: RecordiaErrorCodeName, httpStatusCode: number, message: string) =>
  Object.freeze(new ErrorCodeV2({ code, httpStatusCode, message }));

/**
 * The digits in `RECORDIA_404` aren't its HTTP status: it carries 400.
 * `ErrorCodeV2.fromCode('RECORDIA_404')` returns this very object, not a copy.
 */
export const RecordiaErrorCode = {
  RECORDIA_404: errorCode('RECORDIA_404', 400, 'No Recordia profile'),
  CONSENT_REJECTED: errorCode('CONSENT_REJECTED', 400, 'Recordia consent rejected'),
  RECORDIA_ERROR: errorCode('RECORDIA_ERROR', 500, 'Recordia error'),
} as const;
